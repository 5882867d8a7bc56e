import { ChapterType } from "../../../battle/enums"
import type { BattleData } from "../../../battle/runner/BattleData"
import { ChapterEventDefine } from "./ChapterEventDefine"

/**
 * Holds the next fight. A feature calls `reserve` before its request, then `fill` with the reply, or `release` if there
 * is none. `BattleMainCC` takes the fight from here.
 */
export class NextFight {
  #pending: ChapterType | 0 = 0
  #type = ChapterType.Main
  #typeBefore = ChapterType.Main
  #data: BattleData | null = null
  #isReplay = false

  /** The mode whose fight has been requested but not received. 0: none. */
  get currentLoadType(): ChapterType | 0 {
    return this.#pending
  }

  /** Whether a fight other than the main chapter is pending. Until it is received, no other fight can be requested. */
  get isTaken(): boolean {
    return !!this.#pending && this.#pending !== ChapterType.Main
  }

  /** The mode of the requested fight, or of the running one. */
  get chapterType(): ChapterType {
    return this.#type
  }

  /** The received fight, until the runner takes it. */
  get battleData(): BattleData | null {
    return this.#data
  }

  /** The pending request if a lost connection drops it. 0: none, or a request for a replay, which is sent again. */
  get droppedType(): ChapterType | 0 {
    return this.#isReplay ? 0 : this.#pending
  }

  /** The mode of a requested replay that hasn't been received. 0: none. */
  get pendingReplay(): ChapterType | 0 {
    return this.#isReplay ? this.#pending : 0
  }

  /**
   * Call this before requesting a fight. Replaces a pending request for the main chapter. Returns false while another
   * fight is pending.
   */
  reserve(type: ChapterType, isReplay = false): boolean {
    if (this.isTaken || type === this.#pending) return false
    this.#isReplay = isReplay
    this.#typeBefore = this.#type
    this.#type = this.#pending = type
    this.#data = null
    return true
  }

  /** Ends the wait for a reply. Returns false if no fight of this mode is pending. */
  release(type = this.#pending): boolean {
    if (!type || type !== this.#pending) return false
    this.#pending = 0
    return true
  }

  /** Cancels a requested fight. The running fight continues. */
  withdraw(type: ChapterType): void {
    if (this.release(type)) this.#type = this.#typeBefore
  }

  fill(data: BattleData): void {
    this.#pending = 0
    this.#data = data
    normalEvent.emit(ChapterEventDefine.FIGHT_COMES)
  }

  take(): BattleData | null {
    const data = this.#data
    this.#data = null
    return data
  }

  /** Returns to the main chapter after a fight of this mode. Returns false if another fight was requested since. */
  leave(type: ChapterType): boolean {
    if (type !== this.#type || this.#pending || this.#data) return false
    this.#type = ChapterType.Main
    return true
  }
}
