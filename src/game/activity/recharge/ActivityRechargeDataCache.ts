/*
 * Keeps what the server sent about the lucky cat and the pay rebate, and combines it with the
 * config tables on request. `ActivityRechargeControl` hands the messages to the update methods,
 * which store the state first and then emit an event, so listeners read the new values. The
 * getters compute their results afresh on each call and limit the config rows to the group of the
 * activity's current round.
 */
import type { LuckyCatReport, Messages } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { BundleReward, GiftBundle } from "../../../config/contract/bundles"
import { WinnerUpdate } from "../../../config/contract/eventGames"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { isOpen } from "../common/gate"
import { ladderOf, RechargeEventDefine } from "./RechargeDefine"

declare global {
  interface Singletons {
    ActivityRechargeDataCache: ActivityRechargeDataCache
  }
}

interface LuckyCatInfo {
  /** The number of spins that the player can make now. */
  last_count: number
  /** The number of spins made. */
  use_count: number
  /** The amount to pay until the next spin, in hundredths. 0: all spins are earned. */
  need_process: number
  report_list: readonly LuckyCatReport[]
}

/**
 * Shared by all activities without state. The update methods build new objects by spreading and
 * leave this one unchanged.
 */
const emptyInfo: LuckyCatInfo = { last_count: 0, use_count: 0, need_process: 0, report_list: [] }

/** The received state of the lucky cat and of the pay rebate. */
export class ActivityRechargeDataCache {
  readonly #cats = new Map<number, LuckyCatInfo>()
  #boxes = { opened: new Set<number>() as ReadonlySet<number>, paid: 0 }

  updateInfo({ act_type, ...info }: Messages["act.act_lucky_cat_info_s2c"]): void {
    // Merged over the previous state, so a field that the message lacks, such as a list of winners
    // received earlier, isn't lost.
    this.#cats.set(act_type, { ...this.getInfo(act_type), ...info })
    normalEvent.emit(RechargeEventDefine.OnActivityRebateInfoUpdate)
  }

  updateReport({ act_type, type, report_list }: Messages["act.act_lucky_cat_report_s2c"]): void {
    const info = this.getInfo(act_type)
    // Another update type leaves the list as it is, but the event is still emitted.
    if (type === WinnerUpdate.Replace) this.#cats.set(act_type, { ...info, report_list })
    else if (type === WinnerUpdate.Append)
      this.#cats.set(act_type, { ...info, report_list: [...info.report_list, ...report_list] })
    normalEvent.emit(RechargeEventDefine.OnActivityRebateInfoUpdate)
  }

  updateBoxInfo({ got_reward, process }: Messages["act.act_pay_rebate_info_s2c"]): void {
    // The message carries the whole state: the new set replaces the old one and isn't added to it.
    this.#boxes = { opened: new Set(got_reward), paid: process }
    normalEvent.emit(RechargeEventDefine.OnActivityRebateBox)
  }

  getInfo(act_type: ActivityType): LuckyCatInfo {
    return this.#cats.get(act_type) ?? emptyInfo
  }

  /** The slots of the lucky cat's next spin. After the last spin, still its slots. */
  get nextSlots(): Row<"Lucky_cat_reward">[] {
    // With 10 spins in all, 3 made gives the slots of spin 4, and 10 made gives those of spin 10
    // again. Without settings the result is spin 0.
    const most = this.cat?.get_lucky_cat_count ?? 0
    return this.slotsOf(Math.min(this.getInfo(ActivityType.LuckyCat).use_count + 1, most))
  }

  slotsOf(spin: number): Row<"Lucky_cat_reward">[] {
    const group = groupOf(ActivityType.LuckyCat)
    const rows = configLucky_cat_reward.rows
    // The order of the config rows is kept, and it matters: a row's index in the result is its
    // place on the wheel.
    return rows.filter(
      row => row.act_type === ActivityType.LuckyCat && row.activity_group === group && row.time === spin,
    )
  }

  /** The settings of the current round. */
  get cat(): Row<"Lucky_cat"> | null | undefined {
    return configLucky_cat.getDataByKeys("type", ActivityType.LuckyCat, "group_id", groupOf(ActivityType.LuckyCat))
  }

  getBoxInfo() {
    const group = groupOf(ActivityType.PayRebate)
    // Rows of other rounds must be left out before `ladderOf` runs, or they would count as reached
    // or waiting.
    const rows = configPay_rebate_reward.rows.filter(({ act_group }) => act_group === group)
    const { opened, paid } = this.#boxes
    return { opened, paid, ...ladderOf(rows, opened, paid) }
  }

  get hasFreeBox(): boolean {
    const box = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.FreeBox)
    // Without an entry in the payment cache there is no free box to claim.
    return !!box && box.rewardState !== BundleReward.Claimed
  }

  getBoxdRed(): number {
    return isOpen(ActivityType.PayRebate) && (this.hasFreeBox || this.getBoxInfo().canOpen) ? 1 : 0
  }
}

function groupOf(type: ActivityType): number {
  // Falls back to group 0 while the activity or its round is unknown.
  return ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg?.group_id ?? 0
}

// Counts the ladder's boxes that are paid for and unopened. The free box isn't part of this
// number.
countRed("ActivityPayRebate", () => ISN("ActivityRechargeDataCache").getBoxInfo().waiting)
