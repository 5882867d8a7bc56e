import {
  Bar,
  Button,
  Column,
  type Element,
  GoodsSlot,
  Label,
  List,
  type Look,
  Node,
  Popup,
  plainOf,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Well,
} from "../../../ui/kit"
import { Owned } from "../blocks"

/** The default height of a level's row. */
const HEIGHT = 120
const CELL = 84
/** Leaves room for the rings around claimable rewards. */
const GAP = 12
const LINE = 64
/** The default position of a level's mark, as a share of the row's height. */
const POINT = 0.7

interface LadderProps {
  /** Number of reward slots of each track, the free one first. */
  tracks?: readonly number[]
  width?: number
  height?: number
  /** Height of a level's row. */
  rowHeight?: number
  /** Position of a level's mark, as a share of the row's height. */
  point?: number
}

/** Returns the tracks' widths. The tracks share spare room equally. */
function trackWidths(tracks: readonly number[], room: number): number[] {
  const cells = tracks.reduce((sum, count) => sum + count, 0)
  const spare = room - cells * (CELL + GAP) - (tracks.length - 1) * 12
  return tracks.map(count => count * (CELL + GAP) + Math.floor(spare / tracks.length / 2) * 2)
}

/** A list of rewards by level, with a column for each track and a line for the progress. `Ladder` fills it. */
export function LadderList({
  tracks = [1, 2, 2],
  width = 632,
  height,
  rowHeight = HEIGHT,
  point = POINT,
}: LadderProps): Element {
  const room = width - 16 - LINE - 8
  const widths = trackWidths(tracks, room)
  const rung = (
    <Node name="rung" width={width - 16} height={rowHeight}>
      <Sprite
        name="line"
        width={20}
        height={rowHeight + 12}
        left={(LINE - 20) / 2}
        picture={plainOf("edge", 4)}
        components={[{ type: "ProgressBar", vertical: true, reverse: true }]}
      >
        <Sprite name="bar" width={20} height={rowHeight} picture={plainOf("gold", 4)} anchorY={0.5} />
      </Sprite>
      <Sprite name="mark" size={56} left={(LINE - 56) / 2} top={rowHeight * point - 28} picture="kit/token-56/gold">
        <Label name="txtMark" size="small" bold on="gold" width={50} y={3} />
      </Sprite>
      <Row name="tracks" height={rowHeight} left={LINE + 8} width={room} gap={12} justify="between">
        {tracks.map((cells, i) => (
          <Track name={`track${i}`} cells={cells} width={widths[i]!} height={rowHeight} isPaid={i > 0} />
        ))}
      </Row>
    </Node>
  )
  return <List name="scroll" width={width} height={height} row={rung} gap={0} />
}

/**
 * The tracks' names above their columns, with buy buttons, or ticks for open tracks. `showHeads` fills it. With `press`,
 * the names of paid tracks can be tapped as well.
 */
export function TrackHeads({
  tracks = [1, 2, 2],
  width = 632,
  press,
}: {
  tracks?: readonly number[]
  width?: number
  press?: boolean
}): Element {
  const room = width - 16 - LINE - 8
  return (
    <Row name="heads" x={(LINE + 8) / 2} width={room} height={92} gap={12} justify="between">
      {trackWidths(tracks, room).map((track, i) => (
        <Node name="head" width={track} height={92}>
          <Label
            name="txtName"
            size="small"
            bold
            top={0}
            width={track + 8}
            height={28}
            press={press && i ? 0 : undefined}
          />
          <Button name="btnBuy" small look="gold" width={Math.min(track, 172)} height={56} bottom={4} />
          <Sprite name="open" size={44} bottom={10} picture="kit/token-44/go/tick" active={false} />
          <Sprite
            name="slip"
            width={72}
            height={32}
            x={Math.min(track, 172) / 2 + 8}
            top={22}
            picture="kit/sheet-12/coral"
            active={false}
          >
            <Label name="txtSlip" size="small" on="coral" width={68} y={3} />
          </Sprite>
        </Node>
      ))}
    </Row>
  )
}

/** The rewards after the last level. `PassBox` fills it. */
export function BoxSheet({ width = 632, height = 100 }: { width?: number; height?: number }): Element {
  const size = Math.min(height - 24, 112)
  return (
    <Sheet name="box" width={width} height={height} row pad={[8, 16]} gap={12}>
      <GoodsSlot name="item" size={size} />
      <Column gap={4}>
        <Label name="txtDesc" size="small" lines={height > 100 ? 4 : 2} align="left" />
        <Bar height={24} label="txtExp" />
      </Column>
      <Sprite name="btnOpen" size={size - 4} picture={`kit/token-${size - 4}/gold/open-chest`} press={5} />
    </Sheet>
  )
}

/** Asks whether to buy a track, and shows its rewards so far and in total. `TrackBuyView` fills it. */
export function TrackWindow({ look }: { look?: Look }): Element {
  return (
    <Popup close={false} width={620} title="" look={look} container="root" live pad={[16, 16, 24, 16]}>
      <Label name="txtDesc" width={560} height={29} />
      <Owned name="purse" />
      <Column name="now" width={572} gap={4}>
        <Label text="To collect at once" size="small" bold />
        <Well height={128}>
          <List name="scrollNow" row={<GoodsSlot size={84} />} horizontal />
        </Well>
      </Column>
      <Column name="all" width={572} gap={4}>
        <Label name="txtAll" size="small" bold />
        <Well height={128}>
          <List name="scrollAll" row={<GoodsSlot size={84} />} horizontal />
        </Well>
      </Column>
      {/* The price was on the right: a quick second tap there hits "Cancel". */}
      <Row name="buttons" width={572} gap={24} justify="center">
        <Button name="btnEnsure" text="Pay" look="gold" />
        <Button name="btnCancel" text="Cancel" look="quiet" />
      </Row>
    </Popup>
  )
}

interface TrackProps {
  name: string
  cells: number
  width: number
  height: number
  isPaid: boolean
}

function Track({ name, cells, width, height, isPaid }: TrackProps): Element {
  return (
    <Node name={name} width={width} height={height}>
      <Sprite width={width} height={height - 8} picture={plainOf(isPaid ? "gold" : "white", 16)} opacity={0.5} />
      <RewardRow name="cells" count={cells} size={CELL} gap={GAP} width={width - 8} height={height - 16} shrinks>
        <GoodsSlot size={CELL}>
          <Sprite name="canGet" size={CELL + 8} picture="kit/ring-18/go" active={false} />
          <Node name="got" width={CELL} height={CELL} active={false}>
            <Sprite size={CELL} picture={plainOf("inset", 16)} opacity={0.6} />
            <Sprite size={44} y={14} picture="kit/token-44/go/tick" />
          </Node>
        </GoodsSlot>
      </RewardRow>
      {isPaid && (
        <Node name="lock" width={width} height={height - 8} press={0}>
          <Sprite width={width} height={height - 8} picture={plainOf("inset", 16)} opacity={0.5} />
          {/* On the corner, because the goods fill the column. */}
          <Sprite size={30} right={-6} top={0} picture="kit/token-30/night/padlock" />
        </Node>
      )}
    </Node>
  )
}
