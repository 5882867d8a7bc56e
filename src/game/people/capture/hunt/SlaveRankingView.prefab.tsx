/*
 * Lays out a list under a heading, with a medal in front of each target.
 */
import { Label, List, Medal, Node } from "../../../../ui/kit"
import { PAGE, Target } from "../parts"

export default (
  <Node {...PAGE}>
    <Label text="Who holds the most prisoners" color="soft" width={500} top={8} />
    <List name="scroll" row={<Target before={<Medal />} />} width={PAGE.width} top={44} bottom={0} />
  </Node>
)
