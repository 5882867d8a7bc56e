import { Bar, Button, Column, GoodsSlot, Label, List, Node, Row, Sheet, Sprite, Window } from "../../../ui/kit"

const WIDE = 632

const Tab = ({ name, text }: { name: string; text: string }) => (
  <Node name={name} width={200} height={80} press={0}>
    <Sprite name="normal" width={200} height={62} top={10} picture="kit/tab-20/quiet">
      <Label text={text} on="quiet" width={184} y={1} />
    </Sprite>
    <Sprite name="selected" width={200} height={80} picture="kit/tab-20/paper" active={false}>
      <Label text={text} size="name" width={184} y={2} />
    </Sprite>
  </Node>
)

/** A box of the day: it can be taken once the points reach its mark. */
const Box = ({ id }: { id: number }) => (
  <Node name={`box${id}`} width={104} height={128}>
    <GoodsSlot name="itemGrid" size={84} top={0}>
      <Sprite name="mask" size={84} picture="kit/plain-18/ink" opacity={0.5} active={false} />
      <Sprite name="received" size={52} picture="kit/token-52/go/tick" active={false} />
    </GoodsSlot>
    <Label name="txtPoint" bold color="warm" width={90} bottom={6} />
  </Node>
)

const row = (
  <Sheet name="itemTask" height={122}>
    <GoodsSlot name="itemGrid" size={88} left={14} top={12} />
    <Label name="txtDesc" bold align="left" left={118} right={216} top={16} />
    <Label name="txtPoint" bold color="warm" align="right" width={44} right={176} top={17} />
    <Sprite size={24} right={150} top={18} picture="kit/glyph-24/gold/star" />
    <Bar name="bar" height={28} label="schedule" look="go" left={118} right={150} top={62} />
    <Button name="btnGet" text="Claim" small width={124} right={14} top={24} active={false} />
    <Button name="btnGo" text="Go" look="sky" small width={124} right={14} top={24} active={false} />
    <Sprite name="received" size={60} right={46} top={24} picture="kit/token-60/go/tick" active={false} />
  </Sheet>
)

export default (
  <Window LanguageNo={0} title="" height={1040} width={668} gap={8}>
    <Node name="container" width={WIDE} height={900}>
      <Column name="TaskInfoView" width={WIDE} height={900} gap={12} live>
        <Node name="points" width={WIDE} height={192}>
          <Sprite size={84} left={16} top={20} name="star" picture="kit/token-84/gold/star-medal" />
          <Label name="txtPoints" size="title" width={96} left={10} top={106} />
          <Row left={104} right={8} top={12} gap={0} height={128}>
            {[1, 2, 3, 4, 5].map(id => (
              <Box id={id} />
            ))}
          </Row>
          <Bar name="pointBar" height={24} left={16} right={16} top={150} />
        </Node>
        <Node name="piggy" width={WIDE} height={72} active={false} press={5}>
          <Sheet width={WIDE} height={72} />
          <Sprite name="empty" size={52} left={20} picture="kit/glyph-52/pink/piggy-bank" />
          <Sprite name="full" size={52} left={20} picture="kit/glyph-52/gold/piggy-bank" active={false} />
          <Bar name="bar" height={28} label="txtPoints" left={90} right={24} />
        </Node>
        <Node name="tasks" live width={WIDE} height={592} components={[{ type: "LayoutItem", grow: 1 }]}>
          <Sprite name="bg" picture="kit/well-24/inset" left={0} right={0} top={0} bottom={0} />
          <List name="scroll" row={row} left={6} right={6} top={6} bottom={6} />
        </Node>
      </Column>
      <Node name="AchievementView" width={WIDE} height={900} />
    </Node>
    <Row name="tabs" width={420} height={80} top={-176} gap={8}>
      <Tab name="0" text="Tasks" />
      <Tab name="1" text="Collection" />
    </Row>
  </Window>
)
