import { BagEventDefine } from "../../hero/bag/BagDefine"
import { isRoundNew } from "../common/marks"
import { announceDaily } from "../common/poster"
import { passRed } from "../common/reds"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"
import { AutumnGoods, GIFT_SEEN } from "./AutumnDefine"

declare global {
  interface Singletons {
    ActivityAutumnDataCache: ActivityAutumnDataCache
  }
}

/** What the server said of the moon festival's own features, and how much there is to do in each. */
export class ActivityAutumnDataCache {
  /** How many cards the player may still give away. */
  send_times = 0
  readonly #cardChats = new Map<number, number>()

  constructor() {
    announceDaily("ActivityAutumnPopView", ActivityType.Autumn)
    countActivityRed(ActivityType.AutumnPass, () => this.getPassRedNum())
    countActivityRed(ActivityType.AutumnGift, () => this.GetGiftRed())
    normalEvent.on(BagEventDefine.GOODS_INFO_UPDATE, (_, gtid) => {
      if (gtid === AutumnGoods.PassItem) ISN("ActivityDataCache").UpdateMainRedByActType(ActivityType.AutumnPass)
    })
  }

  /** What has become of a card that somebody asks for or gives away in the chat. */
  GetCardRewardChatState(id: number): number | undefined {
    return this.#cardChats.get(id)
  }

  getPassRedNum(): number {
    return passRed(ActivityType.AutumnPass, AutumnGoods.PassItem)
  }

  /** 1 until the player has looked at this round's gift, for which there must be something to see. */
  GetGiftRed(): number {
    const state = ISN("ActivityDataCache").GetActivityInfo(ActivityType.AutumnGift)?.state
    const isShown = state === ActivityState.Preview || state === ActivityState.Open
    return isShown && ISN("PayDataCache").IsShowView() && isRoundNew(GIFT_SEEN, ActivityType.AutumnGift) ? 1 : 0
  }
}
