import type { Node } from "../../../engine/Node"

/** `x` and `y` are the lower left corner. The y axis points up. */
export interface Rect {
  x: number
  y: number
  width: number
  height: number
}

/** Returns a node's rectangle in its parent's coordinates. Without a node it is empty and touches nothing. */
export function rectOf(node: Node | null): Rect {
  if (!node) return { x: 0, y: 0, width: 0, height: 0 }
  const { x, y, width, height, anchorX, anchorY } = node
  return { x: x - anchorX * width, y: y - anchorY * height, width, height }
}

/** Whether two rectangles overlap or share an edge or a corner. */
export function touches(a: Rect, b: Rect): boolean {
  if (!a.width || !b.width) return false
  return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height
}

/** Returns the area of the intersection. */
export function overlapOf(a: Rect, b: Rect): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  return Math.max(width, 0) * Math.max(height, 0)
}

/** Whether `a` contains all of `b`. */
export function contains(a: Rect, b: Rect): boolean {
  return a.x <= b.x && a.y <= b.y && a.x + a.width >= b.x + b.width && a.y + a.height >= b.y + b.height
}

/** Returns a prefab node's size and position that fill a rectangle. */
export function fillRect({ x, y, width, height }: Rect) {
  return { width, height, x: x + width / 2, y: y + height / 2 }
}
