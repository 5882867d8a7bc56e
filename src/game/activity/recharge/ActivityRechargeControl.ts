import { requestWhenOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityRechargeDataCache } from "./ActivityRechargeDataCache"
import { RechargeEventDefine } from "./RechargeDefine"

declare global {
  interface Singletons {
    ActivityRechargeControl: ActivityRechargeControl
  }
}

/** Sends and receives the messages of the lucky cat and of the pay rebate. */
export class ActivityRechargeControl {
  constructor() {
    const cache = IS(ActivityRechargeDataCache)
    requestWhenOpen(type => this.send_24_82(type), ActivityType.LuckyCat)
    requestWhenOpen(() => this.send_24_89(), ActivityType.PayRebate)
    netManager.addEventListener("act.act_lucky_cat_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_lucky_cat_report_s2c", message => cache.updateReport(message))
    netManager.addEventListener("act.act_lucky_cat_s2c", reply =>
      normalEvent.emit(RechargeEventDefine.OnActivityRebateLottery, reply),
    )
    netManager.addEventListener("act.act_pay_rebate_info_s2c", message => cache.updateBoxInfo(message))
  }

  send_24_82(act_type: number): void {
    netManager.send("act.act_lucky_cat_info_c2s", { act_type })
  }

  /** Requests a spin of the lucky cat. */
  send_24_83(act_type: number): void {
    netManager.send("act.act_lucky_cat_c2s", { act_type })
  }

  /** Requests the list of winners. */
  send_24_84(act_type: number): void {
    netManager.send("act.act_lucky_cat_report_c2s", { act_type })
  }

  send_24_89(): void {
    netManager.send("act.act_pay_rebate_info_c2s", {})
  }

  /** Opens a box of the pay rebate. */
  send_24_90(reward_id: number): void {
    netManager.send("act.act_pay_rebate_get_reward_c2s", { reward_id })
  }
}
