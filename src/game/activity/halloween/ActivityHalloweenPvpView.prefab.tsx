import { DenPage } from "../common/den/parts"
import { pumpkins } from "./skin"

export default (
  <DenPage
    title="From door to door"
    about="Beat whoever opens the door, then ask for sweets"
    search="Ask for sweets"
    done="All doors have opened to you tonight. Tomorrow others are at home."
    glyph="wooden-door"
    {...pumpkins}
  />
)
