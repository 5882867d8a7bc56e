import { ChapterType } from "../../../battle/enums"
import type { BattleData } from "../../../battle/runner/BattleData"
import { ChapterEventDefine } from "./ChapterEventDefine"

/**
 * The one place where the next fight waits for the field. Whoever wants a fight reserves the place, fills it with what
 * the server answers or releases it, and the runner of the screen takes what is there.
 */
export class NextFight {
  #awaited: ChapterType | 0 = 0
  #type = ChapterType.Main
  #typeBefore = ChapterType.Main
  #data: BattleData | null = null

  /** The mode whose fight the server has yet to send; 0: none, the next may be asked for. */
  get currentLoadType(): ChapterType | 0 {
    return this.#awaited
  }

  /** The mode of the fight that runs or is asked for. */
  get chapterType(): ChapterType {
    return this.#type
  }

  /** The fight that is there, until the runner takes it. */
  get battleData(): BattleData | null {
    return this.#data
  }

  /** Keeps the place for the mode that is being asked for. False while another is on its way. */
  reserve(type: ChapterType): boolean {
    if (this.#awaited) return false
    this.#typeBefore = this.#type
    this.#type = this.#awaited = type
    this.#data = null
    return true
  }

  /** The server has answered, or never will. False when nobody waits for a fight of this mode. */
  release(type = this.#awaited): boolean {
    if (!type || type !== this.#awaited) return false
    this.#awaited = 0
    return true
  }

  /** Gives the place back when nothing comes of a fight that was asked for; what runs goes on. */
  withdraw(type: ChapterType): void {
    if (this.release(type)) this.#type = this.#typeBefore
  }

  fill(data: BattleData): void {
    this.#awaited = 0
    this.#data = data
    normalEvent.emit(ChapterEventDefine.FIGHT_COMES)
  }

  take(): BattleData | null {
    const data = this.#data
    this.#data = null
    return data
  }

  /** A fight of this mode is over, and the road goes on. False when another has been asked for since. */
  leave(type: ChapterType): boolean {
    if (type !== this.#type || this.#awaited || this.#data) return false
    this.#type = ChapterType.Main
    return true
  }
}
