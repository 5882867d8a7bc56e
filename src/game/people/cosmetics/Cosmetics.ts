import type { CosmeticInfo } from "../../../../build/generated/messages"
import type { Event } from "../../../base/event"
import type { OpenRule } from "../../../config/columns"
import { TimeUtil } from "../../../core/util/TimeUtil"

/** The differences between titles, avatar frames and chat bubbles. */
interface Kind {
  /** The id that is worn before the first reply, and the one that replaces an expired id. */
  first: number
  expired: number
  event: Event<[]>
  rowOf(id: number): { open_time: OpenRule } | undefined
}

/** Stores the owned cosmetics of one kind and the worn one. Removes them when they expire. */
export abstract class Cosmetics {
  protected readonly owned = new Map<number, CosmeticInfo>()
  /** The ids that will expire. Those that were received after their expiry stay. */
  readonly #ending = new Set<number>()
  #timer = 0
  #worn: number

  constructor(private readonly kind: Kind) {
    this.#worn = kind.first
  }

  /** The worn id; 0 for none. */
  protected get worn(): number {
    return this.#worn
  }

  protected set worn(id: number) {
    this.#worn = id
    normalEvent.emit(this.kind.event)
  }

  /** Stores a received list. If `replaces` is set, removes everything else. */
  protected take(list: readonly CosmeticInfo[], replaces: boolean): void {
    if (replaces) this.owned.clear()
    for (const entry of list) this.owned.set(entry.cfg_id, entry)
    this.#watch()
  }

  updateRedState(id: number): void {
    const entry = this.owned.get(id)
    if (entry) entry.red_point = 0
    normalEvent.emit(this.kind.event)
  }

  /** Whether it is owned for a limited time. */
  checkHasTime(id: number): boolean {
    return this.timeOf(id) > 0
  }

  checkIsNew(id: number): boolean {
    return this.owned.get(id)?.red_point === 1
  }

  protected timeOf(id: number): number {
    return this.owned.get(id)?.end_time ?? 0
  }

  protected countNew(): number {
    return [...this.owned.values()].filter(({ red_point }) => red_point === 1).length
  }

  /** Whether the table has it and its `open_time` has come. */
  protected canShow(id: number): boolean {
    const row = this.kind.rowOf(id)
    return !!row && (!row.open_time.length || TimeUtil.checkOpenTime(row.open_time))
  }

  #watch(): void {
    this.#ending.clear()
    for (const { cfg_id, end_time } of this.owned.values()) if (end_time > TimeUtil.serverTime) this.#ending.add(cfg_id)
    normalTimer.stop(this.#timer)
    if (this.#ending.size) this.#timer = normalTimer.start(1, -1, () => this.#expire())
  }

  #expire(): void {
    for (const id of this.#ending) {
      if (this.timeOf(id) > TimeUtil.serverTime) continue
      this.#ending.delete(id)
      this.owned.delete(id)
      if (this.#worn === id) this.#worn = this.kind.expired
      normalEvent.emit(this.kind.event)
    }
    if (!this.#ending.size) normalTimer.stop(this.#timer)
  }
}
