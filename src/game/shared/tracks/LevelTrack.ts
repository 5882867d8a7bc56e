import type { KV } from "../../../../build/generated/messages"
import { owned } from "../prices"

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

interface TrackInfo {
  readonly level: number
  readonly exp: number
  readonly skin_list: readonly KV[]
  readonly skill_use: number
}

/** A level that is fed with goods and gives some looks on the way, as the server told it last. */
export abstract class LevelTrack {
  curLevel = 0
  /** In all. */
  curexp = 0
  /** Not known before the first answer. */
  skin_list: KV[] | undefined
  /** The found look whose skill is in use. */
  skill_use = 0

  /** The goods that feed it: each is worth one experience. */
  abstract readonly food: number
  abstract get levels(): readonly TrackLevel[]

  levelAt(level: number): TrackLevel | undefined {
    return this.levels.find(row => row.level === level)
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
    return Number(this.curLevel > 0 && !!next && owned(this.food) >= next.expend_exp - this.curexp)
  }
}
