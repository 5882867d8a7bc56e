import type { Node } from "./Node"

/** What the drawer must look at again. */
export enum Change {
  /** Position, angle, scale, visibility, opacity, size. */
  Place = 1,
  /** Which children there are, or their order. */
  Children = 2,
  /** What a component draws. */
  Look = 4,
}

/** The nodes that changed since the last drawn frame, each once. */
const changed: Node[] = []

export function markChanged(node: Node, change: Change): void {
  if (!node.changes) changed.push(node)
  node.changes |= change
}

/** Hands every changed node to `draw` and starts anew; headless the frame calls it without one. */
export function takeChanges(draw?: (node: Node, changes: number) => void): void {
  for (let i = 0; i < changed.length; i++) {
    const node = changed[i]!
    const { changes } = node
    node.changes = 0
    node.noteActive()
    draw?.(node, changes)
  }
  changed.length = 0
}
