/*
 * Builds the gift pack window in the `forge` skin, with its height fixed at 930 after the skin is
 * applied.
 */
import { PackWindow } from "../common/parts"
import { forge } from "./skin"

export default <PackWindow title="Gift packs" thing="gift" {...forge} height={930} />
