/*
 * Asks for a quantity to hand in, with a `txtTime` label at the bottom.
 */
import { Label, QuantityWindow } from "../../../ui/kit"

export default (
  <QuantityWindow title="Hand in" look="go" action={{ name: "btnUse", text: "Hand in" }}>
    <Label name="txtTime" width={500} bottom={4} />
  </QuantityWindow>
)
