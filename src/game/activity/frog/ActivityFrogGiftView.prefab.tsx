/*
 * Fills the shared pack window, which the hub opens for two different activities.
 */
import { PackWindow } from "../common/parts"
import { pond } from "./skin"

/**
 * `height` comes after the spread, so 930 wins over any height in `pond`.
 */
export default <PackWindow title="Gift packs" thing="gift_teal" {...pond} height={930} />
