import {
  Button,
  Column,
  type Element,
  GoodsSlot,
  Label,
  List,
  Node,
  Plain,
  plainOf,
  Row,
  Sprite,
  sheetOf,
} from "../../../../ui/kit"
import { CARD_GAP } from "./shareLine"

const HEIGHT = 272
/** The height of a line of the notes. */
const NOTE = 24
const ROW = 616

/** The width of the mark on sold-out goods. */
const MARK = 132

/** The card of an offer. Its width changes with the number of cards in its line. Filled by `ShopCard`. */
function Card({ width, noteLines }: { width: number; noteLines: number }): Element {
  const height = HEIGHT + NOTE * (noteLines - 1)
  return (
    <Node
      name="card"
      live
      width={width}
      height={height}
      components={[{ type: "Sprite", picture: sheetOf("white", 24) }]}
    >
      <Column width={width} height={height - 8} y={4} pad={[8, 8, 12, 8]} gap={4}>
        <Label name="txtName" size="small" bold lines={2} height={48} width={width - 28} />
        <GoodsSlot name="item" size={96} />
        <Label
          name="txtNote"
          size="small"
          color="soft"
          lines={noteLines}
          lineHeight={NOTE}
          width={width - 24}
          height={NOTE * noteLines}
        />
        <Button name="btnBuy" small look="gold" price badge width={Math.min(width - 28, 220)} />
      </Column>
      <Sprite name="slip" width={84} height={34} right={0} top={60} picture={plainOf("coral", 12)} active={false}>
        <Label name="txtSlip" size="small" on="coral" width={76} />
      </Sprite>
      <Sprite name="out" width={MARK} height={36} top={90} picture={plainOf("ink", 12)} active={false}>
        <Label text="Sold out" size="small" on="ink" width={MARK - 12} />
      </Sprite>
    </Node>
  )
}

interface ShelfListProps {
  width?: number
  height?: number
  /** The number of offers side by side. */
  columns?: number
  /** The number of lines of the notes, which show the remaining count. */
  noteLines?: number
  /** Draws a line above each title except the first. */
  lines?: boolean
}

/** Groups of offers, each with a title. Filled by `Shelves` or `MallStore`. */
export function ShelfList({ width = 632, height, columns = 3, noteLines = 1, lines }: ShelfListProps): Element {
  const cardWidth = (ROW - CARD_GAP * (columns - 1)) / columns
  const shelfHeight = HEIGHT + NOTE * (noteLines - 1)
  const shelf = (
    <Node name="shelf" width={width - 16} height={shelfHeight}>
      {lines && <Plain name="line" width={ROW} height={4} radius={2} />}
      <Label name="txtTitle" size="name" width={width - 40} />
      <Node name="cards" width={ROW} height={shelfHeight}>
        <Row width={ROW} height={shelfHeight} justify="start" gap={CARD_GAP}>
          {Array.from({ length: columns }, () => (
            <Card width={cardWidth} noteLines={noteLines} />
          ))}
        </Row>
      </Node>
    </Node>
  )
  return <List name="scroll" width={width} height={height} row={shelf} />
}
