/*
 * Declares the DivoreApply card as a Letter with a broken heart.
 */
import { Letter } from "./papers"

export default <Letter card="DivoreApply" glyph="broken-heart" text="Answer" />
