import type { V2 } from "../../base/V2"
import type { HeapItem } from "./Heap"

/** A waypoint, with the values of the current search. */
export class PathNode implements HeapItem<PathNode> {
  /** Indices of the nodes that can be reached from here. */
  readonly links: number[] = []
  /** The length of the shortest known path from the start. */
  gCost = 100
  /** The direct distance to the end. */
  hCost = 0
  parent: PathNode | null = null
  heapIndex = 0

  constructor(readonly pos: V2) {}

  get fCost(): number {
    return this.gCost + this.hCost
  }

  compareTo(other: PathNode): number {
    return other.fCost - this.fCost || other.hCost - this.hCost
  }
}
