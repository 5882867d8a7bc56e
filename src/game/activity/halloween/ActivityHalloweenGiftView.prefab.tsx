/*
 * Shows the shared pack window as a violet gift, 452 high.
 */
import { PackWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default <PackWindow title="Gift" thing="gift_violet" {...pumpkins} height={452} />
