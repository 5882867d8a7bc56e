import type { Node } from "./Node"

/** Flags that tell the drawer what has changed on a node. */
export enum Change {
  /** Position, angle, scale, visibility, opacity, size. */
  Place = 1,
  /** The children or their order. */
  Children = 2,
  /** The content that a component draws. */
  Look = 4,
}

/** The nodes that have changed since the last drawn frame, without duplicates. */
const changed: Node[] = []

export function markChanged(node: Node, change: Change): void {
  if (!node.changes) changed.push(node)
  node.changes |= change
}

/** Calls `draw` for every changed node and clears the list. Headless there is no `draw`. */
export function takeChanges(draw?: (node: Node, changes: number) => void): void {
  for (let i = 0; i < changed.length; i++) {
    const node = changed[i]!
    const { changes } = node
    node.changes = 0
    node.updateActivatedAt()
    draw?.(node, changes)
  }
  changed.length = 0
}
