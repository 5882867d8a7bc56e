/*
 * Builds the dialog for handing in a number of items, with a line for the time added.
 */
import { Label, QuantityWindow } from "../../../ui/kit"
import { crime } from "./skin"

export default (
  <QuantityWindow title="Hand in" look={crime.look} action={{ name: "btnUse", text: "Hand in" }}>
    <Label name="txtTime" width={500} bottom={4} />
  </QuantityWindow>
)
