import { LetterWindow } from "./letterWindow"

export default <LetterWindow glyph="stairs-cake" />
