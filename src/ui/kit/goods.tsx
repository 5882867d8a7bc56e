import type { PrefabComponent } from "../../engine/Prefab"
import { type Box, childrenOf, type Size, sizeOf, wrap } from "./build"
import { Button, Icon } from "./controls"
import type { Children, Element } from "./jsx-runtime"
import { Column, type Gap, Node, type Pad, placeFreely, Row } from "./layout"
import { List } from "./lists"
import { Sprite } from "./nodes"
import { type Look, plainOf, sheetOf, tokenOf } from "./paper"
import { Plain, Sheet } from "./surfaces"
import { Label } from "./text"

interface SlotProps {
  size?: number
  /** Adds the goods' name below the slot, `txtName`. */
  named?: boolean
  /** Adds a level below the icon, `txtLevel`. */
  level?: boolean
  /** Quality, icon and number that are shown until code sets them. */
  quality?: number
  glyph?: string
  count?: string
  /** The slot isn't a button, so that taps reach the row or cell behind it. */
  still?: boolean
  children?: Children
}

/** A slot for goods: `imgFrame`, `imgIcon` and `num`. */
export function GoodsSlot({ size = 96, named, level, quality = 1, glyph, count, still, children }: SlotProps): Box {
  const letters = Math.max(18, Math.round(size * 0.21))
  const height = named ? size + 32 : size
  const box = { width: size, height }
  // In small slots the number takes more space. The icon is smaller and higher there, and the number lower.
  const isSmall = size < 80 && !level
  const icon = Math.round(size * (level ? 0.54 : isSmall ? 0.58 : 0.62))
  // Large slots have rounder corners.
  const edge = Math.max(7, Math.round(size * 0.1) - 3)
  const parts = [
    <Sprite name="imgFrame" size={size} top={0} picture={`kit/slot-${size}/q${quality}`} />,
    <Sprite
      name="imgIcon"
      size={icon}
      top={Math.round((size - 7 - icon) / 2 - (level ? size * 0.08 : isSmall ? 3 : 0))}
      picture={glyph ? `kit/glyph-${icon}/dark/${glyph}` : undefined}
    />,
    <Label
      name="num"
      text={count}
      fontSize={letters}
      width={size - 2 * edge}
      on="ink"
      align="right"
      top={size - letters - (isSmall ? 5 : 8) - edge}
    />,
    ...(level
      ? [<Label name="txtLevel" fontSize={letters} width={size - 10} on="ink" top={size - letters - 15} />]
      : []),
    ...(named ? [<Label name="txtName" size="small" width={size + 40} bottom={0} />] : []),
    ...childrenOf(children),
  ]
  const node = wrap({ ...box, nodes: placeFreely(parts, box) }, "itemGrid")
  if (!still) node.components = [{ type: "Button", sink: 3 }]
  return { ...box, nodes: [node] }
}

interface RewardRowProps {
  /** The number of slots that fit in full size. */
  count: number
  size?: number
  gap?: Gap
  width?: number
  /** The height of a slot by default. A higher row has room for several lines of small slots. */
  height?: number
  justify?: "start" | "center" | "end"
  /** If there are too many slots, they shrink instead of scrolling. */
  shrinks?: boolean
  /** The template of a slot; a plain `GoodsSlot` by default. */
  children?: Element
}

/** A row with any number of rewards: `item0` and so on. Filled by `ItemSlots`. */
export function RewardRow({
  count,
  size = 88,
  gap = 16,
  width = count * (size + gap) - gap,
  height = size,
  justify = "center",
  shrinks,
  children = <GoodsSlot size={size} />,
}: RewardRowProps): Element {
  const row: PrefabComponent = { type: "CellRow", gap, justify, shrinks }
  return (
    <Node name="rewards" width={width} height={height} components={[row]}>
      <Row gap={gap} justify={justify} width={width} height={height}>
        {Array.from({ length: count }, (_, i) => ({ ...children, props: { ...children.props, name: `item${i}` } }))}
      </Row>
    </Node>
  )
}

interface GoodsListProps extends Size {
  size: number
  gap?: Gap
  pad?: Pad
  /** Added to each slot. */
  children?: Children
}

/** A horizontal scrolling list of goods. */
export function GoodsList({ size, gap = 16, children, ...own }: GoodsListProps): Element {
  const slot = (
    <GoodsSlot name="itemGrid" size={size}>
      {children}
    </GoodsSlot>
  )
  return <List row={slot} horizontal gap={gap} {...own} />
}

/**
 * A progress bar with rewards at equal distances, the last one at its end: `pointBar`, and `box1` and so on with
 * `itemGrid` and `txtPoint`.
 */
export function Milestones({ count = 5, size = 84 }: { count?: number; size?: number }): Element {
  const width = size + 8
  // Half of the first box's distance is before its middle, and half of the last box is behind the bar's end.
  const half = <Node width={width / 2} height={24} />
  return (
    <Column gap={4}>
      <Row gap={0} height={size + 36} justify="between">
        {half}
        {Array.from({ length: count }, (_, i) => (
          <Node name={`box${i + 1}`} width={width} height={size + 36}>
            <GoodsSlot name="itemGrid" size={size} top={0}>
              <Sprite name="mask" size={size} picture={plainOf("ink", 18)} opacity={0.5} active={false} />
              {/* Above the number. */}
              <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />
            </GoodsSlot>
            <Label name="txtPoint" bold color="warm" bottom={0} />
          </Node>
        ))}
      </Row>
      <Row gap={0}>
        <Bar name="pointBar" height={24} />
        {half}
      </Row>
    </Column>
  )
}

/** The currencies at the top of a view: `resRoot/resItem/{imgIcon,txtNum,imgAdd}`. */
export function ResourceStrip({ width = 520 }: { width?: number }): Element {
  const item = (
    <Node name="resItem" width={168} height={64} press>
      <Sprite name="bg" width={168} height={46} picture={sheetOf("paper", 19)} />
      <Icon glyph="two-coins" size={34} color="gold" left={10} y={3} />
      <Label name="txtNum" bold align="right" width={86} right={34} y={3} />
      <Sprite name="imgAdd" size={24} right={8} y={3} picture="kit/glyph-24/go/plus" />
    </Node>
  )
  const strip: PrefabComponent = { type: "Layout", kind: "horizontal", spacingX: 12, justify: "end" }
  return (
    <Node name="resRoot" width={width} height={64} components={[strip]}>
      {item}
    </Node>
  )
}

/** The icon of an active bonus: `buff/{imgIcon,num,nodeTime}`. Filled by `GainBuff`. */
export function BonusSign({ size = 56 }: { size?: number }): Element {
  return (
    <Sprite name="buff" size={size} picture={tokenOf("teal", size)} press active={false}>
      <Sprite name="imgIcon" size={size - 20} y={2} />
      <Label name="num" fontSize={18} on="ink" width={90} y={4 - size / 2} />
      <Node name="nodeTime" width={90} height={24} y={-12 - size / 2}>
        <Label name="txtTime" fontSize={18} on="ink" width={90} />
      </Node>
    </Sprite>
  )
}

interface BarProps {
  width?: number
  height?: number
  look?: Look
  /** Adds a label with this name. */
  label?: string
  text?: string
  /** The initial progress, 0 to 1. */
  progress?: number
}

/** A progress bar. The node of the filled part is `bar`. */
export function Bar({ width, height = 26, look = "gold", label, text, progress }: BarProps): Box {
  const size = sizeOf({ width, height })
  const thick = height - 6
  const parts = [
    <Sprite name="bar" width={size.width - 6} height={thick} picture={`kit/bar-${thick}/${look}`} anchorX={0} />,
    ...(label || text ? [<Label name={label} text={text} fontSize={Math.max(18, height - 9)} on="ink" />] : []),
  ]
  const node = wrap({ ...size, nodes: placeFreely(parts, size) }, "ProgressBar")
  node.components = [
    { type: "Sprite", picture: plainOf("ink", Math.floor(height / 2)) },
    { type: "ProgressBar", progress, inset: 3 },
  ]
  return { ...size, nodes: [node] }
}

/**
 * A task with one reward: `itemGrid`, `txtDesc`, `ProgressBar/schedule`, `btnGet`, `btnGo`, `imgReceived`, `imgUndone`.
 * Tasks without steps need no `bar`. `lead` is the background of a row that opens a related screen.
 */
export function TaskRow({ height = 120, bar = true }: { height?: number; bar?: boolean }): Element {
  const middle = { left: 116, right: 164 }
  return (
    <Sheet name="itemTask" height={height}>
      <Plain
        name="lead"
        left={0}
        right={0}
        top={0}
        height={height - 8}
        radius={24}
        look="gold"
        opacity={0.35}
        active={false}
      />
      <GoodsSlot name="itemGrid" size={84} left={16} top={14} />
      <Label name="txtDesc" bold align="left" lines={2} lineHeight={25} {...middle} top={bar ? 12 : 30} />
      {bar && <Bar height={28} label="schedule" look="go" {...middle} top={72} />}
      <Button name="btnGet" text="Claim" small width={132} right={16} top={24} active={false} />
      <Button name="btnGo" text="Go" look="sky" small width={132} right={16} top={24} active={false} />
      <Sprite name="imgReceived" {...mark} picture="kit/token-64/go/tick" active={false} />
      <Sprite name="imgUndone" {...mark} picture="kit/token-64/disabled/hourglass" />
    </Sheet>
  )
}

const mark = { width: 64, height: 64, right: 48, top: 24 }

/** A task with several rewards: like `TaskRow`, with `rewards` instead of `itemGrid`. */
export function RichTaskRow({ height = 132, bar = true }: { height?: number; bar?: boolean }): Element {
  const size = height - 62
  const place = { right: 16, top: bar ? 48 : (height - 8) / 2 - 28 }
  const sign = { width: 56, height: 56, right: 54, top: place.top }
  return (
    <Sheet name="itemTask" height={height}>
      <Label name="txtDesc" bold align="left" left={20} right={164} top={8} height={30} />
      <RewardRow count={5} size={size} gap={8} width={432} justify="start" left={20} top={42} />
      {bar && <Bar height={28} width={132} label="schedule" look="go" right={16} top={12} />}
      <Button name="btnGet" text="Claim" small width={132} {...place} active={false} />
      <Button name="btnGo" text="Go" look="sky" small width={132} {...place} active={false} />
      <Sprite name="imgReceived" {...sign} picture="kit/token-56/go/tick" active={false} />
      <Sprite name="imgUndone" {...sign} picture="kit/token-56/disabled/hourglass" />
    </Sheet>
  )
}
