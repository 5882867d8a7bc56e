/*
 * Lays out a page with a list of targets and a notice for an empty list.
 */
import { Empty, List, Node } from "../../../../ui/kit"
import { PAGE, Target } from "../parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<Target />} width={PAGE.width} height={872} top={18} />
    <Empty text="No friend has a tower yet" glyph="prisoner" />
  </Node>
)
