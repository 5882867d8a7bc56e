import type { ActivityType } from "../../../config/contract/activities"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { heroKey } from "../../shared/heroKey"
import { isOpen } from "../common/gate"

declare global {
  interface Singletons {
    RankingRushDataCache: RankingRushDataCache
  }
}

/** The storage key of the round that the player has opened last. */
const keyOf = (type: ActivityType) => `${heroKey("RankingRushRed_")}_${type}`

const roundOf = (type: ActivityType) => ISN("ActivityDataCache").GetActivityInfo(type)?.round

/** Stores which rounds of the races the player has opened. */
export class RankingRushDataCache {
  /** 1 until the player has opened this round of a race. */
  getRed(type: ActivityType): number {
    return isOpen(type) && StorageUtil.get(keyOf(type), false) !== String(roundOf(type)) ? 1 : 0
  }

  setRed(type: ActivityType): void {
    const round = roundOf(type)
    if (round !== undefined) StorageUtil.set(keyOf(type), round)
  }
}
