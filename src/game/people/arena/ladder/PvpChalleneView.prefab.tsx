/*
 * Lays out the window with the player's power, the list of opponents, the prize for a victory and
 * a bottom row for new opponents and tickets. `PvpChalleneView` reaches the nodes by their paths
 * under `content`.
 */
import {
  Button,
  Icon,
  Label,
  List,
  Node,
  PersonRow,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Well,
  Window,
} from "../../../../ui/kit"
import { Score } from "../parts"

/**
 * The template for an opponent. `about` names the label that the view fills with the opponent's
 * power.
 */
const row = (
  <PersonRow about="txtPower">
    <Score />
    <Button name="btnGo" text="Fight" small width={132} />
  </PersonRow>
)

/**
 * `nodeCD` has the button's width and comes after it, so it covers the button while the view makes
 * it active. It starts hidden. The ticket sheet keeps 64 free on its right, where the plus button
 * sits.
 */
export default (
  <Window title="Who dares?" container="content" width={684} gap={12}>
    <Row name="nodePower" live width={620} height={44} gap={12}>
      <Label text="Your power" hug width={260} />
      <Icon glyph="crossed-swords" size={34} color="coral" />
      <Label name="txtPower" size="name" hug width={260} />
    </Row>
    <Well width={652} height={656}>
      <List name="scrollPvp" grow pad={4} row={row} />
    </Well>
    <Row name="nodeReward" width={620} height={84} gap={16} justify="start">
      <Label text="For a victory" align="left" width={170} />
      <RewardRow count={3} size={80} justify="start" width={280} />
    </Row>
    <Row width={640} height={84} justify="between">
      <Node name="refresh" width={232} height={84}>
        <Button name="btnRefresh" text="Others" icon="clockwise-rotation" look="sky" width={232} />
        <Sprite name="nodeCD" width={232} height={76} picture="kit/sheet-28/white" opacity={0.6} active={false} solid />
      </Node>
      <Node name="nodeTicket" width={300} height={80}>
        <Sheet row width={300} height={80} pad={[0, 64, 0, 16]} gap={8}>
          <Sprite name="imgIcon" size={48} />
          <Label name="txtCount" size="name" align="left" />
        </Sheet>
        <Button name="btnBuyTicket" icon="plus" square small look="gold" right={8} top={5} />
      </Node>
    </Row>
  </Window>
)
