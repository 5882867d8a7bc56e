/*
 * Lays out the result of a flight: rays on a dimmed screen, a card with the score and the best
 * score, and a title. The view finds the labels by name, so txtScore, best and txtBest must keep
 * theirs. The card blocks input, which leaves the area beside it for going on.
 */
import { Dim, Label, Node, Row, Sheet, Slip, Sprite, Title } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite size={860} picture="kit/rays-860/go" opacity={0.4} />
    <Node name="card" width={600} height={500} components={[{ type: "Clip", clip: "pop" }, { type: "BlockInput" }]}>
      <Sheet look="paper" radius={40} width={560} height={360} gap={12}>
        <Label text="Gates passed" size="name" width={500} />
        <Label name="txtScore" fontSize={110} color="good" width={400} height={130} />
        <Row name="best" live gap={12} height={44} width={500}>
          <Label name="txtBest" color="warm" width={320} hug />
          <Slip text="New best!" width={128} />
        </Row>
        <Label text="Tap beside the card to go on" size="small" color="soft" width={500} />
      </Sheet>
      <Title text="What a flight!" look="go" width={460} y={200} />
    </Node>
  </Node>
)
