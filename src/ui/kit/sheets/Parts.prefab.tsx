import {
  Bar,
  ChatLine,
  Check,
  Column,
  GoodsSlot,
  Head,
  Icon,
  Joystick,
  NationFlag,
  Node,
  Page,
  RedPoint,
  ResourceStrip,
  Row,
  Sheet,
  Slider,
  Sprite,
  Stepper,
  Tabs,
  TaskRow,
  Title,
  Toast,
  Token,
} from ".."

/** Overview of the blocks that many features use. */
export default (
  <Page background="scenery/meadow/page">
    <Column top={16} left={16} right={16} gap={12}>
      <Row gap={12}>
        <Head />
        <ResourceStrip width={540} />
      </Row>
      <TaskRow />
      <Sheet look="paper" radius={30} width={680} pad={16} gap={12}>
        <Title text="Choose" />
        <Stepper tens />
        <Slider width={480} />
        <Row gap={16}>
          <Check text="Sound" on width={200} />
          <Check text="Music" width={200} />
          <Check text="One" radio on width={180} />
        </Row>
        <Row gap={16}>
          <GoodsSlot size={96} quality={4} glyph="dragon-head" count="x12" named level />
          <NationFlag />
          <RedPoint />
          <Icon glyph="crown" color="coral" />
          <Icon glyph="tick" color="go" />
          <Icon glyph="x" color="danger" />
          <Bar width={120} height={14} look="life" progress={0.7} />
        </Row>
      </Sheet>
      <ChatLine />
      <Toast text="Bag is full" />
      <Row gap={16}>
        <Token glyph="trophy" look="orange" text="Arena" badge />
        <Token glyph="present" look="pink" text="Gifts" />
        <Token glyph="shop" look="blue" text="Shop" />
        <Token glyph="party-popper" look="danger" text="Events" />
        <Token glyph="crossed-axes" look="q4" text="War" />
      </Row>
      <Node width={680} height={84}>
        <Tabs width={680} />
      </Node>
      <Joystick width={680} height={180} />
    </Column>
    <Sprite size={176} bottom={20} picture="kit/plain-88/ink" opacity={0.7}>
      <Sprite size={84} picture="kit/token-84/paper" />
    </Sprite>
  </Page>
)
