import {
  Badge,
  CloseButton,
  GoodsSlot,
  HelpButton,
  Label,
  List,
  Node,
  Page,
  Plain,
  RewardRow,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  TitleBadge,
} from "../../../../ui/kit"

const wide = 640

/** Heights of the backgrounds of the options, by the `size` of a `Talk_stage` row. */
const backgroundHeights = [232, 336, 448]

const option = (
  <Sheet name="option" height={68} press>
    <Label name="txtOption" size="name" align="left" left={24} right={70} />
    <Sprite size={32} right={22} picture="kit/glyph-32/coral/right" />
    <Badge right={-4} top={-6} active={false} />
  </Sheet>
)

const time = (
  <Sheet name="time" height={72} press>
    <Label name="txtTime" size="name" align="left" left={24} right={200} />
    <Label name="taken" text="Taken" color="soft" align="right" right={76} width={120} active={false} />
    <Label name="free" text="Free" color="good" align="right" right={76} width={120} />
    <Sprite name="imgSelected" size={44} right={18} picture="kit/token-44/go/tick" active={false} />
  </Sheet>
)

/** The title of the matchmaker's text. */
const name = <Label name="txtName" size="name" on="coral" width={340} top={-20} />

export default (
  <Page background="scenery/sakura/page">
    <Node name="main" width={720} height={1280}>
      <Skeleton
        name="matchmaker"
        skeleton="figure/person/matchmaker_f"
        defaultAnimation="idle"
        timeScale={1}
        scale={2.6}
        y={110}
      />
      <Node name="backgrounds" width={700} height={448} top={816}>
        {backgroundHeights.map((height, i) => (
          <Plain name={`size${i + 1}`} width={684} height={height} top={0} radius={34} look="paper" active={false}>
            <Sprite size={56} right={20} bottom={10} picture="kit/glyph-56/coral/rose" />
          </Plain>
        ))}
      </Node>
      <Sheet name="talk" width={wide} height={190} top={622}>
        <Sprite width={380} height={52} top={-26} picture="kit/plain-26/coral" />
        {name}
        <Label name="txtTalk" lines={5} width={wide - 56} top={34} />
      </Sheet>
      <Sheet name="offer" width={wide} height={400} top={412} active={false}>
        <Sprite width={380} height={52} top={-26} picture="kit/plain-26/coral" />
        {name}
        <Label name="txtTalk" size="name" lines={2} width={wide - 130} top={34} />
        <Sprite name="imgCost" size={36} />
        <Row name="goods" width={500} height={112} top={112} gap={24} live>
          <GoodsSlot name="goods1" size={96} />
          <GoodsSlot name="goods2" size={96} />
          <Node name="more" width={230} height={112}>
            <GoodsSlot name="goods3" size={96} left={0} />
            <TitleBadge width={120} right={0} />
          </Node>
        </Row>
        <Node name="gifts" width={500} height={88} top={232}>
          <RewardRow count={4} size={88} width={500} />
        </Node>
        <Row name="rules" width={500} height={56} bottom={14} gap={12}>
          <HelpButton size={56} />
          <Label name="txtRules" width={260} align="left" color="soft" />
        </Row>
      </Sheet>
      <Sheet name="day" width={wide} height={84} top={736} press active={false}>
        <Sprite size={48} left={20} picture="kit/glyph-48/coral/calendar" />
        <Label name="txtTime" size="name" align="left" left={84} right={80} />
        <Sprite name="closed" size={36} right={22} picture="kit/glyph-36/ink/down" />
        <Sprite name="open" size={36} right={22} picture="kit/glyph-36/ink/up" active={false} />
      </Sheet>
      <List name="options" row={option} gap={4} width={wide + 16} height={448} top={824} />
      <List name="times" row={time} gap={8} width={wide + 16} height={312} top={824} active={false} />
    </Node>
    {/* Below the currencies of the main screen, so that a quick second tap doesn't open the shop. */}
    <CloseButton right={16} top={120} />
  </Page>
)
