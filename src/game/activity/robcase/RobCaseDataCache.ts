/*
 * Works out the red dot counts of the pass, the store and the wheel with shared helpers, and
 * arranges the daily poster when it is constructed. It stores no counts: each call works them out
 * afresh.
 */
import { ActivityType } from "../../../config/contract/activities"
import { RobCaseGoods } from "../../../config/contract/eventGoods"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { STORE_SEEN } from "./RobCaseDefine"

declare global {
  interface Singletons {
    RobCaseDataCache: RobCaseDataCache
  }
}

/** Counts the red dots of the candy robbery, and announces the event once a day. */
export class RobCaseDataCache {
  constructor() {
    announceDaily("RobCasePopView", ActivityType.RobCase)
  }

  getPassRedNum(): number {
    return passRed(ActivityType.RobCasePass, RobCaseGoods.PassItem)
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, ActivityType.RobCase)
  }

  GetTurnRed(): number {
    const wheel = ActivityType.RobCaseTurn
    // A wheel that is not open counts as 0, and the other cache is not asked then.
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }
}
