/*
 * Declares the farmHelpShare card as an orange, pressable Call with fixed texts.
 */
import { Call } from "./papers"

export default (
  <Call
    card="farmHelpShare"
    glyph="scarecrow"
    look="orange"
    title="A thief in my field!"
    text="Come and chase him away"
    press
  />
)
