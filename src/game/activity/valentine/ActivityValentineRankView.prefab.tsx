/*
 * Configures the shared rank page with its title and look.
 */
import { RankPage } from "../common/parts"

export default <RankPage title="Flower ranks" look="danger" />
