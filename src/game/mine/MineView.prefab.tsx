/*
 * Lays out the mine's page: a top row with the depth and the resources, the grid of blocks, the
 * tools with the automatic button, and the buff badge. The grid's size follows from the row and
 * column counts shared with the view. The names given here form the paths by which the view finds
 * its nodes, so renaming one means changing the view as well. Parts that depend on the state start
 * inactive or without a picture, and the view fills them in.
 */
import { Button, Icon, Label, Node, Page, Plain, ResourceStrip, Row, Sheet, Sprite } from "../../ui/kit"
import { mine_colomn_count, mine_row_count } from "./MysteryDefine"

/**
 * The side of a cell. A body is 4 smaller, so a gap of 4 stays between neighbours; a bridge 48
 * across, centred on the cell's edge, covers it and reaches 22 into both bodies.
 */
const CELL = 112
/**
 * Blocks are placed around the centre of the grid: column 0 at x = 56 - WIDE / 2, row 0 at y =
 * HIGH / 2 - 56. As y grows upwards, later rows lie lower.
 */
const [WIDE, HIGH] = [CELL * mine_colomn_count, CELL * mine_row_count]

/** A block with bridges to like ones, cracks once it was hit, and what lies in it. */
const Block = ({ row, column }: { row: number; column: number }) => (
  <Node
    name={`block${row}_${column}`}
    width={CELL}
    height={CELL}
    x={(column + 0.5) * CELL - WIDE / 2}
    y={HIGH / 2 - (row + 0.5) * CELL}
    components={[
      { type: "Button", sink: 0 },
      { type: "Clip", clip: "shake" },
    ]}
  >
    <Sprite name="right" width={48} height={CELL - 4} x={CELL / 2} />
    <Sprite name="down" width={CELL - 4} height={48} y={-CELL / 2} />
    <Sprite name="corner" size={12} x={CELL / 2} y={-CELL / 2} />
    <Sprite name="body" size={CELL - 4} />
    <Sprite name="cracks" size={72} picture="kit/glyph-72/dark/cracked-glass" opacity={0.45} active={false} />
    <Sprite name="loot" size={58} active={false} />
  </Node>
)

/**
 * The index must match the tool's position in the shared `tools` list, because the view builds the
 * name from it. The view switches `chosen` on for one tool and writes the stock into `txtNum`.
 */
const Tool = ({ index, look }: { index: number; look: "go" | "sky" | "danger" }) => (
  <Node name={`tool${index}`} width={124} height={132} components={[{ type: "Button", sink: 4 }]}>
    <Sprite name="chosen" size={124} top={0} picture="kit/ring-24/gold" active={false} />
    <Sprite size={100} y={10} picture={`kit/token-100/${look}`} />
    <Sprite name="imgIcon" size={60} y={14} />
    <Sprite name="count" width={92} height={36} bottom={0} picture="kit/sheet-14/paper">
      <Label name="txtNum" size={21} bold width={80} y={3} />
    </Sprite>
  </Node>
)

/**
 * Index lists from 0, so the block names run from `block0_0`, just as the view counts them.
 */
const rows = Array.from({ length: mine_row_count }, (_, row) => row)
const columns = Array.from({ length: mine_colomn_count }, (_, column) => column)

export default (
  <Page background="scenery/cave/page">
    <Row top={14} left={16} right={16} gap={12} height={76}>
      <Button name="btnClose" icon="left" look="quiet" square />
      <Sheet look="paper" width={196} height={68} row pad={[4, 16]} radius={24}>
        <Icon glyph="well" size={36} color="warm" />
        <Label name="txtDepth" size={27} bold align="left" />
      </Sheet>
      <ResourceStrip width={364} />
    </Row>

    <Node name="mine" width={WIDE + 16} height={HIGH + 16} y={26}>
      <Sprite width={WIDE + 16} height={HIGH + 16} picture="kit/well-24/4A3730" />
      <Node name="blocks" width={WIDE} height={HIGH}>
        {rows.flatMap(row => columns.map(column => <Block row={row} column={column} />))}
      </Node>
    </Node>

    <Plain name="recover" look="ink" width={300} height={44} radius={22} bottom={176} left={24} opacity={0.85}>
      <Label name="txtTime" size={20} color="white" width={280} />
    </Plain>
    <Row bottom={22} left={16} right={16} gap={10} height={140}>
      <Tool index={0} look="go" />
      <Tool index={1} look="sky" />
      <Tool index={2} look="danger" />
      <Button name="btnAuto" text="Auto" look="gold" width={160} height={92} />
      <Button name="btnHelp" icon="help" look="quiet" square />
    </Row>
    <Sprite name="buff" size={56} right={24} bottom={170} components={[{ type: "Button", sink: 3 }]} active={false}>
      <Sprite name="imgIcon" size={56} />
      <Label name="num" size={18} on="ink" width={80} y={-22} />
      <Node name="nodeTime" width={90} height={24} y={38}>
        <Label name="txtTime" size={18} on="ink" width={90} />
      </Node>
    </Sprite>
  </Page>
)
