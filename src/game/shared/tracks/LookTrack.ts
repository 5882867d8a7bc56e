import { printLogErr } from "../../../base/log"
import { LookState, type Looks } from "../looks/looks"
import { firstOf, owned } from "../prices"
import { LevelTrack } from "./LevelTrack"

/**
 * Common state of mounts, wings and artifacts. Their level unlocks some looks, and others are found. One of the found
 * looks gives the hero its skill.
 */
export abstract class LookTrack extends LevelTrack {
  abstract readonly looks: Looks
  /** The look in use. */
  abstract readonly used: number
  /** Whether the first level counts if several unlock the same look. Otherwise the last one does. */
  protected readonly firstUnlockCounts: boolean = true
  #unlocks: Map<number, number> | undefined
  /** Looks at a level that is missing in the tables, with that level. */
  readonly #missing = new Map<number, number>()

  checkSkinRP(): number {
    return Number(this.looks.list().some(id => this.skinState(id) === LookState.Affordable))
  }

  protected skinState(id: number): LookState {
    const row = this.looks.levelAt(id, this.getSkinLevelByID(id))
    if (!row) {
      this.#logMissing(id)
      return LookState.NotOwned
    }
    const isUsed = id === this.used
    if (!row.expend.length) return isUsed ? LookState.InUse : LookState.Top
    const [gtid, count] = firstOf(row.expend)
    if (owned(gtid) >= count) return LookState.Affordable
    if (isUsed) return LookState.InUse
    return row.attr.length ? LookState.Owned : LookState.NotOwned
  }

  /** Logs each missing level once, because red dots are counted often. */
  #logMissing(id: number): void {
    const level = this.getSkinLevelByID(id)
    if (this.#missing.get(id) === level) return
    this.#missing.set(id, level)
    printLogErr(`skinid=${id}`)
  }

  /** Returns only whether a look is owned or in use. */
  protected closetState(id: number): LookState {
    if (id === this.used) return LookState.InUse
    const unlockedAt = this.#unlockLevels.get(id)
    const isOwned = unlockedAt === undefined ? this.getSkinLevelByID(id) > 0 : this.curLevel >= unlockedAt
    return isOwned ? LookState.Owned : LookState.NotOwned
  }

  protected isTrackLook(id: number): boolean {
    return this.#unlockLevels.has(id)
  }

  /** The level that unlocks a look, by look id. */
  get #unlockLevels(): ReadonlyMap<number, number> {
    if (!this.#unlocks) {
      const rows = this.levels.filter(({ unlock }) => unlock)
      if (this.firstUnlockCounts) rows.reverse()
      this.#unlocks = new Map(rows.map(({ unlock, level }) => [unlock, level]))
    }
    return this.#unlocks
  }
}
