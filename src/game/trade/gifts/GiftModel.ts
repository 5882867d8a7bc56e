import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { BundleReward, GiftBundle, GiftType } from "../../../config/contract/bundles"
import { OpenFunction } from "../../../config/contract/functions"
import type { Row } from "../../../config/Tables"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countRed } from "../../../ui/red/countRed"
import { isView } from "../../../ui/view/enterViews"
import { TaskEventDefine } from "../../hub/task/TaskDefine"
import { heroKey } from "../../shared/heroKey"
import { PrivilegeEventDefine } from "../privilege/PrivilegeDefine"

declare global {
  interface Singletons {
    GiftModel: GiftModel
  }
}

/** The id of the piggy bank in `Acticity_sheet`. */
export const PIGGY_BANK = 1
/** The points from daily tasks at which the piggy bank is full. */
const FULL_POINTS = 100

/** The stored state of the piggy bank's red dot. */
enum PiggyRed {
  NotFull = 0,
  /** Full, and not opened from `RechargeGiftView` since. */
  Full = 1,
  Seen = 2,
}

/** The first value of the column `open`: the entry needs an open function, or a running activity. */
enum Condition {
  Function = 1,
  Activity = 2,
}

/** Counts the red dots of `RechargeGiftView`, for its tabs and for its button on the main screen. */
export class GiftModel {
  /** Functions that count the red dot of an entry, by id of `Acticity_sheet`. Other features add theirs here. */
  readonly sheetReds = new Map<number, () => number>([
    [PIGGY_BANK, () => Number(this.isPiggyNew())],
    [2, () => freeRed(GiftBundle.Box)],
    [3, () => freeRed(GiftBundle.Chest)],
    [4, optionRed],
    [5, () => ISN("ActivityRechargeDataCache").getBoxdRed()],
    [6, () => ISN("WeeklyCardDataCache").sheetRed],
  ])

  constructor() {
    normalEvent.on(TaskEventDefine.TASK_DAILY_UPDATE, this.#updatePiggyRed, this)
    normalEvent.on(PrivilegeEventDefine.ACITVITY_RED_UPDATE, this.#updatePiggyRed, this)
  }

  /** The available rows of `Acticity_sheet`, sorted for display. */
  get openSheets(): Row<"Acticity_sheet">[] {
    return configActicity_sheet.rows
      .filter(row => isView(row.view) && isOpen(row))
      .sort((a, b) => a.view_rank - b.view_rank)
  }

  /** The red dot of the tab with passes and funds. */
  getPassRed(): number {
    return ISN("BattlePassDataCache").getMainRed() + Number(ISN("FundDataCache").checkFund())
  }

  /** The red dot of the tab with privilege cards and the daily free bundle. */
  getCardRed(): number {
    // Without a record the bundle counts as unclaimed.
    const isTaken = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.Daily)?.rewardState === BundleReward.Claimed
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

  /** Hides the red dot of the full piggy bank until it is filled again. */
  setPiggySeen(): void {
    StorageUtil.set(piggyKey(), PiggyRed.Seen)
  }

  /** Whether the buy button of the piggy bank has a red dot while the bank can be bought. */
  get isPiggyMarked(): boolean {
    return StorageUtil.get(piggyKey()) === PiggyRed.Full
  }

  /** Whether the piggy bank is full, not bought, and hasn't been opened from `RechargeGiftView` since. */
  isPiggyNew(): boolean {
    const info = ISN("PayDataCache").GetPayGiftInfo(GiftBundle.PiggyBank)
    const state = ISN("ActivityDataCache").GetActivityInfo(ActivityType.PiggyBank)?.state
    if (!info || info.bought_times || state !== ActivityState.Open || !isPiggyFull()) return false
    return StorageUtil.get(piggyKey()) !== PiggyRed.Seen
  }

  #updatePiggyRed(): void {
    const isKnownEmpty = StorageUtil.get(piggyKey()) === PiggyRed.NotFull
    if (!isPiggyFull()) {
      if (!isKnownEmpty) StorageUtil.set(piggyKey(), PiggyRed.NotFull)
    } else if (isKnownEmpty) StorageUtil.set(piggyKey(), PiggyRed.Full)
  }
}

function isPiggyFull(): boolean {
  return ISN("TaskDataCache").GetDailyPoint() >= FULL_POINTS
}

function piggyKey(): string {
  return heroKey("PiggyBankRed")
}

function isOpen({ id, open: [kind, value = 0] }: Row<"Acticity_sheet">): boolean {
  // The piggy bank also needs its own activity.
  if (id === PIGGY_BANK && !ISN("ActivityDataCache").GetActivityInfo(ActivityType.PiggyBank)?.state) return false
  if (kind === Condition.Function) return ISN("RoleDataCache").CheckFuncOpen(value)
  return kind !== Condition.Activity || !!ISN("ActivityDataCache").GetActivityInfo(value)?.state
}

/** Returns 1 if a free bundle can be claimed, else 0. */
function freeRed(bundle: number): number {
  const info = ISN("PayDataCache").GetPayGiftInfo(bundle)
  return info && info.rewardState !== BundleReward.Claimed ? 1 : 0
}

function optionRed(): number {
  const { type = 0, round = 0 } = ISN("ActivityDataCache").GetActivityInfo(ActivityType.OptionGift) ?? {}
  const [free] = ISN("PayDataCache").GetAcivityGift(GiftType.Activity, type, round)
  return free ? freeRed(free.id) : 0
}

countRed("recharge_gift", () => ISN("GiftModel").getRed(), OpenFunction.FUNC_RECHARGE_GIFT)
