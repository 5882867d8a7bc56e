import type { PrefabComponent, PrefabNode } from "../../engine/Prefab"
import {
  asSingleNode,
  type Box,
  type BuiltBox,
  build,
  childrenOf,
  PrefabError,
  place,
  type Room,
  room,
  type Size,
  screen,
  sizeOf,
  wrap,
} from "./build"
import type { Children, Element } from "./jsx-runtime"

type FullSize = Required<Size>

interface NodeProps extends Size {
  /** Keeps children at their edges when the node's size changes at runtime. */
  live?: boolean
  children?: Children
}

/** A plain node. Its children are placed by their `x`, `y`, `left`, `right`, `top` and `bottom`, or else centred. */
export function Node({ children, live, ...own }: NodeProps): Box {
  const parts = childrenOf(children)
  const size = sizeOf(own, parts.length ? {} : { width: 0, height: 0 })
  return { ...size, nodes: [wrap({ ...size, nodes: live ? placeAtEdges(parts, size) : placeFreely(parts, size) })] }
}

/** Builds children outside of rows and columns, in a box of this size. */
export function placeFreely(children: Element[], size: FullSize): PrefabNode[] {
  return children.flatMap(child => {
    const box = buildFree(child, size)
    return place(box, ...positionOf(box, size))
  })
}

function buildFree(child: Element, size: FullSize): BuiltBox {
  const { left, right, top, bottom } = child.props
  const stretchX = left !== undefined && right !== undefined
  const stretchY = top !== undefined && bottom !== undefined
  return build(child, {
    width: stretchX ? size.width - left - right : size.width,
    height: stretchY ? size.height - top - bottom : size.height,
    fixed: { width: stretchX, height: stretchY },
  })
}

/** Like `placeFreely`, for a box whose size changes at runtime: children at an edge stay there. */
export function placeAtEdges(children: Element[], size: FullSize): PrefabNode[] {
  return children.flatMap(child => {
    const box = buildFree(child, size)
    const nodes = place(box, ...positionOf(box, size))
    // The edges may be named by the block itself, not only by its tag.
    const { left, right, top, bottom } = box.attributes
    // Only blocks that cover the whole height of the screen extend behind the notch.
    const belowNotch = size.height === screen.height && top !== undefined && !(top === 0 && bottom === 0)
    if ([left, right, top, bottom].every(edge => edge === undefined)) return nodes
    // If a block has both edges, its widest nodes stretch, and the others keep their distance from the centre.
    const widest = Math.max(...nodes.map(({ width = 0 }) => width))
    const highest = Math.max(...nodes.map(({ height = 0 }) => height))
    for (const node of nodes) {
      const { width = 0, height = 0, anchorX = 0.5, anchorY = 0.5 } = node
      const x = (node.x ?? 0) + (0.5 - anchorX) * width
      const y = (node.y ?? 0) + (0.5 - anchorY) * height
      const fromSide = (size.width - width) / 2
      const fromEnd = (size.height - height) / 2
      const middleX = left !== undefined && right !== undefined && width < widest
      const middleY = top !== undefined && bottom !== undefined && height < highest
      const widget: PrefabComponent = {
        type: "Widget",
        left: left === undefined || middleX ? undefined : fromSide + x,
        right: right === undefined || middleX ? undefined : fromSide - x,
        top: top === undefined || middleY ? undefined : fromEnd - y,
        bottom: bottom === undefined || middleY ? undefined : fromEnd + y,
        centerX: middleX ? x : undefined,
        centerY: middleY ? y : undefined,
        belowNotch: (belowNotch && !middleY) || undefined,
      }
      node.components = [...(node.components ?? []), widget]
    }
    return nodes
  })
}

function positionOf({ width, height, attributes }: BuiltBox, outer: FullSize): [number, number] {
  const { left, right, top, bottom, x = 0, y = 0 } = attributes
  const wide = (outer.width - width) / 2
  const high = (outer.height - height) / 2
  return [
    x + (left !== undefined ? left - wide : right !== undefined ? wide - right : 0),
    y + (top !== undefined ? high - top : bottom !== undefined ? bottom - high : 0),
  ]
}

/** The allowed distances: steps of 8, and 4 and 12 for closely related blocks. */
export type Gap = 0 | 4 | 8 | 12 | 16 | 24 | 32 | 40 | 48 | 56 | 64

/** Padding, as in CSS: all sides; vertical and horizontal; or top, right, bottom, left. */
export type Pad = Gap | readonly [Gap, Gap] | readonly [Gap, Gap, Gap, Gap]

export function padOf(pad: Pad): readonly [top: number, right: number, bottom: number, left: number] {
  if (typeof pad === "number") return [pad, pad, pad, pad]
  return pad.length === 2 ? [pad[0], pad[1], pad[0], pad[1]] : pad
}

export interface LineProps extends Size {
  /** The distance between children; 16 by default. */
  gap?: Gap
  pad?: Pad
  /** The children's alignment along the line, if it is longer than they need. */
  justify?: "start" | "center" | "end" | "between"
  /** The children's alignment across the line. */
  align?: "start" | "center" | "end"
  /** Also places the children at runtime, for those that are shown and hidden. The block needs a name. */
  live?: boolean
  /** With `live`: the length follows the visible children. */
  fits?: boolean
  children?: Children
}

/** Places children side by side. Takes the available width by default. */
export function Row(props: LineProps): Box {
  return line(props, "width", "height")
}

/** Places children one below the other. By default as high as they are, or as available if one of them grows. */
export function Column(props: LineProps): Box {
  return line(props, "height", "width")
}

type Side = "width" | "height"

/** Builds a row or a column. `lip` is additional padding at the bottom. */
export function line(props: LineProps, along: Side, across: Side, lip = 0): Box {
  const { gap = 16, pad = 0, justify = along === "width" ? "center" : "start", align = "center" } = props
  const [top, right, below, left] = padOf(pad)
  const bottom = below + lip
  const padding = { width: left + right, height: top + bottom }
  const offer = room()
  const taken = (side: Side) => props[side] ?? (side === "width" || offer.fixed?.[side] ? offer[side] : undefined)
  const known = taken(along)
  const breadth = taken(across)
  const children = childrenOf(props.children)
  const flowing = children.filter(child => !isAtEdge(child))
  const spaces = flowing.length ? gap * (flowing.length - 1) + padding[along] : 0
  const lengthwise = () => (known ?? offer[along]) - padding[along]
  const sideways = () => (breadth ?? offer[across]) - padding[across]
  const boxes = buildAlong(flowing, along, gap, lengthwise, sideways)

  const placed = flowing.map(child => boxes.get(child)!)
  const total = sum(placed.map(box => box[along])) + spaces
  const length = known ?? total
  if (total > length + 1) throw new PrefabError(`its children need ${total} of ${length} in ${along}`)
  const thickness = breadth ?? Math.max(0, ...placed.map(box => box[across])) + padding[across]
  const size = along === "width" ? { width: length, height: thickness } : { width: thickness, height: length }

  const spare = length - total
  const between = justify === "between" && placed.length > 1 ? spare / (placed.length - 1) : 0
  let from = (along === "width" ? left : top) + (justify === "center" ? spare / 2 : justify === "end" ? spare : 0)
  const middleX = (left - right) / 2
  const middleY = (bottom - top) / 2
  const nodes = children.flatMap(child => {
    const box = boxes.get(child)
    if (!box) return placeFreely([child], size)
    const middle = from + box[along] / 2 - length / 2
    from += box[along] + gap + between
    const aside =
      align === "center" ? 0 : ((thickness - padding[across] - box[across]) / 2) * (align === "start" ? -1 : 1)
    const { x = 0, y = 0 } = box.attributes
    return along === "width" ? place(box, middle + x, middleY + y - aside) : place(box, middleX + x + aside, y - middle)
  })
  if (!props.live) return { ...size, nodes }
  const layout: PrefabComponent = {
    type: "Layout",
    kind: along === "width" ? "horizontal" : "vertical",
    spacingX: gap,
    spacingY: gap,
    paddingTop: top,
    paddingRight: right,
    paddingBottom: bottom,
    paddingLeft: left,
    justify,
    resizeMode: props.fits ? "container" : undefined,
  }
  return { ...size, nodes: [{ ...wrap({ ...size, nodes }), components: [layout] }] }
}

/**
 * Builds the children of a line, without those at its edges. Children that grow, or that read the available length,
 * share the space that the others leave.
 */
function buildAlong(
  children: Element[],
  along: Side,
  gap: number,
  lengthwise: () => number,
  sideways: () => number,
): Map<Element, BuiltBox> {
  const sharing = new Set<Element>()
  const boxes = new Map<Element, BuiltBox>()
  for (const child of children) {
    if (child.props.grow) {
      sharing.add(child)
      continue
    }
    const asked = () => {
      sharing.add(child)
      return lengthwise()
    }
    const box = build(child, roomOf(along, asked, sideways))
    if (!sharing.has(child)) boxes.set(child, box)
  }
  if (sharing.size) {
    const used = sum([...boxes.values()].map(box => box[along]))
    // Even sizes keep edges on whole units, so that they are sharp.
    const share = Math.floor((lengthwise() - gap * (children.length - 1) - used) / sharing.size / 2) * 2
    if (share <= 0) throw new PrefabError(`nothing is left of the ${along} for ${nameOf([...sharing][0]!)}`)
    for (const child of sharing) {
      const fixed = { [along]: child.props.grow }
      boxes.set(
        child,
        build(
          child,
          roomOf(along, () => share, sideways, fixed),
        ),
      )
    }
  }
  return boxes
}

function isAtEdge(child: Element): boolean {
  const { left, right, top, bottom } = child.props
  return [left, right, top, bottom].some(edge => edge !== undefined)
}

function roomOf(along: Side, lengthwise: () => number, sideways: () => number, fixed?: Room["fixed"]): Room {
  return {
    get width() {
      return along === "width" ? lengthwise() : sideways()
    },
    get height() {
      return along === "height" ? lengthwise() : sideways()
    },
    fixed,
  }
}

interface GridProps extends Size {
  columns: number
  /** The distance between cells; 16 by default. */
  gap?: Gap
  /** The distance between lines; `gap` by default. */
  gapY?: Gap
  children?: Children
}

/** A centred grid of children of the same size. */
export function Grid({ columns, gap = 16, gapY = gap, children, ...own }: GridProps): Box {
  const cell = Math.floor(((own.width ?? room().width) - gap * (columns - 1)) / columns / 2) * 2
  const boxes = childrenOf(children).map(part => build(part, { width: cell, height: room().height }))
  const width = Math.max(0, ...boxes.map(box => box.width))
  const height = Math.max(0, ...boxes.map(box => box.height))
  const lines = Math.ceil(boxes.length / columns)
  const total = { width: columns * (width + gap) - gap, height: lines * (height + gapY) - gapY }
  const outer = { width: own.width ?? total.width, height: own.height ?? total.height }
  if (total.width > outer.width + 1)
    throw new PrefabError(`${columns} columns need ${total.width} of ${outer.width} in width`)
  const nodes = boxes.flatMap((box, i) => {
    const x = (i % columns) * (width + gap) + width / 2 - total.width / 2
    const y = Math.floor(i / columns) * (height + gapY) + height / 2 - total.height / 2
    return place(box, x + (box.attributes.x ?? 0), (box.attributes.y ?? 0) - y)
  })
  return { ...outer, nodes }
}

/** Builds a tag as exactly one node, such as the row of a list. */
export function buildSingle(element: Element, within: Room): PrefabNode {
  return asSingleNode(build(element, within))
}

function sum(values: number[]): number {
  return values.reduce((total, value) => total + value, 0)
}

function nameOf(element: Element): string {
  return element.props.name ?? element.block.name
}
