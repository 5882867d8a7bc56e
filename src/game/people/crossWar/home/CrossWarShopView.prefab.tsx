/*
 * Places the resource strip above the shelves, whose notes have room for two lines.
 */
import { Node, ResourceStrip } from "../../../../ui/kit"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Node width={720} height={1280}>
    <ResourceStrip width={616} top={144} />
    <ShelfList height={928} top={214} noteLines={2} />
  </Node>
)
