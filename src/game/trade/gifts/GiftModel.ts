import type { Row } from "../../../config/Tables"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { isView } from "../../../ui/view/enterViews"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { ActivityState, ActivityType } from "../../activity/framework/ActivityDefine"
import { BundleReward, GiftType } from "../payment/PayDefine"

declare global {
  interface Singletons {
    GiftModel: GiftModel
  }
}

/** What the program itself knows of the bundles in the gifts' window. */
export const GiftBundle = { Morning: 10604, PiggyBank: 19001, Box: 19009, Chest: 19010 } as const

/** Its row of `Acticity_sheet`. */
export const PIGGY_BANK = 1
/** Points of the day that fill the piggy bank. */
const FULL = 100
const { AccRechargeDaily, AccRechargeTotal, AccRechargeDay } = ActivityType
/** In `open` of a sheet: a function has to be open, or an activity to run. */
const [BY_FUNCTION, BY_ACTIVITY] = [1, 2]

/** Counts what there is to do in the gifts' window, for its tabs and for the button that leads there. */
export class GiftModel {
  /** What waits behind each row of `Acticity_sheet`. Features with screens of their own enter theirs. */
  readonly sheetReds = new Map<number, () => number>([
    [PIGGY_BANK, () => Number(this.isPiggyNew())],
    [2, () => freeRed(GiftBundle.Box)],
    [3, () => freeRed(GiftBundle.Chest)],
    [4, optionRed],
    [5, () => ISN("ActivityRechargeDataCache").getBoxdRed()],
    [6, () => ISN("WeeklyCardDataCache").sheetRed],
    [7, () => ISN("ActivityRechargeDataCache").getCatRed()],
    [8, () => tasksRed(AccRechargeDaily) + tasksRed(AccRechargeTotal) + tasksRed(AccRechargeDay)],
    [9, () => tasksRed(ActivityType.AccRechargeTotal2)],
    [10, () => tasksRed(ActivityType.AccRechargeDay2)],
  ])

  /** The sheets that can be opened now, in their order. */
  get openSheets(): Row<"Acticity_sheet">[] {
    return (configActicity_sheet.getDatas() ?? [])
      .filter(row => isView(row.view) && isOpen(row))
      .sort((a, b) => a.view_rank - b.view_rank)
  }

  /** The passes, the funds. */
  getPassRed(): number {
    return ISN("BattlePassDataCache").getMainRed() + Number(ISN("FundDataCache").checkFund())
  }

  /** The cards, and the gift of the morning. */
  getCardRed(): number {
    // Some servers keep no record of the gift before it is first taken.
    const isTaken = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Morning)?.rewardState === BundleReward.Claimed
    return Number(ISN("PrivilegeDataCache").checkAnyPrivilegeCardCanFetch()) + Number(!isTaken)
  }

  getSheetRed(id: number): number {
    return this.sheetReds.get(id)?.() ?? 0
  }

  getSheetsRed(): number {
    return this.openSheets.filter(({ id }) => this.getSheetRed(id) > 0).length
  }

  getRed(): number {
    return this.getPassRed() + this.getCardRed() + this.getSheetsRed()
  }

  /** Whoever has looked at the full piggy bank isn't reminded again today. */
  setPiggySeen(): void {
    if (this.isPiggyNew()) StorageUtil.set(piggyKey(), TimeUtil.getServerOpenDay())
  }

  /** Whether the piggy bank is full, and nobody has bought it or looked at it today. */
  isPiggyNew(): boolean {
    const info = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.PiggyBank)
    const state = ISN("ActivityDataCache").GetActivityInfo(ActivityType.PiggyBank)?.state
    if (!info || info.bought_times || state !== ActivityState.Open || ISN("TaskDataCache").GetDailyPoint() < FULL)
      return false
    return StorageUtil.get(piggyKey()) !== TimeUtil.getServerOpenDay()
  }
}

function piggyKey(): string {
  return `PiggyBankSeen${ISN("RoleDataCache").GetRoleId()}`
}

function isOpen({ id, open: [kind, value = 0] }: Row<"Acticity_sheet">): boolean {
  // The pig is sold only while its event runs, whatever opens the row.
  if (id === PIGGY_BANK && !ISN("ActivityDataCache").GetActivityInfo(ActivityType.PiggyBank)?.state) return false
  if (kind === BY_FUNCTION) return ISN("RoleDataCache").CheckFuncOpen(value)
  return kind !== BY_ACTIVITY || !!ISN("ActivityDataCache").GetActivityInfo(value)?.state
}

/** 1 while a bundle that costs nothing waits. */
function freeRed(bundle: number): number {
  const info = ISN("PayDataCache").GetPayGiftInfo(bundle)
  return info && info.rewardState !== BundleReward.Claimed ? 1 : 0
}

function tasksRed(type: ActivityType): number {
  return ISN("ActivityDataCache").GetTaskRedNum(type)
}

function optionRed(): number {
  const { type = 0, round = 0 } = ISN("ActivityDataCache").GetActivityInfo(ActivityType.OptionGift) ?? {}
  const [free] = ISN("PayDataCache").GetAcivityGift(GiftType.Activity, type, round)
  return free ? freeRed(free.id) : 0
}

countRed("recharge_gift", () => ISN("GiftModel").getRed(), OpenFunction.FUNC_RECHARGE_GIFT)
