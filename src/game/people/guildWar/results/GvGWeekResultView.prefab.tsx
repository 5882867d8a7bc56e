/*
 * Adds two lines to the shared result window, for a rise and for the points to the next league.
 */
import { Label } from "../../../../ui/kit"
import { Outcome } from "./parts"

export default (
  <Outcome title="This week's war">
    <Label name="txtRisen" bold color="good" width={540} />
    <Label name="txtNext" size="small" color="soft" width={540} />
  </Outcome>
)
