import type { Node } from "../../../../engine/Node"

/** The side at which a message stands. */
export const widgeAlign = { left: 1, right: 2 } as const
export type Side = (typeof widgeAlign)[keyof typeof widgeAlign]

/** Own messages stand at the right. */
export function sideOf({ is_my }: { is_my: boolean }): Side {
  return is_my ? widgeAlign.right : widgeAlign.left
}

/** Puts a node so far from an edge of its parent. */
export function setAlign(node: Node, side: Side, margin: number): void {
  const room = node.parent!
  const near = side === widgeAlign.left ? margin : room.width - margin - node.width
  node.x = near - room.width * room.anchorX + node.width * node.anchorX
}
