/*
 * Adds a line for the experience to the shared quantity window, and names its button `btnUse` for
 * the view.
 */
import { Label, QuantityWindow } from "../../../../ui/kit"

export default (
  <QuantityWindow title="Read aloud" action={{ name: "btnUse", text: "Use" }}>
    <Label name="txtWorth" color="good" bold width={500} />
  </QuantityWindow>
)
