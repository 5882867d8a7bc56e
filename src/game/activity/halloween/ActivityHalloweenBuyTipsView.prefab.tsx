/*
 * Shows the shared choice of an offer in the orange look.
 */
import { OfferChoice } from "../common/together/parts"

export default <OfferChoice look="orange" />
