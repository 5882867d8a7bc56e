/*
 * Lays out the notice of a lucky event; the look "go" gives the goods count the colour for gains.
 */
import { Notice } from "./parts"

export default <Notice title="A lucky day" glyph="four-leaf-clover" look="go" goods />
