/*
 * Announces the poster of children's day when it is created, and answers the hub's questions about
 * red dots. Nothing is stored: each count is worked out anew from the state of the activities.
 */
import { ActivityType } from "../../../config/contract/activities"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { STORE_SEEN } from "./ChildhoodDefine"

declare global {
  interface Singletons {
    ActivityChildhoodDataCache: ActivityChildhoodDataCache
  }
}

/** Counts the red dots of children's day. */
export class ActivityChildhoodDataCache {
  constructor() {
    announceDaily("ActivityChildhoodPopView", ActivityType.Childhood)
  }

  getPassRedNum(): number {
    return passRed(ActivityType.ChildhoodPass)
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, ActivityType.Childhood)
  }

  /**
   * A closed wheel counts as 0, whatever its data still says.
   */
  GetTurnRed(): number {
    const wheel = ActivityType.ChildhoodTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }
}
