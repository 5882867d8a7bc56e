/*
 * Shows the ranking on the shared rank page, with `realms` switched on.
 */
import { RankPage } from "../common/parts"

export default <RankPage title="Friends of the pond" look="go" realms mask="still" />
