import { Call } from "./papers"

export default (
  <Call
    card="parkingCallShare"
    glyph="city-car"
    look="sky"
    title="A car full of loot"
    text="Who robs it with me?"
    press
  />
)
