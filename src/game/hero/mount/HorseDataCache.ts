/*
 * Keeps what the server has told about mounts and derives levels, prices and red dots from it.
 * `HorseControl` writes the ridden mount and the talents, while the views and the red dots read
 * them. The handling of levels and looks comes from `LookTrack`.
 */
import type { KV } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../config/contract/functions"
import { HORSESHOE, OATS } from "../../../config/contract/goods"
import { countRed } from "../../../ui/red/countRed"
import { isKnown, type LookState, mounts } from "../../shared/looks/looks"
import { firstOf, owned } from "../../shared/prices"
import { LookTrack } from "../../shared/tracks/LookTrack"
import { LEVEL_RED, SKIN_RED, TALENT_RED } from "./HorseDefine"

declare global {
  interface Singletons {
    HorseDataCache: HorseDataCache
  }
}

/** The received state of the player's mounts. All mounts share one level and three talents. */
export class HorseDataCache extends LookTrack {
  override readonly food = OATS
  override readonly looks = mounts
  /** Id of the ridden mount. 0: none. */
  horse_id = 0
  talent_list: KV[] = []

  override get used(): number {
    return this.horse_id
  }

  override get levels() {
    return configMount_level.rows
  }

  getHorseState(id: number): LookState {
    return this.skinState(id)
  }

  getAllHorseState(id: number): LookState {
    return this.closetState(id)
  }

  checkHorseCanShow(id: number): boolean {
    return isKnown(configMount.getDataByKey(id))
  }

  /**
   * A talent without an entry counts as level 0.
   */
  getTalentLevel(id: number): number {
    return this.talent_list.find(({ k }) => k === id)?.v ?? 0
  }

  /**
   * The sum is also the key of `configMount_abilitycost`: talents at 4, 3 and 1 give 8, and row 8
   * holds the price and the chance of the next attempt.
   */
  getTotalLevel(): number {
    return this.talent_list.reduce((sum, { v }) => sum + v, 0)
  }

  /** The highest sum of all talent levels. */
  get highestTalentSum(): number {
    return configMount_abilitycost.rows.at(-1)?.total_level ?? 0
  }

  /**
   * Returns 1 if an attempt is affordable, otherwise 0. The test for a positive price keeps the
   * dot away where no goods are asked for.
   */
  checkEnableRP(): number {
    const total = this.getTotalLevel()
    const [, price] = firstOf(configMount_abilitycost.getDataByKey(total)?.cost)
    return Number(total < this.highestTalentSum && price > 0 && owned(HORSESHOE) >= price)
  }
}

/**
 * Looks the cache up at each call, because this module's body runs before `index.ts` registers the
 * class.
 */
const cache = () => ISN("HorseDataCache")
countRed(LEVEL_RED, () => cache().checkUpgradeRP(), OpenFunction.FUNC_MOUNT)
countRed(SKIN_RED, () => cache().checkSkinRP(), OpenFunction.FUNC_MOUNT)
countRed(TALENT_RED, () => cache().checkEnableRP(), OpenFunction.FUNC_MOUNT)
