/*
 * Lays out the call to rob a mount with the `Call` block.
 */
import { Call } from "./papers"

export default (
  <Call
    card="parkingCallShare"
    glyph="horse-head"
    look="sky"
    title="A mount full of loot"
    text="Who robs it with me?"
    press
  />
)
