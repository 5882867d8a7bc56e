import { isOpen } from "../common/gate"
import { isRoundNew } from "../common/marks"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { prizesOf } from "../draw/DrawDefine"
import { ActivityType } from "../framework/ActivityDefine"
import {
  ActivityHalloweenEventDefine,
  CHOICE_SEEN,
  GIFT_SEEN,
  HalloweenGoods,
  isWish,
  STORE_SEEN,
} from "./HalloweenDefine"

declare global {
  interface Singletons {
    ActivityHalloweenDataCache: ActivityHalloweenDataCache
  }
}

const { Halloween, HalloweenGift, HalloweenPass, HalloweenTurn } = ActivityType

/** What the server said of the night of pumpkins, and how much there is to do. */
export class ActivityHalloweenDataCache {
  /** Chapters of the bead game that are open. */
  corvanChaperIdList: readonly number[] = []

  constructor() {
    netManager.addEventListener("act.act_halloween_match_3_info_s2c", ({ chapter_id }) => {
      this.corvanChaperIdList = chapter_id
      normalEvent.emit(ActivityHalloweenEventDefine.OnHolloweenChapterBack)
    })
    netManager.addEventListener("act.act_halloween_match_3_result_s2c", ({ result, chapter_id, step }) =>
      normalEvent.emit(ActivityHalloweenEventDefine.OnHolloweenChapterResult, result, chapter_id, step),
    )
    announceDaily("ActivityHalloweenPopView", Halloween)
  }

  checkChapterUnlock(chapter: number): boolean {
    return this.corvanChaperIdList.includes(chapter)
  }

  getPassRedNum(): number {
    return passRed(HalloweenPass, HalloweenGoods.PassItem)
  }

  GetStoreRed(): number {
    return storeRed(STORE_SEEN, Halloween)
  }

  /** 1 until the player has looked at this round's gift, as long as it is sold. */
  GetGiftRed(): number {
    return isOpen(HalloweenGift) && ISN("PayDataCache").IsShowView() && isRoundNew(GIFT_SEEN, HalloweenGift) ? 1 : 0
  }

  GetTurnRed(): number {
    return isOpen(HalloweenTurn) ? ISN("HorseCarnivalDataCache").getRedNum(HalloweenTurn) + this.GetTurnSelectRed() : 0
  }

  /** 1 until the player has seen that the grand prize can be chosen. */
  GetTurnSelectRed(): number {
    const draws = ISN("HorseCarnivalDataCache")
    const prize = prizesOf(HalloweenTurn).find(isWish)
    return prize && isRoundNew(CHOICE_SEEN, HalloweenTurn) && draws.canSelectReward(HalloweenTurn, prize.id) ? 1 : 0
  }
}
