/*
 * Places the shared page help on a dimmed, clipped full-size node.
 */
import { Dim, Node, PageHelp } from "../../../ui/kit"

export default (
  <Node width={720} height={1280} components={[{ type: "Clip", target: "view" }]}>
    <Dim still />
    <PageHelp />
  </Node>
)
