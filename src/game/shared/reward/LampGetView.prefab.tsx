/*
 * Lays out the hints around dropped boxes. `LampGetView` adds the boxes itself and hides rays,
 * bubble and prompt by name.
 */
import { Dim, GoOn, Label, Node, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite name="rays" size={290} x={212} y={157} picture="kit/rays-290/gold" opacity={0.8} />
    <Sprite name="leftTip" width={360} height={110} x={40} y={370} picture="kit/bubble/white">
      <Label text="Look what it dropped!" size="name" width={320} y={8} />
    </Sprite>
    <GoOn name="tip" y={36} />
  </Node>
)
