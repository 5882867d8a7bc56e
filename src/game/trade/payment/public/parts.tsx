import {
  Button,
  Column,
  type Element,
  GoodsSlot,
  Label,
  List,
  Node,
  plainOf,
  RewardRow,
  RichText,
  Row,
  Sheet,
  Sprite,
  sheetOf,
} from "../../../../ui/kit"

const CELLS = 5
const CELL = 72
const GAP = 8

interface PackSheetProps {
  width?: number
  /** The size of the slots. */
  cell?: number
  /** A text beside the contents of the featured bundle. */
  tip?: string
}

/** A bundle, as wide as the list. Filled by `PackRow`. */
export function PackSheet({ width = 616, cell = CELL, tip }: PackSheetProps): Element {
  return (
    <Sheet name="pack" width={width} height={76 + cell} pad={0}>
      <Label name="txtName" bold align="left" left={20} width={width - 260} top={10} height={32} />
      <Sprite name="picture" size={CELL} left={16} top={54} active={false} />
      <PackSlots count={Math.floor((CELLS * (CELL + GAP)) / (cell + GAP))} size={cell} left={16} top={54} />
      {tip && <Label name="txtTip" text={tip} color="warm" align="left" lines={2} left={104} top={60} width={272} />}
      <Row name="tags" live width={256} height={32} gap={8} justify="end" right={16} top={6}>
        {tags}
      </Row>
      <RichText name="txtNote" size="small" color="soft" width={148} right={32} top={42} shrinks />
      <Label name="txtOpens" size="name" color="warm" width={172} right={20} top={80} />
      <BuyButton right={20} top={32 + cell / 2} />
    </Sheet>
  )
}

const CARD = { width: 304, height: 252 }

/** A bundle, half as wide as the list, or as wide if it stands alone in its line. Filled by `PackRow`. */
function PackCard({ name }: { name: string }): Element {
  return (
    <Node name={name} live {...CARD} components={[{ type: "Sprite", picture: sheetOf("white", 24) }]}>
      <Label name="txtName" fontSize={18} bold align="left" lines={2} left={16} right={100} top={8} height={52} />
      <Sprite name="picture" size={CELL} left={14} top={62} active={false} />
      <PackSlots count={3} width={CARD.width - 28} justify="center" top={62} />
      <Column name="tags" live width={80} height={104} gap={4} right={12} top={12}>
        {tags}
      </Column>
      <RichText name="txtNote" size="small" color="soft" width={CARD.width - 24} top={134} shrinks />
      <Label name="txtOpens" size="name" color="warm" width={CARD.width - 24} top={172} />
      <BuyButton top={162} />
    </Node>
  )
}

function BuyButton(): Element {
  return (
    <Button name="btnBuy" small look="gold" price badge width={172}>
      <Sprite name="imgAd" size={40} left={-6} top={-12} picture="kit/token-40/blue/play-button" active={false} />
    </Button>
  )
}

interface PackSlotsProps {
  count?: number
  size?: number
  width?: number
  justify?: "start" | "center"
  /** If there are too many slots, they shrink instead of scrolling. */
  shrinks?: boolean
}

/** The contents of a bundle. Filled by `PackCells`. */
export function PackSlots({ count = CELLS, size = CELL, width, justify = "start", shrinks }: PackSlotsProps): Element {
  return (
    <RewardRow count={count} size={size} width={width} gap={GAP} justify={justify} shrinks={shrinks}>
      <GoodsSlot size={size}>
        <Sprite name="empty" size={size} picture={`kit/slot-${size}/q1`} active={false}>
          <Sprite size={36} y={3} picture="kit/glyph-36/dark/plus" />
        </Sprite>
        <Sprite name="choice" size={34} right={-6} top={-8} picture="kit/token-34/violet/cycle" active={false} />
      </GoodsSlot>
    </RewardRow>
  )
}

/** The value of an offer, or another reason to buy it, over the corner of its picture. */
export function Sticker({ name, text, width = 148, turn = -8 }: StickerProps): Element {
  return (
    <Sprite name={name} width={width} height={60} picture={sheetOf("danger", 24)} angle={turn}>
      <Label name="txtSlip" text={text} size="title" on="danger" width={width - 24} y={4} />
    </Sprite>
  )
}
interface StickerProps {
  name: string
  text?: string
  width?: number
  /** The angle in degrees, counterclockwise. */
  turn?: number
}

interface SlipProps {
  name: string
  text?: string
  look?: "coral" | "violet"
}

function Slip({ name, text, look = "coral" }: SlipProps): Element {
  return (
    <Sprite name={name} width={80} height={32} picture={plainOf(look, 12)} active={false}>
      <Label name="txtSlip" text={text} size="small" on={look} width={74} />
    </Sprite>
  )
}

/** The discount, and other reasons to buy a bundle. */
const tags = [
  <Slip name="hot" text="Hot" look="violet" />,
  <Slip name="new" text="New" look="violet" />,
  <Slip name="slip" />,
]

interface PackListProps {
  width?: number
  height?: number
  /** The size of the slots of bundles that take a whole line. */
  cell?: number
  /** Whether two bundles stand side by side. */
  paired?: boolean
  /** A text beside the contents of the featured bundle. */
  tip?: string
}

/** Groups of bundles, each with a title and a countdown. Filled by `Packs`. */
export function PackList({ width = 632, height, cell = CELL, paired, tip }: PackListProps): Element {
  const line = (
    <Node name="line" width={width - 16} height={paired ? CARD.height + 8 : 84 + cell}>
      <Node name="head" width={width - 16} height={48}>
        <Label name="txtTitle" size="name" align="left" left={12} width={300} />
        <Label name="txtTime" bold color="warm" align="right" right={12} width={280} />
      </Node>
      {paired ? (
        [<PackCard name="pack" left={0} />, <PackCard name="pack1" right={0} />]
      ) : (
        <PackSheet width={width - 16} cell={cell} tip={tip} />
      )}
    </Node>
  )
  return <List name="scroll" width={width} height={height} row={line} gap={4} />
}
