/*
 * Shows the shared offer groups in the orange look.
 */
import { OfferGroups } from "../common/together/parts"

export default <OfferGroups look="orange" />
