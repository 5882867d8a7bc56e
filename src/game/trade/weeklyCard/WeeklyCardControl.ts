/*
 * Keeps `WeeklyCardDataCache` up to date by requesting the card's state and passing the answers to
 * `setInfo`. The listeners are added in the constructor, so updates are followed only once an
 * instance exists. Views call the two request methods and learn of the result through the event
 * that `setInfo` emits.
 */
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { ActivityEventDefine } from "../../activity/framework/ActivityDefine"
import { PayEventDefine } from "../payment/PayDefine"

declare global {
  interface Singletons {
    WeeklyCardControl: WeeklyCardControl
  }
}

/** Requests the state of the weekly card whenever it may have changed. */
export class WeeklyCardControl {
  constructor() {
    const cache = ISN("WeeklyCardDataCache")
    netManager.addEventListener("act.act_week_card_info_s2c", cache.setInfo, cache)
    // The answer itself isn't read. The claimed reward shows up in the full state that is
    // requested here.
    netManager.addEventListener("act.act_week_card_reward_s2c", () => this.reqWeeklyCardInfo())
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => this.#requestIfOpen())
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      if (type === ActivityType.WeeklyCard) this.#requestIfOpen()
    })
    // The server doesn't send the card's state after a purchase.
    normalEvent.on(PayEventDefine.PAY_INFO_UPDATE, changed => {
      const { bundle } = cache
      // `changed` is looked up by bundle id, so purchases of other bundles cause no request.
      if (bundle && changed[bundle.id]) this.reqWeeklyCardInfo()
    })
  }

  reqWeeklyCardInfo(): void {
    netManager.send("act.act_week_card_info_c2s", {})
  }

  reqWeeklyCardReward(reward_id: number): void {
    netManager.send("act.act_week_card_reward_c2s", { reward_id })
  }

  #requestIfOpen(): void {
    if (ISN("WeeklyCardDataCache").activity?.state === ActivityState.Open) this.reqWeeklyCardInfo()
  }
}
