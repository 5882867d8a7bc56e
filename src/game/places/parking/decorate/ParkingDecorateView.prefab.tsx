/*
 * Lays out the panel for decorating, with five positions in a row and a list of decorations in
 * three columns below. Both kinds of cell have hidden markers that can be turned on by name.
 */
import { Badge, Chosen, Label, List, Node, Row, Sprite } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"

/**
 * The order decides the position: the glyph at index 0 belongs to `position1`, and the one at
 * index 4 to `position5`.
 */
const glyphs = ["barn", "high-grass", "wooden-fence", "street-light", "flower-pot"]

/**
 * Three cells and two gaps take 3 × 200 + 2 × 8 = 616 of the list's 632. The padlock and the tick
 * sit at the same height on opposite sides, so they don't cover each other.
 */
const cell = (
  <Node name="itemDec" width={200} height={168} press>
    <Chosen name="selected" size={152} top={-4} />
    <Sprite name="imgFrame" size={136} top={4} picture="kit/slot-136/q2" />
    <Sprite name="imgIcon" size={84} top={24} />
    <Sprite name="lock" size={40} right={30} top={104} picture="kit/token-40/disabled/padlock" active={false} />
    <Sprite name="used" size={40} left={30} top={104} picture="kit/token-40/go/tick" active={false} />
    <Badge name="dot" right={28} top={2} active={false} />
    <Label name="txtName" size="small" bold width={200} bottom={-8} />
  </Node>
)

/** The index of the position that players can't choose yet. */
const LOCKED = 4

/**
 * The names count from 1 while the index counts from 0, so `LOCKED` is `position5`. It changes
 * only the picture of that position, which keeps its `press` like the others. Five positions and
 * four gaps take 5 × 118 + 4 × 8 = 622 of the row's 632.
 */
export default (
  <Panel title="Decorate" height={466}>
    <Row name="positions" width={632} height={116} gap={8}>
      {glyphs.map((glyph, i) => (
        <Node name={`position${i + 1}`} width={118} height={112} press={4}>
          <Sprite name="selected" size={92} top={-4} picture="kit/hoop-92/coral" active={false} />
          <Sprite size={76} top={4} picture={`kit/token-76/${i === LOCKED ? "disabled" : "sky"}/${glyph}`} />
          <Badge name="dot" right={16} top={0} active={false} />
          <Label name="txtName" size="small" bold width={116} bottom={0} />
        </Node>
      ))}
    </Row>
    <List name="scroll" row={cell} columns={3} gap={8} width={632} height={196} />
  </Panel>
)
