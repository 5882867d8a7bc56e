/*
 * Fills the shared pack window with the festival's gift picture and skin.
 */
import { PackWindow } from "../common/parts"
import { blossom } from "./skin"

export default <PackWindow title="Gifts" thing="gift_pink" {...blossom} height={940} mask="still" />
