import type { Node } from "../../../engine/Node"

/** A rectangle by its lower left corner; y goes upwards. */
export interface Rect {
  x: number
  y: number
  width: number
  height: number
}

/** The box of a node among its siblings. One that isn't there touches nothing. */
export function rectOf(node: Node | null): Rect {
  if (!node) return { x: 0, y: 0, width: 0, height: 0 }
  const { x, y, width, height, anchorX, anchorY } = node
  return { x: x - anchorX * width, y: y - anchorY * height, width, height }
}

/** Whether they overlap or share an edge or a corner. */
export function touches(a: Rect, b: Rect): boolean {
  if (!a.width || !b.width) return false
  return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height
}

/** The area that both cover. */
export function overlapOf(a: Rect, b: Rect): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  return Math.max(width, 0) * Math.max(height, 0)
}

/** Whether the second lies wholly within the first. */
export function contains(a: Rect, b: Rect): boolean {
  return a.x <= b.x && a.y <= b.y && a.x + a.width >= b.x + b.width && a.y + a.height >= b.y + b.height
}

/** For prefabs: a block's size and middle, by the rectangle that it is to fill. */
export function fills({ x, y, width, height }: Rect) {
  return { width, height, x: x + width / 2, y: y + height / 2 }
}
