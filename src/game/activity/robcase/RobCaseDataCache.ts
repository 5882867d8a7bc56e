import { BagEventDefine } from "../../hero/bag/BagDefine"
import { isOpen } from "../common/gate"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { ActivityType } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"
import { RobCaseGoods, STORE_SEEN } from "./RobCaseDefine"

declare global {
  interface Singletons {
    RobCaseDataCache: RobCaseDataCache
  }
}

/** The candy robbery: how much there is to do. */
export class RobCaseDataCache {
  /** How many places the purchases have that were shared in the chat, by group. */
  readonly chatGroupInfo = new Map<number, number>()

  constructor() {
    announceDaily("RobCasePopView", ActivityType.RobCase)
    countActivityRed(ActivityType.RobCase, () => this.getPassRedNum() + this.GetStoreRed() + this.GetTurnRed())
    normalEvent.on(BagEventDefine.GOODS_INFO_UPDATE, (_, gtid) => {
      if (gtid in RobCaseGoods) ISN("ActivityDataCache").UpdateMainRedByActType(ActivityType.RobCase)
    })
  }

  getPassRedNum(): number {
    return passRed(ActivityType.RobCasePass, RobCaseGoods.PassItem)
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, ActivityType.RobCase)
  }

  GetTurnRed(): number {
    const wheel = ActivityType.RobCaseTurn
    return isOpen(wheel) ? ISN("HorseCarnivalDataCache").getRedNum(wheel) : 0
  }

  GetGroupChatInfo(group: number): number | undefined {
    return this.chatGroupInfo.get(group)
  }
}
