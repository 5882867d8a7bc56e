import type { Messages } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { heroKey } from "../../shared/heroKey"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { ActivitySakuraEvent, SakuraGoods, STORE_SEEN } from "./SakuraDefine"

declare global {
  interface Singletons {
    ActivitySakuraDataCache: ActivitySakuraDataCache
  }
}

/** The state of the blossom festival, and the functions that count its red dots. */
export class ActivitySakuraDataCache {
  /** The puzzle that is selected in the list. Updates can change it while another puzzle is being played. */
  curLevelId = 1
  /** The puzzle on the board: the last one that the server has started. */
  playedLevel = 1
  /** The ids of the open puzzles, ascending. */
  openLevelList: readonly number[] = [1]
  /** The day of the event, from 1. */
  act_day = 1

  constructor() {
    announceDaily("ActivitySakuraPopView", ActivityType.Sakura, "server")
  }

  getPassRedNum(): number {
    return passRed(ActivityType.SakuraPass, SakuraGoods.PassItem)
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, ActivityType.Sakura)
  }

  GetTurnRed(): number {
    const wheel = ActivityType.SakuraTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }

  /** The number of claimable puzzle rewards, plus 1 for a new puzzle. */
  getGameRedNum(): number {
    const game = ActivityType.SakuraGame
    return ISN("ActivityDataCache").GetTaskRedNum(game) + Number(isOpen(game) && this.hasNewLevel)
  }

  setLevels({ act_day, chapter_info }: Messages["act.act_mini_game_info_s2c"]): void {
    this.act_day = act_day
    this.openLevelList = chapter_info.map(({ chapter_id }) => chapter_id).sort((a, b) => a - b)
    const latest = this.openLevelList.at(-1)
    if (latest && latest !== StorageUtil.number(this.#latestKey)) {
      StorageUtil.set(this.#latestKey, latest)
      this.markNewLevel(true)
    }
    normalEvent.emit(ActivitySakuraEvent.OnSakuraGameLevelUpdate)
  }

  /** Whether a puzzle has opened since the player last opened the list. */
  get hasNewLevel(): boolean {
    return StorageUtil.isOn(this.#newKey)
  }

  markNewLevel(on: boolean): void {
    StorageUtil.set(this.#newKey, Number(on))
    normalEvent.emit(ActivitySakuraEvent.OnSakuraGameNewLevelUpdate)
  }

  /** Whether the player has ever opened the list of puzzles. */
  get hasOpenedList(): boolean {
    return StorageUtil.isOn(this.#openedKey)
  }

  markListOpened(): void {
    StorageUtil.set(this.#openedKey, 1)
  }

  get #openedKey(): string {
    return heroKey("SakuraGame")
  }

  get #latestKey(): string {
    return heroKey("SakuraGame_LatestLevel_")
  }

  get #newKey(): string {
    return heroKey("SakuraGame_NewLevel_")
  }
}
