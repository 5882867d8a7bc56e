/*
 * Lays out the lucky cat's window: the winners, the wheel with its arrow and turn button, the
 * texts on spins and costs, and the buttons. `ActivityRebateView` fills the nodes by name, so a
 * renamed node has to be renamed there too. The `skip` node comes last and starts inactive; the
 * view activates it during a spin to catch taps.
 */
import {
  Badge,
  Button,
  Check,
  Countdown,
  HelpButton,
  Icon,
  Label,
  List,
  Node,
  plainOf,
  RichText,
  Row,
  Sprite,
  Window,
} from "../../../ui/kit"

/**
 * Must equal `SLOTS` in `ActivityRebateView`, which looks up `place0` to `place7` and derives the
 * arrow's angle from the same number.
 */
const SLOTS = 8
const RADIUS = 192

/**
 * The label is the root of the row, because `ReportRow` takes the `Label` from its own node and
 * not from a child.
 */
const report = <Label name="report" size="small" color="soft" width={560} height={26} />

export default (
  <Window title="Lucky cat" look="gold" height={1160} gap={8}>
    <Countdown width={400} />
    <List name="reports" width={560} height={56} pad={0} gap={4} row={report} />
    <Node name="wheel" width={600} height={600}>
      <Sprite size={600} picture="kit/wheel-600/coral/8" />
      {Array.from({ length: SLOTS }, (_, i) => {
        // Starts at the top and goes clockwise: place 0 has the angle π/2 and lies at (0, 192),
        // place 2 has the angle 0 and lies at (192, 0). The view's negative stop angles rely on
        // this direction.
        const angle = Math.PI / 2 - (i * 2 * Math.PI) / SLOTS
        return (
          <Node name={`place${i}`} width={120} height={120} x={Math.cos(angle) * RADIUS} y={Math.sin(angle) * RADIUS}>
            <Sprite name="imgIcon" size={84} top={0} />
            <Sprite name="imgPer" width={96} height={32} bottom={2} />
          </Node>
        )
      })}
      <Node name="arrow" width={240} height={240}>
        <Icon glyph="up" size={72} color="gold" y={104} />
      </Node>
      <Sprite name="btnTurn" size={176} picture="kit/token-176/gold" press={7}>
        <Icon glyph="cat" size={92} color="white" y={16} />
        <Label text="Turn" size="name" on="gold" width={150} y={-48} />
        <Badge right={8} top={8} active={false} />
      </Sprite>
    </Node>
    <Label name="txtTurns" size="name" color="warm" width={616} />
    <Row name="cost" live gap={8} width={616} height={32}>
      <Label text="At stake in the next turn:" width={450} hug />
      <Label name="txtCost" bold color="warm" width={140} hug />
    </Row>
    <Sprite name="next" width={632} height={68} picture={plainOf("ink", 18)} opacity={0.85}>
      <RichText name="txtNext" color="white" lines={2} width={600} align="center" />
    </Sprite>
    <Check text="Without the spin" width={232} />
    <Row gap={24}>
      <Button name="btnRates" text="Chances" look="sky" width={240} />
      <Button name="btnShop" text="To the shop" look="gold" width={240} />
    </Row>
    <HelpButton left={4} top={-80} />
    <Node name="skip" width={720} height={1280} top={-65} press={0} active={false} />
  </Window>
)
