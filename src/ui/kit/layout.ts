import type { PrefabNode } from "../../engine/Prefab"
import {
  type Attributes,
  type Box,
  type BuiltBox,
  build,
  childrenOf,
  PrefabError,
  type Room,
  room,
  type Size,
  shift,
  sizeOf,
  wrap,
} from "./build"
import type { Children, Element } from "./jsx-runtime"

export interface NodeProps extends Size {
  children?: Children
}

/** A plain node. Its children stand where their `x`, `y`, `left`, `right`, `top` and `bottom` say; the centre is usual. */
export function Node({ children, ...own }: NodeProps): Box {
  const parts = childrenOf(children)
  const size = sizeOf(own, parts.length ? {} : { width: 0, height: 0 })
  return { ...size, nodes: [wrap({ ...size, nodes: placeFreely(parts, size) })] }
}

/** Finished nodes of free-standing children, for a box of this size. */
export function placeFreely(children: Element[], size: { width: number; height: number }): PrefabNode[] {
  return children.flatMap(child => {
    const { left, right, top, bottom } = child.props as Attributes
    const stretchX = left !== undefined && right !== undefined
    const stretchY = top !== undefined && bottom !== undefined
    const box = build(child, {
      width: stretchX ? size.width - left - right : size.width,
      height: stretchY ? size.height - top - bottom : size.height,
      fixed: { width: stretchX, height: stretchY },
    })
    return shift(box.nodes, ...spot(box, size))
  })
}

function spot({ width, height, attributes }: BuiltBox, outer: { width: number; height: number }): [number, number] {
  const { left, right, top, bottom, x = 0, y = 0 } = attributes
  return [
    left !== undefined ? (width - outer.width) / 2 + left : right !== undefined ? (outer.width - width) / 2 - right : x,
    top !== undefined
      ? (outer.height - height) / 2 - top
      : bottom !== undefined
        ? (height - outer.height) / 2 + bottom
        : y,
  ]
}

export type Pad = number | readonly [topAndBottom: number, leftAndRight: number]

export interface LineProps extends Size {
  /** 16 when not given. */
  gap?: number
  pad?: Pad
  /** Where the children stand along the line when it is longer than they are. */
  justify?: "start" | "center" | "end" | "between"
  /** Where they stand across it. */
  align?: "start" | "center" | "end"
  children?: Children
}

/** Children side by side. */
export function Row(props: LineProps): Box {
  return line(props, "width", "height")
}

/** Children one below the other. */
export function Column(props: LineProps): Box {
  return line(props, "height", "width")
}

type Side = "width" | "height"

function line(props: LineProps, along: Side, across: Side): Box {
  const { gap = 16, pad = 0, justify = along === "width" ? "center" : "start", align = "center" } = props
  const padding = {
    width: 2 * (typeof pad === "number" ? pad : pad[1]),
    height: 2 * (typeof pad === "number" ? pad : pad[0]),
  }
  const offer = room()
  const children = childrenOf(props.children)
  const spaces = gap * Math.max(0, children.length - 1) + padding[along]
  // A row takes all the width it is offered, a column is as high as its children unless one of them fills it.
  const known = props[along] ?? (along === "width" || offer.fixed?.[along] ? offer[along] : undefined)
  const breadth = props[across] ?? (across === "width" || offer.fixed?.[across] ? offer[across] : undefined)

  const fills = new Set<Element>()
  const boxes = new Map<Element, BuiltBox>()
  for (const child of children) {
    const { grow } = child.props as Attributes
    if (grow) fills.add(child)
    else {
      const box = build(
        child,
        sideRoom(along, () => (fills.add(child), (known ?? offer[along]) - padding[along])),
      )
      if (!fills.has(child)) boxes.set(child, box)
    }
  }
  const used = sum([...boxes.values()].map(box => box[along]))
  if (fills.size) {
    const share = ((known ?? offer[along]) - spaces - used) / fills.size
    if (share <= 0) throw new PrefabError(`nothing is left of the ${along} for ${nameOf([...fills][0]!)}`)
    for (const child of fills) {
      const fixed = { [along]: (child.props as Attributes).grow }
      boxes.set(
        child,
        build(
          child,
          sideRoom(along, () => share, fixed),
        ),
      )
    }
  }

  const placed = children.map(child => boxes.get(child)!)
  const total = sum(placed.map(box => box[along])) + spaces
  const length = known ?? total
  if (total > length + 1) throw new PrefabError(`its children need ${total} of ${length} in ${along}`)
  const thickness = breadth ?? Math.max(0, ...placed.map(box => box[across])) + padding[across]

  const spare = length - total
  const between = justify === "between" && placed.length > 1 ? spare / (placed.length - 1) : 0
  let from = padding[along] / 2 + (justify === "center" ? spare / 2 : justify === "end" ? spare : 0)
  const inner = thickness - padding[across]
  const nodes = placed.flatMap(box => {
    const middle = from + box[along] / 2 - length / 2
    from += box[along] + gap + between
    const aside = align === "center" ? 0 : ((inner - box[across]) / 2) * (align === "start" ? -1 : 1)
    const { x = 0, y = 0 } = box.attributes
    return along === "width" ? shift(box.nodes, middle + x, y - aside) : shift(box.nodes, aside + x, y - middle)
  })
  return along === "width" ? { width: length, height: thickness, nodes } : { width: thickness, height: length, nodes }

  function sideRoom(side: Side, lengthwise: () => number, fixed?: Room["fixed"]): Room {
    const sideways = () => (breadth ?? offer[across]) - padding[across]
    return {
      get width() {
        return side === "width" ? lengthwise() : sideways()
      },
      get height() {
        return side === "height" ? lengthwise() : sideways()
      },
      fixed,
    }
  }
}

export interface GridProps extends Size {
  columns: number
  /** 16 when not given. */
  gap?: number
  /** Between the lines, when it differs. */
  gapY?: number
  children?: Children
}

/** Children of one size in lines of `columns`, centred. */
export function Grid({ columns, gap = 16, gapY = gap, children, ...own }: GridProps): Box {
  const parts = childrenOf(children)
  const cell = (room().width - gap * (columns - 1)) / columns
  const boxes = parts.map(part =>
    build(part, { width: own.width ? (own.width - gap * (columns - 1)) / columns : cell, height: room().height }),
  )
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
    return shift(box.nodes, x + (box.attributes.x ?? 0), (box.attributes.y ?? 0) - y)
  })
  return { ...outer, nodes }
}

function sum(values: number[]): number {
  return values.reduce((total, value) => total + value, 0)
}

function nameOf(element: Element): string {
  return (element.props as Attributes).name ?? element.block.name
}
