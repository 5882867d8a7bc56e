/*
 * Lays out the rocket window, whose view shows one button at a time.
 */
import { QuantityWindow } from "../../../../ui/kit"

export default (
  <QuantityWindow
    title="Rockets"
    action={{ name: "btnUse", text: "Light", look: "coral" }}
    instead={{ name: "btnBuy", text: "Buy and light", look: "gold" }}
  />
)
