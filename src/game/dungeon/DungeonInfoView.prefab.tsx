/*
 * Lays out the window of a single dungeon: a stage with arrows on both sides for the one who waits
 * there, and a panel at the lower edge with level, power, prizes, buttons and keys. Level, power,
 * chances and key count have no text here, because `DungeonInfoView` fills them in. It finds the
 * nodes by paths such as `panel/buttons/btnFight`, so a name changed here has to change there too.
 */
import { Button, GoodsSlot, Icon, Label, List, Node, Page, Row, Sprite, Token, Well } from "../../ui/kit"

/**
 * The stage ends 150 + 520 = 670 below the top, so on a page 1280 high a panel of 500 starts 110
 * further down.
 */
const PANEL = 500

/**
 * The panel is filled from both edges. The prizes end 122 + 160 = 282 below its top, and the
 * buttons reach 86 + 90 = 176 above its bottom, so a height of 500 leaves 42 between them; a panel
 * lower than 458 would make them overlap.
 */
export default (
  <Page background="scenery/cave/page">
    <Sprite name="title" width={440} height={76} top={28} picture="kit/ribbon/coral">
      <Label name="txtTitle" size={34} on="coral" width={320} y={7} />
    </Sprite>
    <Token name="btnClose" glyph="x" look="danger" size={68} right={14} top={20} />

    <Node name="stage" width={720} height={520} top={150}>
      <Sprite size={460} picture="kit/rays-460/gold" opacity={0.35} y={10} />
      <Sprite width={300} height={34} y={-166} picture="kit/plain-17/ink" opacity={0.3} />
      <Node name="model" width={10} height={10} y={-160} />
      <Token name="btnLeft" glyph="left" look="gold" size={72} left={24} top={210} />
      <Token name="btnRight" glyph="right" look="gold" size={72} right={24} top={210} />
      <Sprite name="done" size={84} x={150} y={150} picture="kit/token-84/go/tick" active={false} />
    </Node>

    <Node
      name="panel"
      left={0}
      right={0}
      bottom={0}
      height={PANEL}
      components={[{ type: "Sprite", picture: "kit/sheet-36/paper" }, { type: "BlockInput" }]}
    >
      <Label name="txtLevel" size={34} bold width={600} top={22} />
      <Row name="power" width={400} height={40} top={70} gap={8} justify="center">
        <Icon glyph="crossed-swords" size={32} color="coral" />
        <Label name="txtPower" size={25} bold width={150} />
      </Row>
      <Well radius={24} pad={8} width={660} height={160} top={122}>
        <Node name="prizes" width={640} height={140}>
          <Label name="txtRewards" text="What it holds" size={21} color="soft" width={600} top={0} />
          <List
            name="scroll"
            row={
              <Node name="itemReward" width={100} height={104}>
                <GoodsSlot name="itemGrid" size={88} top={0} />
                <Label name="txtChance" size={18} on="ink" width={96} bottom={0} />
              </Node>
            }
            horizontal
            gap={10}
            pad={[0, 8]}
            width={630}
            height={108}
            bottom={0}
          />
        </Node>
      </Well>
      <Row name="buttons" width={660} height={90} bottom={86} gap={22} justify="center">
        <Button name="btnSweep" text="Sweep" look="sky" width={250} height={82} />
        <Button name="btnFight" text="Fight" look="danger" width={300} height={82} />
      </Row>
      <Row name="keys" width={400} height={44} bottom={28} gap={8} justify="center">
        <Sprite name="imgIcon" size={40} />
        <Label name="txtKeys" size={26} bold width={120} />
      </Row>
    </Node>
  </Page>
)
