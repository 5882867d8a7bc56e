import type { V2 } from "../../base/V2"
import type { HeapItem } from "./Heap"

/** A waypoint, with what the present search knows of it. */
export class PathNode implements HeapItem<PathNode> {
  /** Places in the node list of those that can be reached from here. */
  readonly links: number[] = []
  /** The best known way from the start. */
  gCost = 100
  /** Straight to the end. */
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
