/*
 * Lays out a list of taller rows without owners' heads.
 */
import { List, Node } from "../../../../ui/kit"
import { PAGE, ParkRow } from "./parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<ParkRow height={152} />} width={PAGE.width} height={PAGE.height - 16} top={16} />
  </Node>
)
