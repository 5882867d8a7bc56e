/*
 * Shows the shared offer window with a violet stall and the pumpkin skin.
 */
import { OfferWindow } from "../common/together/parts"
import { pumpkins } from "./skin"

export default <OfferWindow thing="stall_violet" {...pumpkins} />
