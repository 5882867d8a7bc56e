import { Button, type Element, InUse, Label, List, Node, plainOf, Row, Sprite, Well, Window } from "../../../ui/kit"

const Effect = (): Element => (
  <Row name="effect" height={60} gap={12}>
    <Sprite size={36} picture="kit/glyph-36/go/tick" />
    <Label name="txtDesc" align="left" width={423} />
  </Row>
)

export default (
  <Window LanguageNo={0} width={640} gap={16}>
    <Node name="show" width={576} height={280}>
      <Sprite width={576} height={280} picture="kit/sheet-40/violet" />
      <Sprite size={250} picture="kit/rays-250/gold" opacity={0.45} y={22} />
      <Sprite name="imgSign" size={140} y={36} />
      <Sprite name="slip" width={130} height={56} right={24} top={24} picture={plainOf("danger", 22)}>
        <Label name="txtSlip" size="title" on="danger" width={124} />
      </Sprite>
      <Label name="txtState" bold on="violet" width={520} bottom={46} />
      <Label name="txtTime" on="violet" width={520} bottom={12} />
    </Node>
    <Label name="txtAbout" lines={2} width={560} />
    <Well width={576} height={276}>
      <Sprite name="imgBack" width={576} height={276} left={0} top={0} active={false} />
      <List name="effects" row={<Effect />} gap={4} />
    </Well>
    <Node name="buttons" width={576} height={80}>
      <Button name="btnBuy" look="gold" width={300} />
      <Button name="btnFetch" text="Take today's gift" badge width={340} />
      <InUse text="Taken today" width={260} />
    </Node>
  </Window>
)
