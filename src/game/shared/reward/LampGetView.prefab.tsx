import { Dim, Label, Node, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite name="leftTip" width={360} height={110} x={40} y={290} picture="kit/bubble/white">
      <Label text="Look what it dropped!" size={26} bold width={320} y={8} />
    </Sprite>
    <Label name="tip" text="Tap anywhere to go on" size={24} on="ink" width={600} y={-80} />
  </Node>
)
