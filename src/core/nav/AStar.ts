/*
 * Takes the open node with the lowest estimated total from a heap until that is the end, then
 * follows the `parent` links back to build the path.
 */
import { V2 } from "../../base/V2"
import { Heap } from "./Heap"
import type { PathNode } from "./PathNode"

/** The A* search for the shortest path. */
export const AStar = {
  /** Adds the points from start to end to `path`. Returns false if there is no path. */
  calculatePath(start: PathNode, end: PathNode, nodes: readonly PathNode[], path: V2[]): boolean {
    const open = new Heap<PathNode>()
    const closed = new Set<PathNode>()
    open.add(start)
    for (let current = open.removeFirst(); current; current = open.removeFirst()) {
      if (current === end) {
        trace(start, end, path)
        return true
      }
      closed.add(current)
      for (const link of current.links) {
        const next = nodes[link]!
        if (closed.has(next)) continue
        const cost = current.gCost + V2.distance(current.pos, next.pos)
        const isOpen = open.contains(next)
        // A node outside the heap may still hold the `gCost` of an earlier search, so only open
        // nodes are compared.
        if (isOpen && cost >= next.gCost) continue
        next.gCost = cost
        next.hCost = V2.distance(next.pos, end.pos)
        next.parent = current
        // The cost has only become lower, so the node can only move forward in the heap.
        if (isOpen) open.updateItem(next)
        else open.add(next)
      }
    }
    return false
  },
}

function trace(start: PathNode, end: PathNode, path: V2[]): void {
  for (let node: PathNode = end; node !== start; node = node.parent!) path.push(node.pos)
  path.push(start.pos)
  // This reverses the whole array, so `path` must be empty when the search begins.
  path.reverse()
}
