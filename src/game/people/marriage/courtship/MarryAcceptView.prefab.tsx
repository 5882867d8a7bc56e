import { LetterWindow } from "./letterWindow"

export default <LetterWindow glyph="love-letter" />
