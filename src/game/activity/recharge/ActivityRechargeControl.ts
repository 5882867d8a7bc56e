import type { ActivityType } from "../../../config/contract/activities"
import { RechargeEventDefine } from "./RechargeDefine"

declare global {
  interface Singletons {
    ActivityRechargeControl: ActivityRechargeControl
  }
}

/** The messages of the lucky cat and of the pay rebate. Their views request the state when they open. */
export class ActivityRechargeControl {
  constructor() {
    const cache = ISN("ActivityRechargeDataCache")
    netManager.addEventListener("act.act_lucky_cat_info_s2c", message => cache.updateInfo(message))
    netManager.addEventListener("act.act_lucky_cat_report_s2c", message => cache.updateReport(message))
    netManager.addEventListener("act.act_lucky_cat_s2c", reply =>
      normalEvent.emit(RechargeEventDefine.OnActivityRebateLottery, reply),
    )
    netManager.addEventListener("act.act_pay_rebate_info_s2c", message => cache.updateBoxInfo(message))
  }

  send_24_82(act_type: ActivityType): void {
    netManager.send("act.act_lucky_cat_info_c2s", { act_type })
  }

  /** Requests a spin of the lucky cat. */
  send_24_83(act_type: ActivityType): void {
    netManager.send("act.act_lucky_cat_c2s", { act_type })
  }

  /** Requests the list of winners. */
  send_24_84(act_type: ActivityType): void {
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
