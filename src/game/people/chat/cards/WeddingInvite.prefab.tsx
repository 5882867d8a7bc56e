/*
 * Declares the WeddingInvite card as a Letter with a love letter.
 */
import { Letter } from "./papers"

export default <Letter card="WeddingInvite" glyph="love-letter" text="Answer" />
