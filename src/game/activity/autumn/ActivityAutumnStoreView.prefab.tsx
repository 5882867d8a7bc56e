/*
 * Gives the shared store window its title and the moon skin.
 */
import { StoreWindow } from "../common/parts"
import { moon } from "./skin"

export default <StoreWindow title="Moon market" thing="stall" {...moon} />
