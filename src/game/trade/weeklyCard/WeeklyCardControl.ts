import { ActivityEventDefine, ActivityState, ActivityType } from "../../activity/framework/ActivityDefine"
import { PayEventDefine } from "../payment/PayDefine"
import { WeeklyCardDataCache } from "./WeeklyCardDataCache"

declare global {
  interface Singletons {
    WeeklyCardControl: WeeklyCardControl
  }
}

/** Asks for the weekly card whenever it may have changed. */
export class WeeklyCardControl {
  constructor() {
    const cache = IS(WeeklyCardDataCache)
    netManager.addEventListener("act.act_week_card_info_s2c", cache.setInfo, cache)
    netManager.addEventListener("act.act_week_card_reward_s2c", () => this.reqWeeklyCardInfo())
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.#ask())
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      if (type === ActivityType.WeeklyCard) this.#ask()
    })
    // The server doesn't tell by itself that the card was bought.
    normalEvent.on(PayEventDefine.PAY_INFO_UPDATE, changed => {
      const { bundle } = cache
      if (bundle && changed[bundle.id]) this.reqWeeklyCardInfo()
    })
  }

  reqWeeklyCardInfo(): void {
    netManager.send("act.act_week_card_info_c2s", {})
  }

  reqWeeklyCardReward(reward_id: number): void {
    netManager.send("act.act_week_card_reward_c2s", { reward_id })
  }

  #ask(): void {
    if (IS(WeeklyCardDataCache).activity?.state === ActivityState.Open) this.reqWeeklyCardInfo()
  }
}
