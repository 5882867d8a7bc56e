/*
 * Lays out the gift window in the event's look.
 */
import { PackWindow } from "../common/parts"
import { wild } from "./parts"

export default <PackWindow title="Gifts" thing="gift_violet" height={932} {...wild} />
