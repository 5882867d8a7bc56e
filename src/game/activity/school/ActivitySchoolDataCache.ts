import { isOpen } from "../common/gate"
import { isRoundNew } from "../common/marks"
import { announceDaily } from "../common/poster"
import { ActivityType } from "../framework/ActivityDefine"
import { SCHOOL_PASS, STORE_SEEN } from "./SchoolDefine"

declare global {
  interface Singletons {
    ActivitySchoolDataCache: ActivitySchoolDataCache
  }
}

/** How much there is to do in the school term. */
export class ActivitySchoolDataCache {
  constructor() {
    announceDaily("ActivitySchoolPopView", ActivityType.School)
  }

  /** A level and the box behind the last one count one each. */
  getPassRedNum(): number {
    if (!isOpen(ActivityType.SchoolPass)) return 0
    const passes = ISN("BattlePassDataCache")
    return Number(passes.checkRewardRP(SCHOOL_PASS) >= 0) + passes.checkAddRewardRP(SCHOOL_PASS)
  }

  /** 1 until the player has looked at this round's store, which opens before the term and closes after it. */
  GetStoreRed(): number {
    return Number(isRoundNew(STORE_SEEN, ActivityType.School))
  }

  GetTurnRed(): number {
    const wheel = ActivityType.SchoolTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }
}
