/*
 * Lays out the tax notice, which has no row for goods.
 */
import { Notice } from "./parts"

export default <Notice title="The tax man" glyph="receive-money" look="orange" />
