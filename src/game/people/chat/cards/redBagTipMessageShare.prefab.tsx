/*
 * Uses the common text layout, whose hidden copies measure the message's height.
 */
import { textCards } from "./textPapers"

export default <textCards.redBagTipMessageShare />
