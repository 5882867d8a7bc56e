/*
 * Turns the shared den page into a round of front doors, with its own texts for searching and for
 * having finished the day.
 */
import { DenPage } from "../common/den/parts"
import { pumpkins } from "./skin"

export default (
  <DenPage
    title="From door to door"
    about="Beat whoever opens the door, then ask for sweets"
    search="Ask for sweets"
    done="Every door has opened for you tonight. Tomorrow somebody else will be at home."
    glyph="spooky-house"
    {...pumpkins}
  />
)
