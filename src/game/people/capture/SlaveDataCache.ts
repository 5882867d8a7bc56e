import type { CaptureRoleInfo, Messages, Reward } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { RoleEventDefine, RoleRedPointSystemEnum } from "../../hero/role/RoleDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { IncomeType } from "./SlaveDefine"

declare global {
  interface Singletons {
    SlaveDataCache: SlaveDataCache
  }
}

const RED = "MainView/tab-4/slave"
/** The part of the server's count that tells of fights the player hasn't seen. */
const REPORTS = 1
const { System_Slave } = RoleRedPointSystemEnum
const { capture_slave_collecttime: FIRST, capture_slave_reward_limit: FULL } = ConfigGlobal

/** Who holds the player, whom the player holds, and what those have earned. */
export class SlaveDataCache {
  selfRoleInfo?: CaptureRoleInfo
  /** Who holds the player; left out while the player is free. */
  masterInfo?: CaptureRoleInfo
  slavesInfo?: CaptureRoleInfo[]
  /** The income was shown since the game has started. */
  hasSeeOnlineReward = false
  hasSeeOutlineReward = false
  onLineSumSecond?: number
  onLineReward?: readonly Reward[]
  outLineSumSecond?: number
  outLineReward?: readonly Reward[]
  timerNextReq?: number

  constructor() {
    normalEvent.on(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction, this)
    normalEvent.on(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, this.#onNews, this)
  }

  clear(): void {
    normalEvent.off(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction)
    normalEvent.off(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, this.#onNews)
  }

  setIncome({ type, sum_second, reward_list }: Messages["capture_slave.capture_slave_reward_s2c"]): void {
    if (type === IncomeType.Online) {
      this.onLineSumSecond = sum_second
      this.onLineReward = reward_list
    } else {
      this.outLineSumSecond = sum_second
      this.outLineReward = reward_list
    }
    this.tryRefreshTimer()
    this.updateSlaveRedpoint()
  }

  /** The player has looked at an income: its red dot goes out. */
  seeIncome(type: IncomeType): void {
    if (type === IncomeType.Online) this.hasSeeOnlineReward = true
    else this.hasSeeOutlineReward = true
    this.updateSlaveRedpoint()
  }

  /** Asks again when there is something to collect, and when nothing more is added. */
  tryRefreshTimer(): void {
    if (!this.#isOpen || this.onLineSumSecond === undefined) return
    this.clearTimer()
    const next = [FIRST, FULL].find(seconds => this.onLineSumSecond! < seconds)
    if (!next) return
    this.timerNextReq = normalTimer.start(next - this.onLineSumSecond, 1, () => {
      this.timerNextReq = undefined
      ISN("SlaveControl").reqCaptureSlaveReward(IncomeType.Online)
    })
  }

  clearTimer(): void {
    if (this.timerNextReq !== undefined) normalTimer.stop(this.timerNextReq)
    this.timerNextReq = undefined
  }

  // Red dots

  getSlaveRedPoint(): number {
    return this.#isOpen ? this.getSlaveReportRed() + this.getSlaveRewardCanFetchRed() + this.getSlaveFullRewardRed() : 0
  }

  /** Fights that the player hasn't seen. */
  getSlaveReportRed(): number {
    return ISN("RoleDataCache").getRedNumByModule(System_Slave, REPORTS)
  }

  getSlaveOnLineCanFetchRed(): number {
    return Number(!this.hasSeeOnlineReward && hasEarned(this.onLineReward, this.onLineSumSecond, FIRST))
  }

  getSlaveOutLineCanFetchRed(): number {
    return Number(!this.hasSeeOutlineReward && hasEarned(this.outLineReward, this.outLineSumSecond, FIRST))
  }

  getSlaveRewardCanFetchRed(): number {
    return this.getSlaveOnLineCanFetchRed() + this.getSlaveOutLineCanFetchRed()
  }

  getSlaveOnlineFullRewardRed(): number {
    return Number(hasEarned(this.onLineReward, this.onLineSumSecond, FULL))
  }

  getSlaveOutlineFullRewardRed(): number {
    return Number(hasEarned(this.outLineReward, this.outLineSumSecond, FULL))
  }

  getSlaveFullRewardRed(): number {
    return this.getSlaveOnlineFullRewardRed() + this.getSlaveOutlineFullRewardRed()
  }

  updateSlaveRedpoint(): void {
    ISN("RedPointMgr").changeValue(RED, this.getSlaveRedPoint())
    normalEvent.emit(CommonEventDefine.UPDATE_MAIN_MYSTERY_RED_POINT)
  }

  get #isOpen(): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CAPTURE_SLAVE)
  }

  #onFunction(id: number): void {
    if (id === OpenFunction.FUNC_CAPTURE_SLAVE) this.updateSlaveRedpoint()
  }

  #onNews(system: number): void {
    if (system === System_Slave) this.updateSlaveRedpoint()
  }
}

function hasEarned(goods: readonly Reward[] = [], seconds = 0, least: number): boolean {
  return goods.length > 0 && seconds >= least
}
