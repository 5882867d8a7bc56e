/*
 * Lays out the mine page as a static tree of nodes; `MineView` and `MineBlock` look them up by
 * name, so a renamed node breaks the lookup there. The field is taller than its masked window,
 * which lets rows slide through it while the mine scrolls. Lips, blocks, the miner and the reward
 * labels are all children of `blocks`, so they share its coordinates and move with it.
 */
import {
  BonusSign,
  Chosen,
  CloseButton,
  HelpButton,
  Icon,
  Label,
  Landscape,
  Node,
  Page,
  Plain,
  ResourceStrip,
  Row,
  Sheet,
  Sprite,
} from "../../../ui/kit"
import { AutoButton } from "../../shared/blocks"
import { mine_colomn_count, mine_row_count } from "./MysteryDefine"
import { CELL, HIGH, MORE_SKY, ROWS_ABOVE, SEEN_ABOVE, SHOWN_HIGH, WIDE } from "./mineLayout"

/**
 * Returns the centre of a cell relative to the centre of `blocks`, with y pointing up. Row 0,
 * column 0 lies at x = 56 - 336 = -280 and y = 392 - 56 = 336. Row -1 lies at y = 448, above the
 * node's upper edge at 392.
 */
const placeOf = (row: number, column: number) => ({
  x: (column + 0.5) * CELL - WIDE / 2,
  y: HIGH / 2 - (row + 0.5) * CELL,
})

/** A block. `right`, `down` and `corner` fill the gaps to neighbours that take as many hits. */
const Block = ({ row, column }: { row: number; column: number }) => (
  <Node
    name={`block${row}_${column}`}
    width={CELL}
    height={CELL}
    {...placeOf(row, column)}
    components={[...(row < -SEEN_ABOVE ? [] : [{ type: "Button", sink: 0 } as const]), { type: "Clip", clip: "shake" }]}
  >
    <Sprite name="right" width={48} height={CELL - 4} x={CELL / 2} />
    <Sprite name="down" width={CELL - 4} height={48} y={-CELL / 2} />
    <Sprite name="corner" size={12} x={CELL / 2} y={-CELL / 2} />
    <Sprite name="body" size={CELL - 4} />
    <Sprite name="mark" size={CELL - 8} />
    <Sprite name="vein" size={CELL - 14} active={false} />
    <Sprite name="cracks" size={CELL - 8} picture="ui/atlas/mine/cracks" active={false} />
    <Sprite name="loot" size={56} active={false} />
  </Node>
)

/** The visible lower edge of a block. */
const Lip = ({ row, column }: { row: number; column: number }) => (
  <Node name={`lip${row}_${column}`} width={CELL} height={CELL} {...placeOf(row, column)}>
    <Sprite name="own" width={CELL - 4} height={52} y={-CELL / 2 + 20} />
    <Sprite name="right" width={48} height={52} x={CELL / 2} y={-CELL / 2 + 20} />
  </Node>
)

/**
 * `index` is the position in `tools`. The view uses it to load the icon, fill in the count and
 * switch `chosen` on or off.
 */
const Tool = ({ index, look }: { index: number; look: "go" | "sky" | "danger" }) => (
  <Node name={`tool${index}`} width={124} height={132} press={4}>
    <Chosen name="chosen" size={140} top={-4} />
    <Sprite size={100} y={10} picture={`kit/token-100/${look}`} />
    <Sprite name="imgIcon" size={60} y={14} />
    <Sheet name="count" width={92} height={36} bottom={4} look="paper" radius={14} pad={0}>
      <Label name="txtNum" size="small" bold width={80} />
    </Sheet>
  </Node>
)

/**
 * Rows -4 to 6, the same range as the loop in `MineView.onInit`, which needs a node for each of
 * them.
 */
const rows = Array.from({ length: ROWS_ABOVE + mine_row_count }, (_, row) => row - ROWS_ABOVE)
const columns = Array.from({ length: mine_colomn_count }, (_, column) => column)

/**
 * Window and frame stand on their lower edge (`anchorY` 0), so they grow only upwards when the
 * view makes them higher at 0 m, and the blocks keep their place. Lips come before blocks so that
 * the bodies cover their upper part: a lip reaches from -10 to -62 in its cell, a body ends at
 * -54, and 8 units stay visible. The number of `gain` nodes must match `MAX_GAINS` in the view.
 */
export default (
  <Page background="">
    {/* Lower than on other pages, so that the field covers the clouds. */}
    <Landscape name="imgBg" y={-40} picture="scenery/cave/page" solid />
    <Node name="mine" width={WIDE + 16} height={SHOWN_HIGH + 16} y={34}>
      <Sprite name="frame" width={WIDE + 80} height={SHOWN_HIGH + 16} anchorY={0} picture="kit/well-24/4A3730" />
      <Node name="window" width={WIDE} height={SHOWN_HIGH} anchorY={0} components={[{ type: "Mask" }]}>
        <Node name="blocks" width={WIDE} height={HIGH} bottom={0}>
          <Node name="sky" width={WIDE} height={CELL} y={HIGH / 2 + CELL / 2}>
            <Sprite width={WIDE} height={CELL + MORE_SKY} y={MORE_SKY / 2} picture="kit/plain-2/A9DDF2" />
            <Sprite width={WIDE} height={60} y={-CELL / 2 - 4} picture="ui/atlas/mine/grass" />
          </Node>
          {rows.flatMap(row => columns.map(column => <Lip row={row} column={column} />))}
          {rows.flatMap(row => columns.map(column => <Block row={row} column={column} />))}
          <Node name="miner" width={10} height={10} />
          {[0, 1, 2].map(i => (
            <Node name={`gain${i}`} width={140} height={44} active={false}>
              <Plain width={132} height={44} look="paper" radius={22} />
              <Sprite name="imgIcon" size={34} x={-38} />
              <Label name="txtNum" size="name" align="left" width={78} x={22} />
            </Node>
          ))}
        </Node>
      </Node>
    </Node>

    <Row top={14} left={16} right={104} gap={12} height={76}>
      <Sheet look="paper" width={168} height={46} row pad={[0, 12]} gap={8} radius={19}>
        <Icon glyph="stairs" size={34} color="8A6F4D" />
        <Label name="txtDepth" bold align="right" />
      </Sheet>
      <ResourceStrip width={392} />
    </Row>
    <CloseButton right={16} top={16} />

    <Plain name="recover" look="ink" width={270} height={44} radius={22} bottom={170} left={38} opacity={0.85}>
      <Label name="txtTime" size="small" color="white" width={250} />
    </Plain>
    <Row bottom={22} width={688} gap={8} height={140}>
      <Tool index={0} look="go" />
      <Tool index={1} look="sky" />
      <Tool index={2} look="danger" />
      <AutoButton look="gold" gear="coral" width={160} height={92} />
      <HelpButton />
    </Row>
    <BonusSign right={24} bottom={170} />
  </Page>
)
