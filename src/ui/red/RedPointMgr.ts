import { getOrAdd } from "../../base/getOrAdd"
import "../../core/globals"
import { printLogErr, printLogException } from "../../base/log"
import type { Point } from "../../base/V2"
import { workClock } from "../../base/workClock"
import { GameState } from "../../core/MainGame"
import { TimeUtil } from "../../core/util/TimeUtil"
import type { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { ViewEvent } from "../view/ViewDefine"
import { type RedRule, redRules } from "./countRed"
import type { RedPoint } from "./RedPoint"
import { RedPointNode } from "./RedPointNode"
import type { RedPointType } from "./RedPointType"

declare global {
  interface Singletons {
    RedPointMgr: RedPointMgr
  }
}

/** Minimum interval between two counts after messages from the server, in milliseconds. */
const COUNT_INTERVAL = 100
/** Time budget per frame for counting, in milliseconds. The remaining rules are counted in the next frames. */
const COUNT_BUDGET = 2

/** A rule and the nodes whose counts it sets. */
interface Counted {
  readonly rule: RedRule
  readonly leaves: readonly (readonly [node: RedPointNode, id: number, path: string])[]
}

/**
 * Manages the tree of red dots, which show players where there is something to do. Features register how paths such as
 * "MainView/tab-1/tab-11" are counted (`countRed`), and screens show the dot of a path. A dot shows the count of its
 * own path plus those of all paths below it. Counts that depend on the state of a screen, such as its selection, are
 * set by that screen with `changeValue`.
 */
export class RedPointMgr {
  /** The nodes of paths that have a rule, of their ancestors, and of paths that have had a dot. */
  readonly #nodes = new Map<string, RedPointNode>()
  /** The last own count of every path. */
  readonly #counts = new Map<string, number>()
  readonly #counted: Counted[] = []
  /** Whether counts may have changed since the last count. */
  #isStale = true
  /** The server time in seconds, and the number of received messages, at the last count. */
  #second = 0
  #received = 0
  #countedAt = 0
  /** Index of the next rule to count; 0 if no count is in progress. */
  #next = 0
  #hasChanged = false
  /** Paths whose last count failed. Each error is logged once. */
  readonly #faults = new Set<string>()

  constructor() {
    for (const event of [ViewEvent.ViewOpen, ViewEvent.ViewClose]) normalEvent.on(event, this.#markStale, this)
  }

  /** Runs every frame. Counts after a message from the server, after a second, and when a view has opened or closed. */
  update(): void {
    // There is nothing to count before the login is complete.
    if (mainGame.state !== GameState.Runing) this.#next = 0
    else if (this.#next || this.#isDue()) this.#continueCount()
  }

  #continueCount(): void {
    this.#addNewRules()
    const until = workClock.now() + COUNT_BUDGET
    while (this.#next < this.#counted.length) {
      this.#count(this.#counted[this.#next++]!)
      if (workClock.now() > until) return
    }
    this.#next = 0
    // Rules that read other counts need another pass.
    if (this.#hasChanged) this.#isStale = true
  }

  /** Whether a new count must start. */
  #isDue(): boolean {
    const [second, received] = [TimeUtil.serverTime, netManager.received]
    if (!this.#isStale && second === this.#second && received === this.#received) return false
    // On busy maps, messages arrive in every frame.
    if (!this.#isStale && platform.now() - this.#countedAt < COUNT_INTERVAL) return false
    this.#countedAt = platform.now()
    this.#second = second
    this.#received = received
    this.#isStale = this.#hasChanged = false
    return true
  }

  /** Counts all rules at once. Returns whether a count has changed. */
  recount(): boolean {
    this.#addNewRules()
    this.#hasChanged = false
    for (const counted of this.#counted) this.#count(counted)
    return this.#hasChanged
  }

  #count({ rule, leaves }: Counted): void {
    const isOpen = this.#evaluate(leaves[0]?.[2], () => isUnlocked(rule))
    for (const [node, id, path] of leaves) {
      const count = isOpen ? this.#evaluate(path, () => rule.count(id)) : 0
      if (count === this.#counts.get(path)) continue
      this.#hasChanged = true
      this.#counts.set(path, count)
      node.notifyNum = count
    }
  }

  /** Adds a dot for a path to a node. New paths start at 0: call `updateRed` afterwards. */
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
    this.#addNewRules()
    const node = getOrAdd(this.#nodes, path, () => new RedPointNode())
    node.parent = this.#nearestAbove(path) ?? node.parent
    return node.addRedPoint(parentNode, position, type, scale)
  }

  removeRedPoint(path: string, dot: RedPoint): void {
    this.#nodes.get(path)?.removeRedPoint(dot)
  }

  /** Sets a path's own count, even if it has no dot yet. */
  changeValue(path: string, count: number | boolean): void {
    this.#counts.set(path, Number(count))
    this.updateRed(path)
  }

  /** Makes the dots of a path show its last count. */
  updateRed(path: string): void {
    const node = this.#nodes.get(path)
    const count = this.#counts.get(path)
    if (node && count !== undefined) node.notifyNum = count
  }

  /** Returns the path's own count. */
  getRedNum(path: string): number {
    return this.#counts.get(path) ?? 0
  }

  /** The own counts of all paths that are not 0. */
  get activeCounts(): ReadonlyMap<string, number> {
    return new Map([...this.#counts].filter(([, count]) => count))
  }

  /** Whether the path has a rule or has had a dot. */
  has(path: string): boolean {
    this.#addNewRules()
    return this.#nodes.has(path)
  }

  /** Returns the number of the path's dot: its own count plus those of all paths below it. */
  getTotal(path: string): number {
    return this.#nodes.get(path)?.notifyNum ?? this.getRedNum(path)
  }

  #markStale(): void {
    this.#isStale = true
  }

  /** Calls a counting function. Logs errors and returns 0 for them, so that the other dots still work. */
  #evaluate(path = "", count: () => number | boolean): number {
    try {
      const result = Number(count())
      this.#faults.delete(path)
      return result
    } catch (error) {
      if (!this.#faults.has(path)) printLogException(error, `red dot ${path}`)
      this.#faults.add(path)
      return 0
    }
  }

  /** Adds rules that were registered since the last call: scripts with views load later. */
  #addNewRules(): void {
    while (this.#counted.length < redRules.length) {
      const rule = redRules[this.#counted.length]!
      const leaves = Array.from(rule.paths(), ([path, id]) => [this.#nodeOf(path), id, path] as const)
      this.#counted.push({ rule, leaves })
    }
  }

  /** Returns the node of a path. Creates it and its ancestors if necessary. */
  #nodeOf(path: string): RedPointNode {
    let node = this.#nodes.get(path)
    if (!node) {
      node = new RedPointNode()
      this.#nodes.set(path, node)
      const end = path.lastIndexOf("/")
      if (end > 0) node.parent = this.#nodeOf(path.slice(0, end))
    }
    return node
  }

  #nearestAbove(path: string): RedPointNode | undefined {
    for (let end = path.lastIndexOf("/"); end > 0; end = path.lastIndexOf("/", end - 1)) {
      const node = this.#nodes.get(path.slice(0, end))
      if (node) return node
    }
    return undefined
  }
}

function isUnlocked({ condition }: RedRule): boolean {
  return typeof condition === "function" ? condition() : !condition || ISN("RoleDataCache").CheckFuncOpen(condition)
}

ISInclude.RedPointMgr = RedPointMgr
