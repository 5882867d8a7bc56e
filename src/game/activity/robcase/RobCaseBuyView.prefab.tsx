/*
 * Builds the window of offers from the shared OfferWindow and the skin.
 */
import { OfferWindow } from "../common/together/parts"
import { crime } from "./skin"

export default <OfferWindow thing="stall_orange" rules {...crime} />
