/*
 * Builds the shared parts of the fate screens: the card slot, the card list, the attribute lines
 * and the skill panel. The parts set sizes, places and node names; the code in showCard.ts finds
 * the children by these names and fills them, so a name must change on both sides. Marks such as
 * the padlock and the tick start inactive.
 */
import { Badge, type Children, Chosen, type Element, Label, List, Node, RichText, Sprite, Well } from "../../../ui/kit"
import { NEUTRAL } from "../../shared/colours"

/** A fate card or a slot for one. Filled by `showCard` or `showPlace`. */
export function FateSlot({ size = 96, children }: { size?: number; children?: Children }): Element {
  // Rounded because the size is also part of the picture name: at 104, mark is 33 and sign is 46,
  // which gives kit/token-33 and kit/glyph-46. A new slot size therefore asks for other pictures.
  const mark = Math.round(size * 0.32)
  const sign = Math.round(size * 0.44)
  return (
    <Node width={size} height={size} press>
      <Chosen size={size + 12} radius={22} />
      <Sprite name="imgFrame" size={size} />
      <Sprite name="imgIcon" size={Math.round(size * 0.62)} y={3} />
      <Sprite name="imgLock" size={sign} y={3} picture={`kit/glyph-${sign}/white/padlock`} active={false} />
      <Sprite name="imgEmpty" size={sign} y={3} picture={`kit/glyph-${sign}/white/plus`} active={false} />
      <Label name="txtLevel" size="small" on="ink" width={size} bottom={Math.round(size * 0.06)} />
      <Sprite name="imgShade" size={size} picture="kit/plain-22/ink" opacity={0.55} active={false} />
      <Sprite name="imgUsed" size={mark} left={0} top={0} picture={`kit/token-${mark}/go/tick`} active={false} />
      <Badge name="imgDot" right={0} top={0} active={false} />
      {children}
    </Node>
  )
}

interface CardWellProps {
  /** The names of the list and of its row. */
  list: string
  row: string
  /**
   * The list is 8 narrower. At 640 it has 632, exactly five cards of 104, four gaps of 16 and 24
   * at each side: 520 + 64 + 48.
   */
  width: number
  height: number
}

/** A list of cards in five columns, for a width of 640. */
export const CardWell = ({ list, row, width, height }: CardWellProps): Element => (
  <Well width={width} height={height} pad={0}>
    <List name={list} row={<FateSlot name={row} size={104} />} columns={5} gap={16} pad={[8, 24]} width={width - 8} />
  </Well>
)

/**
 * The height of one line; the default four make a list 200 high.
 */
const LINE = 50

/** The attributes and skills of a card. Filled by `CardLine`. */
export function CardLines({ width, count = 4 }: { width: number; count?: number }): Element {
  // txtOnly lies over txtNow, the arrow and txtNext, and CardLine fills either it or the others.
  // At width 600, txtNow ends at 438 and txtNext starts at 474.
  return (
    <List
      name="lines"
      row={
        <Node name="line" width={width} height={LINE}>
          <Label name="txtName" align="left" left={8} width={width * 0.28} />
          <Label name="txtNow" bold align="right" left={width * 0.31} width={width * 0.42} />
          <Sprite name="imgArrow" size={24} left={width * 0.74} picture="kit/glyph-24/go/right" />
          <Label name="txtNext" bold color="good" align="left" left={width * 0.79} width={width * 0.2} />
          <Label name="txtOnly" bold align="right" left={width * 0.29} width={width * 0.69} lines={2} lineHeight={24} />
        </Node>
      }
      gap={0}
      pad={0}
      width={width}
      height={LINE * count}
    />
  )
}

const SKILL_HEIGHT = 92

/** The skill of a fused card. Filled by `showFusedSkill`. With `bold`, the description is bold and brown. */
export function FusedSkill({ width, bold }: { width: number; bold?: boolean }): Element {
  // Without bold the object is empty, so the text keeps its default style.
  const style = bold ? { bold, color: NEUTRAL } : {}
  return (
    <Node width={width} height={SKILL_HEIGHT}>
      <Sprite width={width} height={SKILL_HEIGHT} picture="kit/plain-26/inset" />
      <Label name="txtName" size="name" align="left" left={20} width={width - 190} top={10} />
      <Label name="txtQuality" bold align="right" right={20} width={150} top={12} />
      <RichText name="txtDesc" align="left" lines={1} left={20} width={width - 40} top={46} {...style} />
    </Node>
  )
}
