import type { Messages } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { heroKey } from "../../shared/heroKey"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { ActivityFrogEvent, FrogGoods, STORE_SEEN } from "./FrogDefine"

declare global {
  interface Singletons {
    ActivityFrogDataCache: ActivityFrogDataCache
  }
}

/** The result of a run of the hammer game. */
export interface MoleRun {
  readonly level: number
  readonly isWon: boolean
  readonly score: number
  /** Hearts left at the end. */
  readonly hearts: number
  /** Hearts at the start. */
  readonly maxHearts: number
  /** Points for each heart that is left. */
  readonly heartScore: number
  /** Number of defeated enemies by id. Index 0 is enemy 1. */
  readonly kills: readonly number[]
  /** How often the skill was used. */
  readonly skills: number
}

/** The state of the hammer game, and the red counts of the frog festival. */
export class ActivityFrogDataCache {
  /** The best scores of the open levels, by level id. Until the server replies, levels 1 to 6 are open. */
  readonly moleLevels = new Map([1, 2, 3, 4, 5, 6].map(level => [level, 0]))
  curMoleLevelId = 1
  curMoleHammer = 1
  /** The day of the event, from 1. */
  act_day = 1
  lastRun: MoleRun | null = null

  constructor() {
    announceDaily("ActivityFrogPopView", ActivityType.Frog, "server")
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, ActivityType.Frog)
  }

  getPassRedNum(): number {
    return passRed(ActivityType.FrogPass, FrogGoods.PassItem)
  }

  getTurnRedNum(): number {
    const wheel = ActivityType.FrogTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }

  /** The id of the challenge's first row. The rows of the challenge follow those of the levels. */
  get challengeLevelId(): number {
    return configMole_level.rows.find(({ challenge_level }) => challenge_level)?.id ?? 1
  }

  /** The level whose enemies appear in the challenge. */
  get openLevelID(): number {
    return Math.max(1, Math.min(this.act_day, this.challengeLevelId - 1))
  }

  setMoleInfo({ chapter_id_list, choose_hammer, act_day }: Messages["act.act_tang_mole_info_s2c"]): void {
    this.moleLevels.clear()
    for (const { k, v } of [...chapter_id_list].sort((a, b) => a.k - b.k)) this.moleLevels.set(k, v)
    this.curMoleHammer = choose_hammer || 1
    this.act_day = act_day
    // The last one is the challenge.
    const latest = [...this.moleLevels.keys()].at(-2)
    if (latest && latest !== StorageUtil.number(this.#latestKey)) {
      StorageUtil.set(this.#latestKey, latest)
      this.markNewLevel(true)
    }
    normalEvent.emit(ActivityFrogEvent.OnTangMoleHammerUpdate)
    normalEvent.emit(ActivityFrogEvent.OnTangMoleInfoBack)
  }

  /** Whether a level has opened that the player hasn't seen in the list yet. */
  get hasNewLevel(): boolean {
    return StorageUtil.isOn(this.#newKey)
  }

  /** Stores `hasNewLevel` on the device. */
  markNewLevel(on: boolean): void {
    StorageUtil.set(this.#newKey, Number(on))
    normalEvent.emit(ActivityFrogEvent.OnFrogGameNewLevelUpdate)
  }

  /** Stores that the player has visited a game. Returns true at the first visit. */
  noteVisit(game: "froggame" | "flappyfrog"): boolean {
    const key = heroKey(game)
    const isFirst = !StorageUtil.isOn(key)
    StorageUtil.set(key, 1)
    return isFirst
  }

  get #latestKey(): string {
    return heroKey("FrogGame_LatestLevel_")
  }

  get #newKey(): string {
    return heroKey("FrogGame_NewLevel_")
  }
}
