import { Empty, List, Node } from "../../../../ui/kit"
import { PAGE, Target } from "../parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<Target />} {...PAGE} />
    <Empty text="No friend has a tower yet" glyph="prisoner" />
  </Node>
)
