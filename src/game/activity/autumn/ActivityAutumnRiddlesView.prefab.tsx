/*
 * Lays out the riddle window: a horizontal list of numbered slips, the sheet with the question,
 * four answers, two blocks of prizes and the button to answer. The small functions build the parts
 * that occur more than once. The view finds nodes by nested names such as `sheet/number` or
 * `answers/answer0`, so a renamed or moved node needs the same change there.
 */
import {
  Badge,
  Button,
  Chosen,
  HelpButton,
  Label,
  List,
  type Look,
  Node,
  plainOf,
  RewardRow,
  Row,
  Sheet,
  Sprite,
} from "../../../ui/kit"
import { Prize } from "../common/find/parts"
import { EventWindow } from "../common/parts"
import { moon } from "./skin"

/**
 * Two digits side by side, used on the slips and on the sheet. The view fills `digit0` with the
 * tens and `digit1` with the ones, and hides a digit that isn't needed.
 */
const number = (size: number, top?: number) => (
  <Row name="number" live width={size * 2} height={size} top={top} gap={0} justify="center">
    <Sprite name="digit0" size={size} />
    <Sprite name="digit1" size={size} />
  </Row>
)

/**
 * The row for one riddle. The view switches the selection frame, the padlock and the badge
 * according to the riddle's state.
 */
const slip = (
  <Node name="slip" width={104} height={128} press={4}>
    <Chosen name="selected" width={108} height={126} />
    <Sheet name="paper" width={92} height={112} look="paper" radius={16} />
    {number(52)}
    <Sprite name="lock" size={40} right={0} bottom={8} picture="kit/token-40/disabled/padlock" />
    <Badge right={0} top={2} />
  </Node>
)

/** The background and the mark of an answer. */
const verdict = (name: string, look: Look, glyph: string) => (
  <Node name={name} width={300} height={80} active={false}>
    <Sprite width={292} height={68} y={3} picture={plainOf(look, 20)} opacity={0.35} />
    <Sprite size={44} right={8} y={4} picture={`kit/token-44/${look}/${glyph}`} />
  </Node>
)

/**
 * Places the answers in two columns and two rows: 0 at (-158, 48), 1 at (158, 48), 2 at (-158,
 * -48) and 3 at (158, -48). The chosen frame and the two verdicts lie in the same box, and the
 * view shows at most one of them.
 */
const answer = (i: number) => (
  <Node name={`answer${i}`} width={300} height={84} x={i % 2 ? 158 : -158} y={i < 2 ? 48 : -48} press={4}>
    <Sheet width={300} height={80} radius={24} />
    <Chosen name="chosen" width={304} height={82} />
    {verdict("right", "go", "tick")}
    {verdict("wrong", "danger", "x")}
    <Label name="txtAnswer" bold lines={2} width={188} y={4} />
  </Node>
)

/**
 * `name` keeps the two blocks apart, since their inner nodes are alike and the view reaches them
 * through `prizes/right` and `prizes/any`.
 */
const prize = (name: string, text: string) => (
  <Node name={name} width={304} height={140}>
    <Label text={text} size="small" color="soft" width={300} top={0} />
    <RewardRow count={3} size={88} justify="center" width={300} bottom={16}>
      <Prize size={88} />
    </RewardRow>
  </Node>
)

export default (
  <EventWindow title="Riddles" thing="riddles" {...moon} height={1060}>
    <List name="slips" width={632} height={140} row={slip} horizontal gap={0} pad={4} />
    <Sprite name="sheet" width={616} height={220} picture={plainOf("inset", 24)}>
      {number(60, 4)}
      <Label name="txtSubject" size="name" lines={3} width={560} y={4} />
      <Label name="txtDetail" size="small" color="soft" width={560} bottom={16} />
    </Sprite>
    <Node name="answers" width={616} height={184}>
      {[0, 1, 2, 3].map(answer)}
    </Node>
    <Row name="prizes" width={616} height={144} justify="center" gap={8}>
      {prize("right", "For the right one")}
      {prize("any", "For guessing")}
    </Row>
    <Label name="txtRight" bold color="good" width={600} bottom={56} />
    <Button name="btnAnswer" text="That's it" width={260} />
    <HelpButton left={4} top={-72} />
  </EventWindow>
)
