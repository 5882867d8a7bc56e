import type { KV } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { LookState, type Looks } from "../looks/looks"
import { firstOf, owned } from "../prices"

type Pairs = readonly (readonly number[])[]

export interface TrackLevel {
  readonly level: number
  /** Experience in all at which it is reached. */
  readonly expend_exp: number
  readonly attr: Pairs
  readonly base_skill: readonly (readonly [skill: number, level: number])[]
  /** The look that it gives; 0: none. */
  readonly unlock: number
}

export interface TrackInfo {
  readonly level: number
  readonly exp: number
  readonly skin_list: readonly KV[]
  readonly skill_use: number
}

/**
 * What mounts and artifacts have in common: a level that is fed with goods and gives some looks on the way, others that
 * are found, and the skill of one of those. All of it is as the server told it last.
 */
export abstract class LevelTrack {
  curLevel = 0
  /** In all. */
  curexp = 0
  /** Not known before the first answer. */
  skin_list: KV[] | undefined
  /** The found look whose skill is in use. */
  skill_use = 0
  #unlocks: Map<number, number> | undefined

  /** The goods that feed it: each is worth one experience. */
  abstract readonly food: number
  abstract readonly looks: Looks
  /** The look in use. */
  abstract readonly used: number
  protected abstract readonly reds: { readonly level: string; readonly look: string }
  abstract get levels(): readonly TrackLevel[]
  /** Whether the first level that gives a look counts, where several name it. */
  protected readonly firstUnlockCounts: boolean = true

  levelAt(level: number): TrackLevel | undefined {
    return this.levels[level - 1]
  }

  /** Takes in what the server tells, and answers whether a level was reached and which look is new. */
  takeInfo({ level, exp, skin_list, skill_use }: TrackInfo): { hasRisen: boolean; found: number } {
    const hasRisen = level !== this.curLevel && level !== 1 && this.curLevel !== 0
    const before = this.skin_list
    const isLonger = !!before && skin_list.length === before.length + 1
    const found = (isLonger && skin_list.find(({ k }) => !before.some(known => known.k === k))?.k) || 0
    this.skin_list = [...skin_list]
    this.curexp = exp
    this.curLevel = level
    this.skill_use = skill_use
    return { hasRisen, found }
  }

  getSkinLevelByID(id: number): number {
    return this.skin_list?.find(({ k }) => k === id)?.v ?? 0
  }

  checkUpgradeRP(): number {
    const next = this.levelAt(this.curLevel + 1)
    const isReady = this.curLevel > 0 && !!next && owned(this.food) >= next.expend_exp - this.curexp
    ISN("RedPointMgr").changeValue(this.reds.level, isReady)
    return Number(isReady)
  }

  checkSkinRP(): number {
    const isReady = this.looks.list().some(id => this.skinState(id) === LookState.Affordable)
    ISN("RedPointMgr").changeValue(this.reds.look, isReady)
    return Number(isReady)
  }

  protected skinState(id: number): LookState {
    const row = this.looks.levelAt(id, this.getSkinLevelByID(id))
    if (!row) {
      printLogErr(`skinid=${id}`)
      return LookState.NotOwned
    }
    const isUsed = id === this.used
    if (!row.expend.length) return isUsed ? LookState.InUse : LookState.Top
    const [gtid, count] = firstOf(row.expend)
    if (owned(gtid) >= count) return LookState.Affordable
    if (isUsed) return LookState.InUse
    return row.attr.length ? LookState.Owned : LookState.NotOwned
  }

  /** Only whether it is there, and worn. */
  protected closetState(id: number): LookState {
    if (id === this.used) return LookState.InUse
    const unlockedAt = this.#unlockLevels.get(id)
    const isOwned = unlockedAt === undefined ? this.getSkinLevelByID(id) > 0 : this.curLevel >= unlockedAt
    return isOwned ? LookState.Owned : LookState.NotOwned
  }

  protected isTrackLook(id: number): boolean {
    return this.#unlockLevels.has(id)
  }

  /** The level at which the track gives each of its looks. */
  get #unlockLevels(): ReadonlyMap<number, number> {
    if (!this.#unlocks) {
      const rows = this.levels.filter(({ unlock }) => unlock)
      if (this.firstUnlockCounts) rows.reverse()
      this.#unlocks = new Map(rows.map(({ unlock, level }) => [unlock, level]))
    }
    return this.#unlocks
  }
}
