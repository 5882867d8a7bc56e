import { registerComponent, withValues } from "./Component"

export interface LayoutValues {
  /** Off with "none" or `enabled`. */
  type: "none" | "horizontal" | "vertical" | "grid"
  /** A grid fills lines along this axis first. */
  startAxis: "horizontal" | "vertical"
  paddingTop: number
  paddingRight: number
  paddingBottom: number
  paddingLeft: number
  spacingX: number
  spacingY: number
  horizontalDirection: "leftToRight" | "rightToLeft"
  verticalDirection: "topToBottom" | "bottomToTop"
  /** container: the node's box follows its children. children: they get the cell size. */
  resizeMode: "none" | "container" | "children"
  cellWidth: number
  cellHeight: number
  /** Where a row or column stands in a longer box. */
  justify: "start" | "center" | "end" | "between"
  /** Across a row or column; "keep" leaves that coordinate alone. */
  align: "keep" | "start" | "center" | "end" | "stretch"
}

/** Places the active children of its node, before the next picture or at once with `updateLayout`. */
export class Layout extends withValues<LayoutValues>({
  type: "none",
  startAxis: "horizontal",
  paddingTop: 0,
  paddingRight: 0,
  paddingBottom: 0,
  paddingLeft: 0,
  spacingX: 0,
  spacingY: 0,
  horizontalDirection: "leftToRight",
  verticalDirection: "topToBottom",
  resizeMode: "none",
  cellWidth: 0,
  cellHeight: 0,
  justify: "start",
  align: "keep",
}) {
  updateLayout(): void {}
}

export interface LayoutItemValues {
  /** Its share of the room that is left in the row or column. */
  grow: number
  /** Stands where its own position says. */
  free: boolean
}

/** What a child asks of its parent's layout. */
export class LayoutItem extends withValues<LayoutItemValues>({ grow: 0, free: false }) {}

declare module "./Component" {
  interface ComponentNames {
    Layout: Layout
    LayoutItem: LayoutItem
  }
}
registerComponent("Layout", Layout)
registerComponent("LayoutItem", LayoutItem)
