/*
 * Lays out a list of rows with owners' heads, and a text for an empty list.
 */
import { Empty, List, Node } from "../../../../ui/kit"
import { PAGE, ParkRow } from "./parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<ParkRow owner />} width={PAGE.width} height={PAGE.height - 16} top={16} />
    <Empty text="No friend has stables yet. Find some who do!" glyph="barn" />
  </Node>
)
