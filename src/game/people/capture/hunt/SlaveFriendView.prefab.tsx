import { Empty, List, Node } from "../../../../ui/kit"
import { PAGE, Prey } from "../parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<Prey />} {...PAGE} />
    <Empty text="No friend has a tower yet" glyph="prisoner" />
  </Node>
)
