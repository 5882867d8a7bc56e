/*
 * Lays out the arrest window. The empty node `dice` marks where the die is played, at the same
 * height as the button `cur`, which is hidden during a roll. The `txtDesc` on the card describes
 * the event, the one in `cur` counts the rolls left.
 */
import { Dim, Icon, Label, Node, Sheet, Sprite, Title } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Node name="card" width={600} height={640} components={[{ type: "Clip", clip: "pop" }]}>
      <Sheet look="paper" radius={40} width={560} height={560} gap={16} pad={[64, 24, 24, 24]} justify="start">
        <Icon glyph="handcuffs" size={120} color="blue" />
        <Label name="txtDesc" size="name" lines={3} width={500} />
      </Sheet>
      <Title text="Stop! Police!" look="blue" width={460} y={280} />
      <Node name="dice" width={10} height={10} y={-150} />
      <Sprite name="cur" size={170} y={-150} picture="kit/token-170/gold/rolling-dices" press={6}>
        <Sheet look="coral" radius={16} width={96} height={44} y={-76} />
        <Label name="txtDesc" size="name" on="coral" width={80} y={-73} />
      </Sprite>
    </Node>
  </Node>
)
