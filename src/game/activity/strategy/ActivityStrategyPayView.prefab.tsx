/*
 * Sets up the shared pack window for the event's gifts.
 */
import { PackWindow } from "../common/parts"
import { skin } from "./skin"

export default <PackWindow title="Gifts" thing="gift_blue" height={932} {...skin} />
