import { ActivityType } from "../../../config/contract/activities"
import { HalloweenGoods } from "../../../config/contract/eventGoods"
import { isOpen } from "../common/gate"
import { isRoundNew } from "../common/marks"
import { announceDaily } from "../common/poster"
import { passRed, storeRed } from "../common/reds"
import { prizesOf } from "../draw/DrawDefine"
import { ActivityHalloweenEventDefine, CHOICE_SEEN, GIFT_SEEN, isChoosable, STORE_SEEN } from "./HalloweenDefine"

declare global {
  interface Singletons {
    ActivityHalloweenDataCache: ActivityHalloweenDataCache
  }
}

const { Halloween, HalloweenGift, HalloweenPass, HalloweenTurn } = ActivityType

/** The received state of the match-3 game, and the counts of the event's red dots. */
export class ActivityHalloweenDataCache {
  /** Ids of the unlocked chapters of the match-3 game. */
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

  /** 1 until the player has opened this round's gift pack. */
  GetGiftRed(): number {
    return isOpen(HalloweenGift) && isRoundNew(GIFT_SEEN, HalloweenGift) ? 1 : 0
  }

  /** 1 if the grand prize can be chosen and the player hasn't opened the choice in this round yet. */
  GetTurnSelectRed(): number {
    const draws = ISN("HorseCarnivalDataCache")
    const prize = prizesOf(HalloweenTurn).find(isChoosable)
    return prize && isRoundNew(CHOICE_SEEN, HalloweenTurn) && draws.canSelectReward(HalloweenTurn, prize.id) ? 1 : 0
  }
}
