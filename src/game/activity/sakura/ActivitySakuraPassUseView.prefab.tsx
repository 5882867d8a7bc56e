/*
 * Adds a time label to the shared quantity window and names its action button.
 */
import { Label, QuantityWindow } from "../../../ui/kit"

export default (
  <QuantityWindow title="Light lamps" look="pink" action={{ name: "btnUse", text: "Light them" }}>
    <Label name="txtTime" width={500} bottom={4} />
  </QuantityWindow>
)
