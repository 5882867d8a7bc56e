import { Empty, List, Node } from "../../../../ui/kit"
import { PAGE, ParkRow } from "./parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<ParkRow owner />} {...PAGE} />
    <Empty text="Friends have stables, too" glyph="barn" />
  </Node>
)
