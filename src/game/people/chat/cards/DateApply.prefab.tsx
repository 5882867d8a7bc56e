/*
 * Declares the DateApply card as a Letter with a rose.
 */
import { Letter } from "./papers"

export default <Letter card="DateApply" glyph="rose" label="txtContent" text="Answer" />
