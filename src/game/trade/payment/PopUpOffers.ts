import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { GiftType } from "../../../config/contract/bundles"
import { PlayerAttr } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { TaskType } from "../../../config/contract/tasks"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { TaskEventDefine } from "../../hub/task/TaskDefine"
import { heroKey } from "../../shared/heroKey"
import { bundles, byUrgency, FIRST_PURCHASE } from "./PayDataCache"
import { type PayGiftInfo, PopUp } from "./PayDefine"

/** Opens the windows of offers: when the server pushes one, and after certain levels, tasks, chapters and defeats. */
export class PopUpOffers {
  readonly #cache = ISN("PayDataCache")
  #queue: PayGiftInfo[] = []
  /** Whether a pushed offer was shown since the start. Of the first offers only one is shown, later all are. */
  #hasPushed = false

  constructor() {
    normalEvent.on(ViewEvent.ViewClose, this.#onViewClose, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole, this)
    normalEvent.on(TaskEventDefine.TASK_COMMIT_UPDATE, this.#onTask, this)
    normalEvent.on(ChapterEventDefine.CHAPTER_BATTLE_RESUTL, this.#onFight, this)
  }

  /** Queues the pushed offers among new bundles. */
  take(added: readonly PayGiftInfo[]): void {
    if (!added.length) return
    for (const info of [...added].sort(byUrgency)) {
      const { payCfg, bought_times, end_time } = info
      if (payCfg.push_level <= 0) continue
      if (bought_times < payCfg.buy_times && (!end_time || end_time > TimeUtil.serverTime)) this.#queue.push(info)
      else this.#cache.DeleteGiftInfo(info)
    }
    this.#pop()
  }

  #onViewClose(): void {
    if (this.#queue.length && this.#isShopOpen()) this.#pop()
  }

  /** Takes the first offer off the queue. Opens its window unless the shop is locked or the offer has ended. */
  #pop(): void {
    this.#queue = this.#queue.filter(info => this.#cache.GetPayGiftInfo(info.id) === info)
    const info = this.#queue.shift()
    if (!info || !this.#isShopOpen() || (info.end_time && info.end_time <= TimeUtil.serverTime)) return
    if (!this.#hasPushed) this.#queue = []
    this.#hasPushed = true
    if (info.type === GiftType.Push) uiMgr.addPopView("PayPushView", info)
  }

  #isShopOpen(): boolean {
    return this.#cache.IsShowView() && ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_MALL)
  }

  #onRole(changed: Readonly<Partial<Record<number, true>>>): void {
    if (changed[PlayerAttr.ROLE_ATTR_LVL]) this.#check(PopUp.Level, ISN("RoleDataCache").GetLevel())
  }

  #onTask(type: number, task: number): void {
    if (type === TaskType.Main) this.#check(PopUp.MainTask, task)
  }

  #onFight(chapter: number, _type: number, result: number): void {
    if (result) this.#countLoss()
    else this.#check(PopUp.Chapter, chapter)
  }

  #check(kind: PopUp, value: number): void {
    if (!this.#isShopOpen()) return
    const row = bundles().find(
      row =>
        row.pop_up[0] === kind &&
        row.pop_up[1] === value &&
        !this.#cache.CheckSoldOut(row.id) &&
        this.#cache.isOffered(row),
    )
    if (row?.id === FIRST_PURCHASE) uiMgr.addPopView("PayRechargeRewardView")
    else if (row) uiMgr.addPopView("PayPopView", row.id)
  }

  /** Opens the first-purchase window after certain numbers of defeats, which are stored on the device. */
  #countLoss(): void {
    const info = this.#cache.GetPayRechargeGift()
    if (!info || !ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FIRST_CHARGE)) return
    const key = heroKey("PayRechargeRewardViewPop")
    const [, bundle, count] = StorageUtil.get(key, false).split("#")
    const losses = Number(bundle) === info.id ? Number(count) + 1 : 1
    StorageUtil.set(key, `#${info.id}#${losses}`)
    const isDue = ConfigGlobal.bundle_pop_gap.includes(losses)
    if (isDue && !uiMgr.ViewIsAddPop("PayRechargeRewardView")) uiMgr.addPopView("PayRechargeRewardView")
  }
}
