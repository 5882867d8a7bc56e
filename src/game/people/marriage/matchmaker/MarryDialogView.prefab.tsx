/*
 * Lays out the matchmaker's page: her figure, the answers, and above them either her talk or a
 * wedding offer, plus a bar for the chosen date. `MarryDialogView` finds these nodes by path, so
 * renaming or nesting them differently breaks its lookups. The times, the offer and the date bar
 * start hidden, and the view switches them by stage. It also moves `answers` and `offer` and
 * resizes the background.
 */
import {
  Badge,
  CloseButton,
  GoodsSlot,
  HelpButton,
  Icon,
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

/**
 * The width of the talk and the date bar. Both lists are 16 wider, which makes 656.
 */
const wide = 640

/**
 * The height of 68 and the list's gap of 4 make up the 72 per option with which the view sizes the
 * background. Change them together. Three options outside an offer give 3 * 72 + 28 + 48 = 292.
 */
const option = (
  <Sheet name="option" height={68} press>
    <Label name="txtOption" size="name" align="left" left={24} right={70} />
    <Sprite size={32} right={22} picture="kit/glyph-32/coral/right" />
    <Badge right={-4} top={-6} active={false} />
  </Sheet>
)

/**
 * `taken` and `free` share one place, and the row's code shows exactly one of them. They end 76
 * from the right edge, clear of the tick, which reaches to 18 + 44 = 62. Four rows fill the list's
 * height: 4 * 72 + 3 * 8 = 312.
 */
const time = (
  <Sheet name="time" height={72} press>
    <Label name="txtTime" size="name" align="left" left={24} right={200} />
    <Label name="taken" text="Booked" color="soft" align="right" right={76} width={120} active={false} />
    <Label name="free" text="Free" color="good" align="right" right={76} width={120} />
    <Sprite name="imgSelected" size={44} right={18} picture="kit/token-44/go/tick" active={false} />
  </Sheet>
)

/** The title of the matchmaker's text. */
const name = <Label name="txtName" size="name" on="coral" width={340} top={-20} />

/**
 * `name` is used in both `talk` and `offer`, and the view fills each copy by its own path. The
 * background is anchored at its top, so a new height moves only its lower edge and the options
 * stay aligned. `low` and `high` are alternative backgrounds of an offer; the low one ends at 340,
 * above the rules at 372, which the view hides for that offer.
 */
export default (
  <Page background="scenery/sakura/page">
    <Node name="main" width={720} height={1280} bottom={0}>
      <Skeleton name="matchmaker" skeleton="figure/person/matchmaker_f" defaultAnimation="idle" scale={2.6} y={190} />
      <Node name="answers" width={700} height={0} y={260}>
        <Plain name="background" width={684} height={388} top={352} anchorY={1} radius={34} look="paper" />
        <List name="options" row={option} gap={4} width={wide + 16} height={448} top={360} />
        <List name="times" row={time} gap={8} width={wide + 16} height={312} top={360} active={false} />
        {/* At the lower edge of the background, below the options. */}
        <Icon name="decoration" glyph="rose" size={48} color="coral" />
      </Node>
      <Sheet name="talk" width={wide} height={190} top={536}>
        <Sprite width={380} height={52} top={-26} picture="kit/plain-26/coral" />
        {name}
        <Label name="txtTalk" lines={5} width={wide - 56} top={34} />
      </Sheet>
      <Node name="offer" width={572} height={470} top={547} active={false}>
        <Sheet name="low" width={572} height={340} top={0} active={false} />
        <Sheet name="high" width={572} height={470} top={0} />
        <Sprite width={380} height={52} top={-26} picture="kit/plain-26/coral" />
        {name}
        <Label name="txtTalk" size="name" lines={2} width={450} top={34} />
        <Sprite name="imgCost" size={36} />
        <Row name="goods" width={540} height={130} top={112} gap={24} live>
          <Node name="pair" width={212} height={130}>
            <GoodsSlot name="goods1" size={96} left={0} top={0} />
            <GoodsSlot name="goods2" size={96} right={0} top={0} />
            <Label name="txtCount1" width={96} left={0} bottom={0} />
            <Label name="txtCount2" width={96} right={0} bottom={0} />
          </Node>
          <Node name="more" width={230} height={130}>
            <GoodsSlot name="goods3" size={96} left={0} top={0} />
            <TitleBadge width={120} right={0} y={17} />
          </Node>
        </Row>
        <Node name="gifts" width={500} height={88} top={254}>
          <RewardRow count={4} size={88} width={500} />
        </Node>
        <Row name="rules" width={500} height={56} top={372} gap={12}>
          <HelpButton size={56} />
          <Label name="txtRules" width={260} align="left" color="soft" />
        </Row>
      </Node>
      <Sheet name="day" width={wide} height={84} top={758} press active={false}>
        <Sprite size={48} left={20} picture="kit/glyph-48/coral/calendar" />
        <Label name="txtTime" size="name" align="left" left={84} right={80} />
        <Icon name="closed" glyph="down" size={36} color="ink" right={22} />
        <Icon name="open" glyph="up" size={36} color="ink" right={22} active={false} />
      </Sheet>
    </Node>
    {/* Below the currencies of the main screen, so that a quick second tap doesn't open the shop. */}
    <CloseButton right={16} top={120} />
  </Page>
)
