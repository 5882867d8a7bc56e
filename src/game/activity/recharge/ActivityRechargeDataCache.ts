import type { LuckyCatReport, Messages } from "../../../../build/generated/messages"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { BundleReward } from "../../trade/payment/PayDefine"
import { isOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { FREE_BOX, ladderOf, RechargeEventDefine } from "./RechargeDefine"

declare global {
  interface Singletons {
    ActivityRechargeDataCache: ActivityRechargeDataCache
  }
}

interface LuckyCatInfo {
  /** Turns that wait, and those that were used. */
  last_count: number
  use_count: number
  /** What has to be paid for the next turn, in hundredths; 0 when none can be had any more. */
  need_process: number
  report_list: readonly LuckyCatReport[]
}

const unknown: LuckyCatInfo = { last_count: 0, use_count: 0, need_process: 0, report_list: [] }
const [ALL, MORE] = [1, 2]

/** What the server said of the lucky cat and of the boxes of thanks. */
export class ActivityRechargeDataCache {
  readonly #cats = new Map<number, LuckyCatInfo>()
  #boxes = { opened: new Set<number>() as ReadonlySet<number>, paid: 0 }

  updateInfo({ act_type, ...info }: Messages["act.act_lucky_cat_info_s2c"]): void {
    this.#cats.set(act_type, { ...this.getInfo(act_type), ...info })
    normalEvent.emit(RechargeEventDefine.OnActivityRebateInfoUpdate)
  }

  updateReport({ act_type, type, report_list }: Messages["act.act_lucky_cat_report_s2c"]): void {
    const info = this.getInfo(act_type)
    if (type === ALL) this.#cats.set(act_type, { ...info, report_list })
    else if (type === MORE) this.#cats.set(act_type, { ...info, report_list: [...info.report_list, ...report_list] })
    normalEvent.emit(RechargeEventDefine.OnActivityRebateInfoUpdate)
  }

  updateBoxInfo({ got_reward, process }: Messages["act.act_pay_rebate_info_s2c"]): void {
    this.#boxes = { opened: new Set(got_reward), paid: process }
    normalEvent.emit(RechargeEventDefine.OnActivityRebateBox)
  }

  getInfo(act_type: number): LuckyCatInfo {
    return this.#cats.get(act_type) ?? unknown
  }

  /** The places of the lucky cat's next turn; those of the last when all are used. */
  get places(): Row<"Lucky_cat_reward">[] {
    const most = this.cat?.get_lucky_cat_count ?? 0
    return this.placesOf(Math.min(this.getInfo(ActivityType.LuckyCat).use_count + 1, most))
  }

  placesOf(turn: number): Row<"Lucky_cat_reward">[] {
    const group = groupOf(ActivityType.LuckyCat)
    const rows = configLucky_cat_reward.getDatas() ?? []
    return rows.filter(
      row => row.act_type === ActivityType.LuckyCat && row.activity_group === group && row.time === turn,
    )
  }

  get cat(): Row<"Lucky_cat"> | null | undefined {
    return configLucky_cat.getDataByKeys("type", ActivityType.LuckyCat, "group_id", groupOf(ActivityType.LuckyCat))
  }

  getBoxInfo() {
    const group = groupOf(ActivityType.PayRebate)
    const rows = (configPay_rebate_reward.getDatas() ?? []).filter(({ act_group }) => act_group === group)
    const { opened, paid } = this.#boxes
    return { opened, paid, ...ladderOf(rows, opened, paid) }
  }

  get hasFreeBox(): boolean {
    const box = ISN("PayDataCache").GetPayGiftInfo(FREE_BOX)
    return isOpen(ActivityType.PayRebate) && !!box && box.rewardState !== BundleReward.Claimed
  }

  getBoxdRed(): number {
    return isOpen(ActivityType.PayRebate) && (this.hasFreeBox || this.getBoxInfo().canOpen) ? 1 : 0
  }

  getCatRed(): number {
    return isOpen(ActivityType.LuckyCat) && this.getInfo(ActivityType.LuckyCat).last_count > 0 ? 1 : 0
  }
}

function groupOf(type: number): number {
  return ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg?.group_id ?? 0
}

countRed("ActivityPayRebate", () => ISN("ActivityRechargeDataCache").getBoxInfo().waiting)
