/*
 * Declares the MarryApply card as a Letter with a diamond ring.
 */
import { Letter } from "./papers"

export default <Letter card="MarryApply" glyph="diamond-ring" text="Answer" />
