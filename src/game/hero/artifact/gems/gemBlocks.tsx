/*
 * Provides the shared building blocks for windows that show gems: a slot, a ring of six slots, the
 * paper with a gem's details and the row of buttons. They set only layout and initial state;
 * `showGem`, `showGemRing`, `GemCard` and `GemActions` find the nodes by name and fill them.
 * Renaming a node here therefore means changing its lookups too.
 */
import {
  Badge,
  Button,
  type Children,
  Chosen,
  type Element,
  Label,
  List,
  Node,
  ScrollText,
  Sheet,
  Sprite,
  Token,
} from "../../../../ui/kit"

interface GemSlotProps {
  /**
   * Also part of the name of the empty slot's picture, so a picture of this size must exist.
   */
  size?: number
  /** The picture of an empty slot. */
  empty?: string
  children?: Children
}

/** The picture of a gem. `showGem` fills it. */
export function GemSlot({ size = 96, empty = "quiet", children }: GemSlotProps): Element {
  // Rounded because it is part of picture names as well as a size: 96 gives 29, and 104 gives 31.
  const mark = Math.round(size * 0.3)
  // The tick, the padlock and the dot start hidden. `showGem` leaves them alone, so a caller that
  // needs them must switch them on.
  return (
    <Node width={size} height={size} press>
      <Chosen size={size + 8} radius={Math.round(size / 2)} />
      <Sprite name="imgEmpty" size={size} y={-3} picture={`kit/token-${size}/${empty}`} />
      <Sprite name="imgFrame" size={size} />
      <Sprite name="imgIcon" size={Math.round(size * 0.58)} />
      <Label name="txtLevel" size="small" on="ink" width={size} bottom={-6} />
      <Sprite name="imgUsed" size={mark} left={0} top={0} picture={`kit/token-${mark}/go/tick`} active={false} />
      <Sprite
        name="imgLock"
        size={mark}
        left={0}
        bottom={10}
        picture={`kit/glyph-${mark}/ink/padlock`}
        active={false}
      />
      <Badge name="imgDot" right={0} top={0} active={false} />
      {children}
    </Node>
  )
}

/** The six slots around the artifact. `showGemRing` fills them. */
export function GemRing({ size, look = "violet" }: { size: number; look?: "violet" | "white" }): Element {
  const slot = Math.round(size * 0.29)
  // Radius of the circle through the slots' centres. A ring of 440 has slots of 128 and a radius
  // of 154, so neighbouring centres are also 154 apart and 26 units stay free between slots.
  const reach = size * 0.35
  // Angles count from the top towards the left, so slots 1 to 3 run down the left side and 4 to 6
  // down the right. With a radius of 154, slot 1 at 30 degrees lies at x -77, y 133, and slot 2 at
  // 90 degrees at x -154, y 0.
  return (
    <Node width={size} height={size}>
      <Sprite size={size} picture={`kit/rays-${size}/${look}`} opacity={0.5} />
      <Sprite size={Math.round(size * 0.3)} picture={`kit/glyph-${Math.round(size * 0.3)}/${look}/winged-sword`} />
      {[30, 90, 150, 330, 270, 210].map((angle, i) => (
        <GemSlot
          name={`slot${i + 1}`}
          size={slot}
          empty="disabled/plus"
          x={Math.round(-reach * Math.sin((angle * Math.PI) / 180))}
          y={Math.round(reach * Math.cos((angle * Math.PI) / 180))}
        />
      ))}
    </Node>
  )
}

/** Height of an attribute's row. */
const ROW = 50
/** Number of attributes: the main one and four random ones. */
const MOST = 5

/** The details of a gem. `GemCard` fills them. `flat`: without a sheet, for bubbles. */
export function GemPaper({ width, flat }: { width: number; flat?: boolean }): Element {
  const Paper = flat ? Node : Sheet
  // The heights depend on each other: five rows of 50 from 136 end at 386, just above the bonus
  // text at 392, which ends at 522 of 536.
  return (
    <Paper width={width} height={536}>
      <GemSlot name="slot" size={104} left={14} top={14} />
      <Label name="txtTitle" bold align="left" lines={2} lineHeight={27} left={128} right={66} top={16} />
      <Label name="txtLevel" color="soft" align="left" left={128} width={110} top={82} />
      <Token name="btnLock" glyph="padlock-open" look="quiet" size={52} right={10} top={12} />
      <List
        name="attributes"
        row={
          <Node name="attribute" width={width - 28} height={ROW}>
            <Label name="txtName" align="left" left={4} width={width - 130} />
            <Label name="txtValue" bold align="right" right={4} width={92} />
          </Node>
        }
        gap={0}
        pad={0}
        width={width - 28}
        height={MOST * ROW}
        top={136}
      />
      <ScrollText text="txtSet" size={24} plain left={18} width={width - 36} top={392} height={130} />
    </Paper>
  )
}

/** The buttons of a gem. `GemActions` handles them. */
export function GemButtons({ width }: { width: number }): Element {
  // Buttons with the same x lie on top of each other. `GemActions.show` leaves one visible on
  // either side.
  return (
    <Node width={width} height={70}>
      <Button name="btnGen" text="Polish" look="violet" small width={170} x={-95} />
      <Button name="btnShare" text="Share" look="sky" small width={170} x={-95} />
      <Button name="btnWear" text="Set in" small width={170} x={95} />
      <Button name="btnReplace" text="Swap" small width={170} x={95} />
      <Button name="btnTake" text="Take out" look="quiet" small width={170} x={95} />
    </Node>
  )
}
