/*
 * Adds a line about the final league to the shared result window.
 */
import { Label } from "../../../../ui/kit"
import { Outcome } from "./parts"

export default (
  <Outcome title="End of the season">
    <Label name="txtEnded" width={540} />
  </Outcome>
)
