/*
 * Lays out the window for the income from captives. From top to bottom, it has a title with help,
 * the coins with their rate, the working time, the other goods and the button to collect. Both
 * tabs use these same nodes, which `SlaveRewardView` fills anew for each.
 */
import {
  Badge,
  Button,
  HelpButton,
  Icon,
  Label,
  Node,
  Plain,
  RewardRow,
  Row,
  Sheet,
  Tab,
  Well,
  Window,
} from "../../../../ui/kit"

/**
 * The blocks share this width, which leaves room at the sides of the 640 wide window.
 */
const WIDE = 580

/**
 * The tabs are found by the prefix `tabs/btn` and their number, so they must stay `btn1` and
 * `btn2`. The rate is centred on its plate: 128 wide on 140 leaves 6 at each side.
 */
export default (
  <Window
    width={640}
    pad={[56, 16, 24, 16]}
    gap={16}
    tabs={
      <Row name="tabs" gap={8} justify="start">
        <Tab name="btn1" text="At home" width={200}>
          <Badge right={0} top={0} />
        </Tab>
        <Tab name="btn2" text="While away" width={200}>
          <Badge right={0} top={0} />
        </Tab>
      </Row>
    }
  >
    <Node name="about" width={WIDE} height={64}>
      <Label name="txtTitle" align="left" left={8} right={72} />
      <HelpButton size={56} right={0} />
    </Node>
    <Sheet name="income" width={WIDE} height={132} look="gold">
      <Icon glyph="two-coins" size={76} left={28} />
      <Label name="txtCoins" fontSize={44} on="gold" align="left" left={124} width={280} y={4} />
      <Plain width={140} height={44} right={20} look="paper" radius={22} />
      <Label name="txtRate" bold right={26} width={128} />
    </Sheet>
    <Row name="time" live width={WIDE} height={36} gap={8}>
      <Icon glyph="hourglass" size={28} color="coral" />
      <Label name="txtTime" size="name" color="warm" hug width={400} />
    </Row>
    <Node name="goods" width={WIDE} height={124}>
      <Well width={WIDE} height={124} />
      <RewardRow count={5} size={96} />
    </Node>
    <Button name="btnClaim" text="Collect" width={280} badge />
  </Window>
)
