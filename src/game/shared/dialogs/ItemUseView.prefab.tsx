/*
 * Lays out the quantity window, plus the line that `showNote` fills.
 */
import { Label, QuantityWindow } from "../../../ui/kit"

export default (
  <QuantityWindow title="Use" action={{ name: "btnUse", text: "Use" }}>
    <Label name="txtTime" color="good" bold width={500} />
  </QuantityWindow>
)
