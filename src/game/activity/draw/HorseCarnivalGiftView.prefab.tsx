/*
 * Wraps the shared `PackWindow` in the carnival skin, with its own title and height.
 */
import { PackWindow } from "../common/parts"
import { carnival } from "./skin"

export default <PackWindow title="Gift packs" thing="gift" {...carnival} height={930} />
