/*
 * Lays out the window for trading one card, with a tab for giving and a tab for asking. The two
 * buttons have empty texts because the view writes them whenever it redraws, to suit the chosen
 * tab.
 */
import { Button, GoodsSlot, Label, RichText, Row, Tab, Window } from "../../../ui/kit"

export default (
  <Window title="Card" look="coral" height={640}>
    <Row name="tabs" width={600} height={84} gap={4}>
      <Tab name="tab0" text="Give away" width={260} />
      <Tab name="tab1" text="Ask for" width={260} />
    </Row>
    <GoodsSlot size={152} />
    <Label name="txtName" size="name" width={560} />
    <RichText name="txtHeld" width={560} align="center" />
    <Label name="txtLeft" color="soft" width={560} />
    <Row name="buttons" gap={16}>
      <Button name="btnOne" text="" look="sky" width={288} />
      <Button name="btnAll" text="" look="gold" width={288} />
    </Row>
  </Window>
)
