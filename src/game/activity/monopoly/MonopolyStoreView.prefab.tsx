/*
 * Lays out the event's store as the common store window in the town skin.
 */
import { StoreWindow } from "../common/parts"
import { town } from "./skin"

export default <StoreWindow title="Town shop" thing="stall_sky" {...town} />
