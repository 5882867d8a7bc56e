import type { Node } from "../../../../engine/Node"

/** The side of the list to which a message is aligned. */
export const widgeAlign = { left: 1, right: 2 } as const
export type Side = (typeof widgeAlign)[keyof typeof widgeAlign]

/** The player's own messages are aligned to the right. */
export function sideOf({ is_my }: { is_my: boolean }): Side {
  return is_my ? widgeAlign.right : widgeAlign.left
}

/** Places a node at a distance from the left or right edge of its parent. */
export function setAlign(node: Node, side: Side, margin: number): void {
  const room = node.parent!
  const near = side === widgeAlign.left ? margin : room.width - margin - node.width
  node.x = near - room.width * room.anchorX + node.width * node.anchorX
}
