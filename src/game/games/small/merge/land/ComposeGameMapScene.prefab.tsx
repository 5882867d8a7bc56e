/*
 * Places the painted glade first, followed by the empty `feet` and `unit` nodes.
 */
import { Node, Sprite } from "../../../../../ui/kit"
import { glade } from "../pictures"

export default (
  <Node {...glade}>
    <Sprite {...glade} picture="games/merge/glade" />
    <Node name="feet" width={10} height={10} />
    <Node name="unit" width={10} height={10} />
  </Node>
)
