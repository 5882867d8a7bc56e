import type { KV } from "../../../../build/generated/messages"
import type { Pairs } from "../../../config/pairs"
import { owned } from "../prices"

export interface TrackLevel {
  readonly level: number
  /** Total experience at which the level is reached. */
  readonly expend_exp: number
  readonly attr: Pairs
  readonly base_skill: readonly (readonly [skill: number, level: number])[]
  /** Id of the look that the level unlocks. 0: none. */
  readonly unlock: number
}

interface TrackInfo {
  readonly level: number
  readonly exp: number
  readonly skin_list: readonly KV[]
  readonly skill_use: number
}

/** The received state of a level that rises with goods. Some levels unlock looks. */
export abstract class LevelTrack {
  curLevel = 0
  /** Total experience. */
  curexp = 0
  /** Ids and levels of the found looks. Undefined until received. */
  skin_list: KV[] | undefined
  /** Id of the found look whose skill is in use. */
  skill_use = 0

  /** Id of the goods that raise the level. Each gives 1 experience. */
  abstract readonly food: number
  abstract get levels(): readonly TrackLevel[]

  levelAt(level: number): TrackLevel | undefined {
    return this.levels.find(row => row.level === level)
  }

  /** Stores a received state. Returns whether the level has risen, and the id of a new look. 0: none. */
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
    return Number(this.curLevel > 0 && !!next && owned(this.food) >= next.expend_exp - this.curexp)
  }
}
