/*
 * Lays out the prison notice, without goods and therefore in the lower size.
 */
import { Notice } from "./parts"

export default <Notice title="Behind bars" glyph="prisoner" look="violet" />
