/*
 * Lays out the page of one dungeon: the boss with arrows on a stage, and below it a panel with the
 * level, its prizes, the buttons and the keys. The view class reaches the nodes by paths such as
 * `panel/buttons/btnFight`, so renaming or moving a node requires a change there too.
 */
import {
  Button,
  CloseButton,
  GoodsSlot,
  Label,
  Node,
  Page,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Title,
  Token,
  Well,
} from "../../../ui/kit"

/**
 * The prizes hang from the panel's upper edge and end at 76 + 186 = 262. The buttons stand on the
 * lower edge and begin at 480 - 100 - 88 = 292. A smaller panel eats up the 30 between them.
 */
const PANEL = 480
/**
 * The slots are 20 narrower: five of 104 take 520 of their 640.
 */
const WIDE = 660

export default (
  <Page background="scenery/cave/page">
    <Title name="title" width={440} top={28} />
    <CloseButton right={12} top={18} />

    <Node name="stage" width={720} height={520} y={230}>
      <Sprite size={460} picture="kit/rays-460/gold" opacity={0.35} y={10} />
      <Node name="model" width={10} height={10} y={-150} />
      <Token name="btnLeft" glyph="left" look="gold" size={76} left={24} top={210} />
      <Token name="btnRight" glyph="right" look="gold" size={76} right={24} top={210} />
      <Sprite name="done" size={84} x={150} y={150} picture="kit/token-84/go/tick" active={false} />
    </Node>

    <Sheet name="panel" left={0} right={0} bottom={0} height={PANEL} look="paper" radius={36} foot solid>
      <Label name="txtLevel" size="title" width={WIDE} top={20} />
      <Well name="prizes" radius={24} width={WIDE} height={186} top={76}>
        <Label name="txtHeld" size="small" color="soft" width={600} top={8} />
        <RewardRow name="slots" count={5} size={104} width={WIDE - 20} bottom={36}>
          <GoodsSlot size={104}>
            <Label name="txtChance" size="small" bold color="soft" width={104} bottom={-26} />
          </GoodsSlot>
        </RewardRow>
      </Well>
      <Row name="buttons" width={WIDE} height={88} bottom={100} gap={24} live>
        <Button name="btnSweep" text="Sweep" look="sky" width={250} height={84} />
        <Button name="btnFight" text="Fight" look="danger" width={320} height={84} />
      </Row>
      <Row name="keys" live width={WIDE} height={56} bottom={28} gap={8}>
        <GoodsSlot name="item" size={54} />
        <Label name="txtKeys" hug size="name" />
        <Label text="New keys every morning" hug size="small" color="soft" />
      </Row>
    </Sheet>
  </Page>
)
