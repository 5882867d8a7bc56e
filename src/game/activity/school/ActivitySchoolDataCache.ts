import { ActivityType } from "../../../config/contract/activities"
import { isOpen } from "../common/gate"
import { isRoundNew } from "../common/marks"
import { announceDaily } from "../common/poster"
import { SCHOOL_PASS, STORE_SEEN } from "./SchoolDefine"

declare global {
  interface Singletons {
    ActivitySchoolDataCache: ActivitySchoolDataCache
  }
}

/** Counts the red dots of the school event, and announces the event once a day. */
export class ActivitySchoolDataCache {
  constructor() {
    announceDaily("ActivitySchoolPopView", ActivityType.School)
  }

  /** Claimable level rewards count 1, and the extra box after the last level counts 1. */
  getPassRedNum(): number {
    if (!isOpen(ActivityType.SchoolPass)) return 0
    const passes = ISN("BattlePassDataCache")
    return Number(passes.checkRewardRP(SCHOOL_PASS) >= 0) + passes.checkAddRewardRP(SCHOOL_PASS)
  }

  /** 1 until the player has opened this round's store. Also counts before the start and after the end of the event. */
  GetStoreRed(): number {
    return Number(isRoundNew(STORE_SEEN, ActivityType.School))
  }

  GetTurnRed(): number {
    const wheel = ActivityType.SchoolTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }
}
