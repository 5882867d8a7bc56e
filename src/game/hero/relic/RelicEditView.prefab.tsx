/*
 * Lays out the window for the relics of one place: a row of slots to pick from, the picked relic
 * with arrows, its two effects, and the actions. `RelicEditView` finds the nodes by name or path,
 * such as `actions/raise/btnUpgrade`, so a renamed or moved node has to change there too. The
 * title is empty because the view writes the place's name into it.
 */
import { Badge, Button, Chosen, InUse, Label, Node, RichText, Row, Sprite, Well, Window } from "../../../ui/kit"
import { Arrows, Price, Purse } from "../../shared/blocks"

/**
 * The row fits five slots: 5 * 112 + 4 * 8 = 592 of its 620 units.
 */
const Slot = ({ slot }: { slot: number }) => (
  <Node name={`slot${slot}`} width={112} height={112} press>
    <Chosen size={116} radius={22} />
    <Sprite name="imgFrame" size={100} />
    <Sprite name="imgIcon" size={62} y={4} />
    <Sprite name="imgWorn" size={36} left={0} top={0} picture="kit/token-36/go/tick" active={false} />
    <Badge name="imgDot" right={0} top={0} active={false} />
  </Node>
)

/**
 * `btnWear`, `btnGo` and `imgWorn` share the right side of `actions`. The view shows exactly one
 * of them at a time.
 */
export default (
  <Window title="" width={664} gap={16}>
    <Row name="slots" width={620} height={116} gap={8}>
      {[0, 1, 2, 3, 4].map(slot => (
        <Slot slot={slot} />
      ))}
    </Row>
    <Node name="show" width={620} height={252}>
      <Sprite size={250} picture="kit/rays-250/gold" opacity={0.5} />
      <Sprite name="imgFrame" size={172} />
      <Sprite name="imgIcon" size={112} y={6} />
      <Arrows name="arrows" width={620} />
    </Node>
    <Node name="about" width={620} height={78}>
      <Label name="txtName" size="name" width={560} top={0} />
      <Label name="txtLevel" bold color="warm" width={400} bottom={0} />
    </Node>
    <Well width={620} height={178} pad={[12, 16]} gap={8}>
      <Label text="Once found" size="small" color="soft" align="left" width={580} />
      <Label name="txtOwn" bold color="good" align="left" width={580} />
      <Label text="While worn" size="small" color="soft" align="left" width={580} />
      <RichText name="txtWear" align="left" width={580} />
    </Well>
    <Node name="actions" width={620} height={124}>
      <Purse name="purse" still width={168} left={0} bottom={10} />
      <Node name="raise" width={190} height={124}>
        <Price name="price" width={150} top={0} />
        <Button name="btnUpgrade" text="Raise" width={190} bottom={0} />
      </Node>
      <Button name="btnWear" text="Wear" look="sky" width={200} right={0} bottom={0} />
      <Button name="btnGo" text="Find it" look="gold" width={200} right={0} bottom={0} />
      <InUse name="imgWorn" text="Worn" width={200} right={0} bottom={18} />
    </Node>
  </Window>
)
