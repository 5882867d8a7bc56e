import type { Messages } from "../../../../build/generated/messages"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityFrogEvent, FrogGoods, STORE_SEEN } from "./FrogDefine"

declare global {
  interface Singletons {
    ActivityFrogDataCache: ActivityFrogDataCache
  }
}

/** How a run of the hammer game went. */
export interface MoleRun {
  readonly level: number
  readonly isWon: boolean
  readonly score: number
  readonly hearts: number
  /** As many there were at the start. */
  readonly mostHearts: number
  /** What each that is left is worth. */
  readonly heartScore: number
  /** By enemy, from the first. */
  readonly kills: readonly number[]
  readonly skills: number
}

/** What the server said of the frog festival. */
export class ActivityFrogDataCache {
  /** The open levels of the hammer game, with the best score of each. */
  readonly moleLevels = new Map<number, number>()
  curMoleLevelId = 1
  curMoleHammer = 1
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
    const pads = ActivityType.FrogTurn
    return isOpen(pads) ? ISN("HorseCarnivalDataCache").getRedNum(pads) : 0
  }

  /** The first of the rows that make up the challenge: it follows the levels. */
  get challengeLevelId(): number {
    return configMole_level.getDatas()?.find(({ challenge_level }) => challenge_level)?.id ?? 1
  }

  /** The level whose enemies come in a challenge. */
  get openLevelID(): number {
    return Math.max(1, Math.min(this.act_day, this.challengeLevelId - 1))
  }

  setMoleInfo({ chapter_id_list, choose_hammer, act_day }: Messages["act.act_tang_mole_info_s2c"]): void {
    this.moleLevels.clear()
    for (const { k, v } of [...chapter_id_list].sort((a, b) => a.k - b.k)) this.moleLevels.set(k, v)
    this.curMoleHammer = choose_hammer || 1
    this.act_day = act_day
    // The challenge is the highest.
    const latest = [...this.moleLevels.keys()].at(-2)
    if (latest && latest !== Number(StorageUtil.get(this.#latestKey, false))) {
      StorageUtil.set(this.#latestKey, latest)
      this.markNewLevel(true)
    }
    normalEvent.emit(ActivityFrogEvent.OnTangMoleHammerUpdate)
    normalEvent.emit(ActivityFrogEvent.OnTangMoleInfoBack)
  }

  /** A level has opened since the player last looked. */
  get hasNewLevel(): boolean {
    return Number(StorageUtil.get(this.#newKey, false)) === 1
  }

  markNewLevel(on: boolean): void {
    StorageUtil.set(this.#newKey, Number(on))
    normalEvent.emit(ActivityFrogEvent.OnFrogGameNewLevelUpdate)
  }

  /** Keeps that the player has been to a game, and tells whether that is the first time. */
  noteVisit(game: "froggame" | "flappyfrog"): boolean {
    const key = `${game}${ISN("RoleDataCache").GetRoleId()}`
    const isFirst = !StorageUtil.get(key, false)
    StorageUtil.set(key, 1)
    return isFirst
  }

  get #latestKey(): string {
    return `FrogGame_LatestLevel_${ISN("RoleDataCache").GetRoleId()}`
  }

  get #newKey(): string {
    return `FrogGame_NewLevel_${ISN("RoleDataCache").GetRoleId()}`
  }
}
