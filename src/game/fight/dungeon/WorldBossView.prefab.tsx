/*
 * Lays out the page of the world boss: the monster's stage with a text strip in the upper part,
 * and a sheet with the shared damage, the player's own part and the fight button below.
 * WorldBossView looks up the nodes by path, so a changed name or nesting must be changed there
 * too. The goal nodes get no x here, because the view places them when it knows the day's goals.
 */
import {
  Bar,
  Button,
  CloseButton,
  GoodsSlot,
  HelpButton,
  Label,
  Node,
  Page,
  Plain,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Title,
  Token,
  Well,
} from "../../../ui/kit"

const WIDE = 660
/** The day's goals, five at most. The bar has a section of equal width for each, with the goal's middle at its end. */
const goals = [0, 1, 2, 3, 4]
/**
 * The view reads this width back from the "shared" node to spread the goals, so the bar and that
 * node must stay equally wide.
 */
const BAR = 600
/**
 * A quarter of this size, 18, shifts the bar to the left. The last goal is centred on the bar's
 * end, at 300 - 18 = 282 from the middle, and so its slot ends at 318, inside the 330 of the
 * sheet's content.
 */
const GOAL = 72

export default (
  <Page background="scenery/night/page">
    <Title name="title" look="violet" width={460} top={28} />
    <CloseButton right={12} top={18} />
    <HelpButton size={68} left={14} top={20} />
    <Token name="btnRank" glyph="podium" look="gold" size={76} left={16} top={120} text="Ranks" />

    <Node name="stage" width={720} height={440} y={280}>
      <Sprite size={440} picture="kit/rays-440/violet" opacity={0.5} />
      <Node name="model" width={10} height={10} y={-140} />
      <Plain name="weather" width={560} height={56} bottom={-20} look="ink" radius={28} opacity={0.85}>
        <Label name="txtBuff" bold color="white" width={530} />
      </Plain>
    </Node>

    <Sheet name="panel" left={0} right={0} bottom={0} height={620} look="paper" radius={36} foot solid>
      <Label text="Damage by all heroes today" bold width={WIDE} top={20} />
      <Node name="shared" width={BAR} height={160} top={64} x={-GOAL / 4}>
        <Bar name="damage" width={BAR} height={34} look="violet" label="txtDamage" top={0} />
        {goals.map(i => (
          <Node name={`goal${i}`} width={110} height={112} bottom={0}>
            <GoodsSlot name="item" size={GOAL} top={0} />
            <Label name="txtGoal" size="small" color="soft" width={116} bottom={8} />
            <Sprite name="done" size={34} x={30} y={28} picture="kit/token-34/go/tick" active={false} />
          </Node>
        ))}
      </Node>
      <Well name="own" radius={24} width={WIDE} height={188} top={236}>
        <Label name="txtOwn" bold width={600} top={12} />
        <Label text="Every attempt brings" size="small" color="soft" width={600} top={46} />
        <RewardRow count={4} bottom={14} />
      </Well>
      <Button name="btnFight" text="Push it back" look="danger" width={340} height={86} bottom={84} />
      <Row width={400} height={36} bottom={36} gap={12} justify="center">
        <Label text="Tried today" size="small" color="soft" align="right" width={230} />
        <Label name="txtTimes" bold align="left" width={150} />
      </Row>
    </Sheet>
  </Page>
)
