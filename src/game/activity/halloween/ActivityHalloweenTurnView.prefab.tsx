/*
 * Shows the shared wheel page and adds the way `choose` after the usual ones.
 */
import { usualWays, WheelPage } from "../common/parts"
import { pumpkins } from "./skin"

export default (
  <WheelPage
    title="Witches' wheel"
    ways={[...usualWays, { name: "choose", glyph: "pointy-hat", text: "Your wish" }]}
    sure
    {...pumpkins}
  />
)
