/*
 * Sets up the shared ranking page in pink, with realms switched on.
 */
import { RankPage } from "../common/parts"

export default <RankPage title="Festival guests" look="pink" realms />
