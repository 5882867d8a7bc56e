/*
 * Layers a dim, gold rays, a sheet with rewards and button, and the title. The sheet's top is at
 * -20 + 160 = 140, where the title is centred.
 */
import { Button, Dim, Node, RewardRow, Sheet, Sprite, Title } from "../../../ui/kit"
import { skin } from "./skin"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite size={900} picture="kit/rays-900/gold" opacity={0.4} />
    <Sheet look="paper" radius={40} width={640} height={320} gap={24} y={-20} pad={[40, 16, 16, 16]}>
      <RewardRow count={5} size={100} justify="center" />
      <Button name="btnOk" text="Go on" look="gold" width={240} />
    </Sheet>
    <Title text="The plan worked!" look={skin.look} width={480} y={140} />
  </Node>
)
