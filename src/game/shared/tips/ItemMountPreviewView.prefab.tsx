/*
 * Lays out a window with a name and a stage below it, where the empty node `role`, scaled by 1.5,
 * sits over faint golden rays.
 */
import { Label, Node, Sprite, Window } from "../../../ui/kit"

export default (
  <Window width={640} height={780}>
    <Label name="txtName" size="title" />
    <Node name="show" width={600} height={620}>
      <Sprite size={600} picture="kit/rays-600/gold" opacity={0.3} />
      <Node name="role" width={10} height={10} y={-230} scale={1.5} />
    </Node>
  </Window>
)
