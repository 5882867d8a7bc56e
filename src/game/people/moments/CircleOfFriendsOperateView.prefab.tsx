/*
 * Lays out a small panel with a Delete button, inside a node that a Widget stretches over its
 * parent.
 */
import { Button, Node } from "../../../ui/kit"

export default (
  <Node width={720} height={1280} components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]}>
    <Node name="panel" width={143} height={64}>
      <Button name="btnDelete" text="Delete" look="danger" small width={131} left={0} />
    </Node>
  </Node>
)
