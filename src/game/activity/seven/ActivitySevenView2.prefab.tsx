/*
 * Lays out the trial's window: four tabs above one container in which the pages lie on top of each
 * other. The boss page is written out here, while the slingshot and the days come from shared
 * parts. `ActivitySevenView2` finds the pages by node name and switches between them, so the names
 * are part of the contract with the code.
 */
import {
  Badge,
  Button,
  Column,
  Countdown,
  GoodsSlot,
  Head,
  HelpButton,
  Icon,
  Label,
  Node,
  Row,
  Sheet,
  Sprite,
  Tab,
  Window,
} from "../../../ui/kit"
import { ChapterPanel } from "../common/chapters/parts"
import { Days } from "./parts"

/**
 * Also the width of the row of tabs: 4 × 152 + 3 × 8 = 632.
 */
const WIDE = 632
/**
 * The boss page is stacked by fixed offsets within this height. The stage ends at 600, the
 * player's sheet spans 616 to 740, the tickets 756 to 828, and the buttons start at 956 - 20 - 100
 * = 836. A taller block needs the ones below it moved.
 */
const HIGH = 956

/**
 * The number in the name is the tab's value in the `Tab` enum of `ActivitySevenView2`, which
 * counts from 1.
 */
const tab = (name: string, text: string) => (
  <Tab name={name} text={text} width={152} look="violet">
    <Badge right={-2} top={4} />
  </Tab>
)

/**
 * The tasks page starts inactive and serves both the third and the fourth tab, so it has a title
 * that `ActivitySevenTaskView` sets to match.
 */
export default (
  <Window title="Seven-day trial" look="violet" height={1180} gap={8}>
    <Row name="tabs" width={WIDE} height={84} gap={8}>
      {tab("tab1", "Beast")}
      {tab("tab2", "Slingshot")}
      {tab("tab3", "Tasks")}
      {tab("tab4", "Gifts")}
    </Row>
    <Node name="container" width={WIDE} height={HIGH}>
      <Node name="ActivitySevenBossView" width={WIDE} height={HIGH}>
        <Node name="stage" width={WIDE} height={600} top={0}>
          <Sprite width={WIDE} height={600} picture="ui/atlas/festival/arena_ruins" />
          <Sprite size={520} picture="kit/rays-520/gold" opacity={0.35} y={0} />
          <Node name="model" width={10} height={10} y={-190} />
        </Node>
        <Countdown width={400} top={12} />
        <HelpButton right={12} top={8} />
        <Sheet name="own" look="white" width={WIDE} height={124} top={616}>
          <Head size={88} left={16} top={12} />
          <Column width={250} height={90} left={124} top={12} gap={4}>
            <Label name="txtName" size="name" align="left" />
            <Row height={34} gap={8} justify="start">
              <Label text="Place:" color="soft" align="left" width={64} />
              <Label name="txtRank" color="warm" align="left" />
            </Row>
          </Column>
          <Label text="Best fight" size="small" color="soft" align="right" width={220} right={20} top={20} />
          <Label name="txtScore" size="name" align="right" width={220} right={20} top={54} />
        </Sheet>
        <Row name="tickets" live width={WIDE} height={72} top={756} gap={12}>
          <Label text="You have" color="soft" hug width={200} />
          <GoodsSlot name="item" size={64} quality={4} glyph="stamper" still />
          <Label name="txtTickets" size="name" hug width={80} />
        </Row>
        <Row name="buttons" width={WIDE} height={100} bottom={20} gap={24}>
          <Button name="btnRank" look="gold" width={112} height={88}>
            <Icon glyph="podium" size={48} y={4} />
          </Button>
          <Button name="btnFight" text="Fight" look="danger" width={372} height={88} />
        </Row>
      </Node>
      <ChapterPanel name="ActivitySevenGameMainView" land="meadow" figure="beast/beast_raccoon" look="coral" />
      <Column name="ActivitySevenTaskView" width={WIDE} height={HIGH} gap={8} active={false}>
        {Days({ look: "violet", height: HIGH, titled: true })}
        <Label name="txtTitle" bold align="left" left={12} top={6} width={230} />
      </Column>
    </Node>
  </Window>
)
