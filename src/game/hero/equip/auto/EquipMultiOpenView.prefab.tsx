/*
 * Lays out the window for opening several boxes: a chest animation, a stepper for the count, the
 * highest quality to sell, and the button that starts.
 */
import { Button, Choice, Column, Label, Node, Skeleton, Sprite, Stepper, Window } from "../../../../ui/kit"

export default (
  <Window title="Open many" width={624} gap={24}>
    <Node width={200} height={150}>
      <Sprite size={190} picture="kit/rays-190/gold" opacity={0.5} />
      <Skeleton skeleton="effect/screen/chest_1" defaultAnimation="idle" y={-2} scale={1.2} />
    </Node>
    <Stepper tens width={150} />
    <Column gap={4}>
      <Label text="Sell" size="small" color="soft" />
      <Choice name="btnQuality" width={340} />
    </Column>
    <Button name="btnStart" text="Open" width={280} />
  </Window>
)
