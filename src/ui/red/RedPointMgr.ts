import type { Point } from "../../base/V2"
import "../../core/globals"
import { printLogErr } from "../../base/log"
import type { Node } from "../../engine/Node"
import type { RedPoint } from "./RedPoint"
import { RedPointNode } from "./RedPointNode"
import type { RedPointType } from "./RedPointType"

declare global {
  interface Singletons {
    RedPointMgr: RedPointMgr
  }
}

/**
 * Tells players where there is something to do. Features set counts under paths such as "MainView/tab-1/tab-11", screens
 * show the dot of a path; each shows its own count and those below it.
 */
export class RedPointMgr {
  /** Paths that have, or had, a dot. */
  readonly #nodes = new Map<string, RedPointNode>()
  /** The last count of every path. */
  readonly #counts = new Map<string, number>()

  /** Shows the path's dot at a point of a node. A new path starts at 0: follow with `updateRed`. */
  addRedPoint(
    path: string,
    parentNode: Node,
    position: Readonly<Point>,
    type?: RedPointType,
    scale?: number,
  ): RedPoint | undefined {
    if (!path) {
      printLogErr("路径不合法")
      return undefined
    }
    let node = this.#nodes.get(path)
    if (!node) {
      node = new RedPointNode()
      this.#nodes.set(path, node)
    }
    node.parent = this.#nearestAbove(path) ?? node.parent
    return node.addRedPoint(parentNode, position, type, scale)
  }

  removeRedPoint(path: string, dot: RedPoint): void {
    this.#nodes.get(path)?.removeRedPoint(dot)
  }

  /** Sets the path's own count, whether somebody shows it yet or not. */
  changeValue(path: string, count: number | boolean): void {
    this.#counts.set(path, Number(count))
    this.updateRed(path)
  }

  /** Lets the path's dots show the last count. */
  updateRed(path: string): void {
    const node = this.#nodes.get(path)
    const count = this.#counts.get(path)
    if (node && count !== undefined) node.notifyNum = count
  }

  /** The path's own count. */
  getRedNum(path: string): number {
    return this.#counts.get(path) ?? 0
  }

  /** What the paths below it count together, shown or not. */
  countBelow(path: string): number {
    let sum = 0
    for (const [other, count] of this.#counts) if (other.startsWith(`${path}/`)) sum += count
    return sum
  }

  #nearestAbove(path: string): RedPointNode | undefined {
    for (let end = path.lastIndexOf("/"); end > 0; end = path.lastIndexOf("/", end - 1)) {
      const node = this.#nodes.get(path.slice(0, end))
      if (node) return node
    }
    return undefined
  }
}

ISInclude.RedPointMgr = RedPointMgr
