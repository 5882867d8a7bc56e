import type { Messages } from "../../../../build/generated/messages"
import { DAY } from "../../../base/seconds"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { BundleReward, GiftType } from "../../../config/contract/bundles"
import type { Row } from "../../../config/Tables"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countActivityRed } from "../../activity/framework/activityReds"
import { FREE_GIFT, WeeklyCardEventDefine } from "./WeeklyCardDefine"

declare global {
  interface Singletons {
    WeeklyCardDataCache: WeeklyCardDataCache
  }
}

/** The `act_group` of the rows that belong to the card. */
const GROUP = 1

/** The weekly card, which gives a reward for each day of its event. */
export class WeeklyCardDataCache {
  isCardBuyed = false
  /** States of the rewards by row id. */
  readonly rewardGainRecord = new Map<number, number>()

  constructor() {
    countActivityRed(ActivityType.WeeklyCard, () => this.getRedNum())
  }

  setInfo({ is_buy, status_list }: Messages["act.act_week_card_info_s2c"]): void {
    this.isCardBuyed = is_buy === 1
    this.rewardGainRecord.clear()
    for (const { k, v } of status_list) this.rewardGainRecord.set(k, v)
    normalEvent.emit(WeeklyCardEventDefine.WEEKLYCARD_UPDATE_LIST)
  }

  get activity() {
    return ISN("ActivityDataCache").GetActivityInfo(ActivityType.WeeklyCard)
  }

  get rows(): Row<"Weekly_card">[] {
    return this.activity ? configWeekly_card.rows.filter(({ act_group }) => act_group === GROUP) : []
  }

  /** The current day of the event, from 1. 0 without an event. */
  get day(): number {
    const { activity } = this
    if (!activity) return 0
    const { start_time } =
      activity.state_time.get(activity.state) ?? activity.state_time.get(ActivityState.Open) ?? activity
    return Math.ceil((TimeUtil.serverTime - start_time) / DAY)
  }

  get bundle(): Row<"Pay_mall"> | undefined {
    const round = this.activity?.round ?? 0
    return ISN("PayDataCache").GetAcivityGift(GiftType.WeeklyCard, ActivityType.WeeklyCard, round)[0]
  }

  get hasFreeGift(): boolean {
    const gift = ISN("PayDataCache").GetPayGiftInfo(FREE_GIFT)
    return this.activity?.state === ActivityState.Open && !!gift && gift.rewardState !== BundleReward.Claimed
  }

  isClaimed(row: number): boolean {
    return this.rewardGainRecord.get(row) === BundleReward.Claimed
  }

  /** The red dot count of the card's rewards and the free gift. */
  get sheetRed(): number {
    return this.getRedNum() + Number(this.hasFreeGift)
  }

  getRedNum(): number {
    if (!this.isCardBuyed || !this.activity) return 0
    return Number(this.rows.some(({ id, day }) => day <= this.day && !this.isClaimed(id)))
  }

  /** Returns the summed rewards of some rows, by goods id. */
  sumOf(rows: readonly Row<"Weekly_card">[]): [gtid: number, count: number][] {
    const sums = new Map<number, number>()
    for (const [gtid, count] of rows.flatMap(({ reward }) => reward)) sums.set(gtid, (sums.get(gtid) ?? 0) + count)
    return [...sums].filter(([, count]) => count).sort(([a], [b]) => a - b)
  }
}
