/*
 * Lays out the rank announcement: one badge above three effect rows on a card. The view's code
 * finds the nodes by name, so `now` and `effect1` to `effect3` must match it; place 0 fills
 * `effect1`.
 */
import { Dim, GoOn, Label, Node, Sheet, Sprite } from "../../../ui/kit"
import { Badge, EffectRow } from "./blocks"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite size={860} y={160} picture="kit/rays-860/gold" opacity={0.45} />
    <Node name="card" width={640} height={800} components={[{ type: "Clip", clip: "pop" }]}>
      <Label text="A new title!" fontSize={46} on="coral" width={600} top={8} />
      <Sheet look="paper" radius={40} width={320} height={284} top={92} pad={16}>
        <Badge name="now" size={190} />
      </Sheet>
      <Sheet look="paper" radius={32} width={620} height={248} top={400} gap={8}>
        {[1, 2, 3].map(place => (
          <EffectRow name={`effect${place}`} />
        ))}
      </Sheet>
      <GoOn bottom={30} />
    </Node>
  </Node>
)
