/*
 * Lays out the notice of an unlucky event, with a goods row whose count takes the colour for
 * losses.
 */
import { Notice } from "./parts"

export default <Notice title="Bad luck!" glyph="raven" look="danger" goods />
