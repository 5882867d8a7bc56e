import type { PrefabComponent } from "../../engine/Prefab"
import { anchor, type Box, PrefabError, type Size, sizeOf, wrap } from "./build"
import type { Children, Element } from "./jsx-runtime"
import { buildSingle, type Gap, Node, type Pad, padOf, placeFreely } from "./layout"
import { Sprite } from "./nodes"
import { type Look, plainOf, sheetOf, wellOf } from "./paper"
import { Label, RichText } from "./text"

interface ListProps extends Size {
  /** The template of a row. Give it `press` if rows can be tapped. */
  row: Element
  /** The distance between rows; 12 by default. */
  gap?: Gap
  pad?: Pad
  /** The number of cells per line. */
  columns?: number
  horizontal?: boolean
}

/** A scrolling list: `<name>/view/content/<row>`. */
export function List({ row, gap = 12, pad = 8, columns = 1, horizontal, ...own }: ListProps): Box {
  const size = sizeOf(own)
  const [top, right, bottom, left] = padOf(pad)
  const inner = { width: size.width - left - right, height: size.height - top - bottom }
  const template = buildSingle(row, {
    width: (inner.width - gap * (columns - 1)) / columns,
    height: inner.height,
  })
  const [width, height] = [template.width ?? 0, template.height ?? 0]
  const missing = columns * (width + gap) - gap - inner.width
  if (columns > 1 && !horizontal && missing > 0) throw new PrefabError(`${columns} columns need ${missing} more`)
  const layout: PrefabComponent = {
    type: "Layout",
    kind: columns > 1 ? "grid" : horizontal ? "horizontal" : "vertical",
    startAxis: horizontal ? "vertical" : undefined,
    paddingTop: top,
    paddingRight: right,
    paddingBottom: bottom,
    paddingLeft: left,
    spacingX: gap,
    spacingY: gap,
    resizeMode: "container",
  }
  const content = wrap({ ...size, nodes: [template] }, "content")
  content.components = [layout]
  if (horizontal) {
    content.width = left + width + right
    template.x = (left - right) / 2
    template.y = (bottom - top) / 2 || undefined
    anchor(content, 0, 0.5)
    content.x = -size.width / 2
  } else {
    content.height = top + height + bottom
    template.x = columns > 1 ? left + width / 2 - size.width / 2 : (left - right) / 2 || undefined
    template.y = (bottom - top) / 2 || undefined
    anchor(content, 0.5, 1)
    content.y = size.height / 2
  }
  const view = wrap({ ...size, nodes: [content] }, "view")
  view.components = [{ type: "Mask" }, { type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]
  const list = wrap({ ...size, nodes: [view] }, "scroll")
  list.components = [{ type: "ScrollView", horizontal: !!horizontal, vertical: !horizontal }]
  return { ...size, nodes: [list] }
}

interface TabProps {
  text?: string
  width?: number
  look?: Look
  /** Adds a picture above the text, in both states. */
  pictured?: boolean
  children?: Children
}

/** A tab: `{normal,selected}/{imgIcon,txtName}`. The selected one has the colour of the window. */
export function Tab({ text, width = 176, look = "quiet", pictured, children }: TabProps): Element {
  const picture = pictured && <Sprite name="imgIcon" size={38} y={13} />
  const title = { name: "txtName", text, width: width - 16, size: pictured ? "small" : "text" } as const
  return (
    <Node name="btnTab" width={width} height={84} press={0}>
      <Sprite name="normal" width={width} height={68} top={16} picture={plainOf(look, 20)}>
        {picture}
        <Label {...title} y={pictured ? -18 : 4} on={look} />
      </Sprite>
      <Sprite name="selected" width={width} height={78} top={6} picture={sheetOf("paper", 20)} active={false}>
        {picture}
        <Label {...title} y={pictured ? -18 : 0} bold />
      </Sprite>
      {children}
    </Node>
  )
}

/** A tab of a second row, below the main tabs: `normal`, `selected` and `txtName`. */
export function SubTab({ text, width = 200, height = 64, children }: Omit<TabProps, "look"> & Size): Element {
  return (
    <Node name="btnTab" width={width} height={height} press>
      <Sprite name="normal" width={width} height={height} picture={sheetOf("quiet", 22)} />
      <Sprite name="selected" width={width} height={height} picture={sheetOf("coral", 22)} active={false} />
      <Label name="txtName" text={text} on="quiet" width={width - 24} y={4} />
      {children}
    </Node>
  )
}

interface TabsProps extends Size {
  /** The width of one tab. */
  tab?: number
  look?: Look
  /** Whether the tabs have pictures. */
  pictured?: boolean
}

/**
 * The tabs of a tabbed view: `tab/scrollTab/view/content/<button>/{normal,selected}/txtName`. Place them before the
 * window, which covers their lower edge.
 */
export function Tabs({ tab = 176, look = "quiet", pictured, ...own }: TabsProps): Box {
  const size = sizeOf(own, { height: 84 })
  // The list clips its tabs. Below them it has room for the shadow of the selected one.
  const strip = (
    <Node name="tab" {...size}>
      <List
        name="scrollTab"
        width={size.width}
        height={size.height + 8}
        top={0}
        row={<Tab width={tab} look={look} pictured={pictured} />}
        gap={8}
        pad={[0, 8, 8, 8]}
        horizontal
      />
    </Node>
  )
  return { ...size, nodes: placeFreely([strip], size) }
}

/** Dots that show the current page: `page/<pageItem>/{normal,selected}`. */
export function PageDots({ name = "pageItem" }: { name?: string }): Element {
  return (
    <Node
      name="page"
      width={320}
      height={24}
      components={[{ type: "Layout", kind: "horizontal", spacingX: 12, justify: "center" }]}
    >
      <Node name={name} width={18} height={18}>
        <Sprite name="normal" size={18} picture={plainOf("edge", 9)} />
        <Sprite name="selected" size={18} picture={plainOf("coral", 9)} active={false} />
      </Node>
    </Node>
  )
}

interface ScrollTextProps {
  /** The name of the text's node, below `view/content`. */
  text: string
  width: number
  height: number
  size?: number
  /** Without a background. */
  plain?: boolean
  /** The height may change at runtime. */
  live?: boolean
  align?: "left" | "center"
}

/** A text of any length that scrolls if necessary: `<name>/view/content/<text>`. */
export function ScrollText({ text, width, height, size = 25, plain, live, align = "left" }: ScrollTextProps): Element {
  const [edge, pad, side] = plain ? [0, 0, 0] : [12, 10, 40]
  const well: PrefabComponent[] = plain ? [] : [{ type: "Sprite", picture: wellOf("inset", 24) }]
  return (
    <Node name="scroll" live={live} width={width} height={height} components={[...well, { type: "ScrollView" }]}>
      <Node name="view" width={width} top={edge / 2} bottom={edge / 2} components={[{ type: "Mask" }]}>
        <Node
          name="content"
          width={width}
          height={height - edge}
          top={0}
          anchorY={1}
          components={[
            { type: "Layout", kind: "vertical", resizeMode: "container", paddingTop: pad, paddingBottom: pad },
          ]}
        >
          <RichText name={text} align={align} fontSize={size} width={width - side} />
        </Node>
      </Node>
    </Node>
  )
}
