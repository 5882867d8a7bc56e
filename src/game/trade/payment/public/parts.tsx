import {
  Button,
  type Element,
  GoodsSlot,
  Label,
  List,
  Node,
  plainOf,
  RewardRow,
  Sheet,
  Sprite,
} from "../../../../ui/kit"

const CELLS = 5
const CELL = 72

/** A bundle for money or for nothing, as `PackRow` fills it. */
export function PackSheet({ width = 616 }: { width?: number }): Element {
  return (
    <Sheet name="pack" width={width} height={148} pad={0}>
      <Label name="txtName" bold align="left" left={20} width={width - 260} top={10} height={32} />
      <PackSlots left={16} top={54} />
      <Slip name="slip" right={16} />
      <Slip name="hot" text="Hot" look="violet" right={104} />
      <Slip name="new" text="New" look="violet" right={104} />
      <Label name="txtNote" size="small" color="soft" width={148} right={32} top={48} height={24} />
      <Label name="txtOpens" size="name" color="warm" width={172} right={20} top={84} />
      <Button name="btnBuy" small look="gold" price badge width={172} right={20} top={72}>
        <Sprite name="imgAd" size={40} left={-6} top={-12} picture="kit/token-40/blue/play-button" active={false} />
      </Button>
    </Sheet>
  )
}

interface PackSlotsProps {
  count?: number
  size?: number
  /** Too many shrink; usually they scroll. */
  shrinks?: boolean
}

/** What a bundle holds, as `PackCells` fills it. */
export function PackSlots({ count = CELLS, size = CELL, shrinks }: PackSlotsProps): Element {
  return (
    <RewardRow count={count} size={size} gap={4} justify="start" shrinks={shrinks}>
      <GoodsSlot size={size}>
        <Sprite name="empty" size={size} picture={`kit/slot-${size}/q1`} active={false}>
          <Sprite size={36} y={3} picture="kit/glyph-36/dark/plus" />
        </Sprite>
        <Sprite name="choice" size={34} right={-6} top={-8} picture="kit/token-34/violet/cycle" active={false} />
      </GoodsSlot>
    </RewardRow>
  )
}

interface SlipProps {
  name: string
  text?: string
  look?: "coral" | "violet"
  right: number
}

function Slip({ name, text, look = "coral", right }: SlipProps): Element {
  return (
    <Sprite name={name} width={80} height={32} right={right} top={12} picture={plainOf(look, 12)} active={false}>
      <Label name="txtSlip" text={text} size="small" on={look} width={74} />
    </Sprite>
  )
}

/** Bundles one below the other, with a title and a clock over each group: `Packs` fills it. */
export function PackList({ width = 632, height }: { width?: number; height?: number }): Element {
  const line = (
    <Node name="line" width={width - 16} height={156}>
      <Node name="head" width={width - 16} height={48}>
        <Label name="txtTitle" size="name" align="left" left={12} width={300} />
        <Label name="txtTime" bold color="warm" align="right" right={12} width={280} />
      </Node>
      <PackSheet width={width - 16} />
    </Node>
  )
  return <List name="scroll" width={width} height={height} row={line} gap={4} />
}
