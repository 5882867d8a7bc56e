import type { Point } from "../../base/V2"
import "../../core/globals"
import { printLogErr, printLogException } from "../../base/log"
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

/** Milliseconds between two counts after news. */
const REST = 100
/** Milliseconds of a frame for counting; what is left is counted in the next ones. */
const SHARE = 2

/** A rule, and the nodes for which it counts. */
interface Counted {
  readonly rule: RedRule
  readonly leaves: readonly (readonly [node: RedPointNode, id: number, path: string])[]
}

/**
 * Tells players where there is something to do. Features enter how paths such as "MainView/tab-1/tab-11" are counted
 * (`countRed`), screens show the dot of a path; each shows its own count and those below it. What only one screen knows, such
 * as what is selected there, it sets itself.
 */
export class RedPointMgr {
  /** Paths that are counted, with all above them, and those that have, or had, a dot. */
  readonly #nodes = new Map<string, RedPointNode>()
  /** The last count of every path. */
  readonly #counts = new Map<string, number>()
  readonly #counted: Counted[] = []
  /** Something may have changed since the last count. */
  #isStale = true
  /** The server's second, and how much it had said, at the last count. */
  #second = 0
  #news = 0
  #countedAt = 0
  /** The rule at which the count goes on; 0 between two counts. */
  #next = 0
  #hasChanged = false
  /** What couldn't be counted last time. It is told once. */
  readonly #faults = new Set<string>()

  constructor() {
    for (const event of [ViewEvent.ViewOpen, ViewEvent.ViewClose]) normalEvent.on(event, this.#expire, this)
  }

  /** Once a frame. Counts when the server has said something, a second has passed or a screen has opened or closed. */
  update(): void {
    // Before the login's data is there, there is nothing to count.
    if (mainGame.state !== GameState.Runing) this.#next = 0
    else if (this.#next || this.#isDue()) this.#goOn()
  }

  #goOn(): void {
    this.#takeRules()
    const until = workClock.now() + SHARE
    while (this.#next < this.#counted.length) {
      this.#count(this.#counted[this.#next++]!)
      if (workClock.now() > until) return
    }
    this.#next = 0
    // What sums up others follows a frame later.
    if (this.#hasChanged) this.#isStale = true
  }

  /** Whether a new count has to begin. */
  #isDue(): boolean {
    const [second, news] = [TimeUtil.serverTime, netManager.received]
    if (!this.#isStale && second === this.#second && news === this.#news) return false
    // Where many walk about, the server says something in every frame.
    if (!this.#isStale && platform.now() - this.#countedAt < REST) return false
    this.#countedAt = platform.now()
    this.#second = second
    this.#news = news
    this.#isStale = this.#hasChanged = false
    return true
  }

  /** Counts every path that has a rule, at once. Whether any has changed. */
  recount(): boolean {
    this.#takeRules()
    this.#hasChanged = false
    for (const counted of this.#counted) this.#count(counted)
    return this.#hasChanged
  }

  #count({ rule, leaves }: Counted): void {
    const isOpen = this.#ask(leaves[0]?.[2], () => isReachable(rule))
    for (const [node, id, path] of leaves) {
      const count = isOpen ? this.#ask(path, () => rule.count(id)) : 0
      if (count === this.#counts.get(path)) continue
      this.#hasChanged = true
      this.#counts.set(path, count)
      node.notifyNum = count
    }
  }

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
    this.#takeRules()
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

  /** The own counts of all paths that call now. */
  get lit(): ReadonlyMap<string, number> {
    return new Map([...this.#counts].filter(([, count]) => count))
  }

  /** Whether there is a number for the path, counted or shown. */
  has(path: string): boolean {
    this.#takeRules()
    return this.#nodes.has(path)
  }

  /** What its dot shows: the path's own count and all below it. */
  getTotal(path: string): number {
    return this.#nodes.get(path)?.notifyNum ?? this.getRedNum(path)
  }

  #expire(): void {
    this.#isStale = true
  }

  /** One feature's fault leaves the others their dots. */
  #ask(path = "", question: () => number | boolean): number {
    try {
      const answer = Number(question())
      this.#faults.delete(path)
      return answer
    } catch (error) {
      if (!this.#faults.has(path)) printLogException(error, `red dot ${path}`)
      this.#faults.add(path)
      return 0
    }
  }

  /** Screens come later than the rest, and their rules with them. */
  #takeRules(): void {
    while (this.#counted.length < redRules.length) {
      const rule = redRules[this.#counted.length]!
      const leaves = Array.from(rule.paths(), ([path, id]) => [this.#nodeOf(path), id, path] as const)
      this.#counted.push({ rule, leaves })
    }
  }

  /** The node of a counted path; all above it have one, too. */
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

function isReachable({ door }: RedRule): boolean {
  return typeof door === "function" ? door() : !door || ISN("RoleDataCache").CheckFuncOpen(door)
}

ISInclude.RedPointMgr = RedPointMgr
