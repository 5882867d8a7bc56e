import type { CaptureRoleInfo, Messages, Reward } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { IncomeType } from "../../../config/contract/capture"
import { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { CaptureRed } from "../../../config/contract/redDots"
import { countRed } from "../../../ui/red/countRed"

declare global {
  interface Singletons {
    SlaveDataCache: SlaveDataCache
  }
}

const { System_Slave } = RoleRedPointSystemEnum
/** Seconds of work until the income can be collected, and until it stops growing. */
const { capture_slave_collecttime: FIRST, capture_slave_reward_limit: FULL } = ConfigGlobal

/** Stores the player's master, the player's captives and their income. */
export class SlaveDataCache {
  selfRoleInfo?: CaptureRoleInfo
  /** The player's master. undefined while the player is free. */
  masterInfo?: CaptureRoleInfo
  slavesInfo?: CaptureRoleInfo[]
  /** Whether the player has looked at the income since the start of the game. */
  hasSeeOnlineReward = false
  hasSeeOutlineReward = false
  onLineSumSecond?: number
  onLineReward?: readonly Reward[]
  outLineSumSecond?: number
  outLineReward?: readonly Reward[]
  timerNextReq?: number

  setIncome({ type, sum_second, reward_list }: Messages["capture_slave.capture_slave_reward_s2c"]): void {
    if (type === IncomeType.Online) {
      this.onLineSumSecond = sum_second
      this.onLineReward = reward_list
    } else {
      this.outLineSumSecond = sum_second
      this.outLineReward = reward_list
    }
    this.tryRefreshTimer()
  }

  /** Removes the red dot of an income that the player has looked at. */
  seeIncome(type: IncomeType): void {
    if (type === IncomeType.Online) this.hasSeeOnlineReward = true
    else this.hasSeeOutlineReward = true
  }

  /** Requests the income again when it can be collected, and when it stops growing. */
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

  /** The number of fights that the player hasn't seen in the log. */
  getSlaveReportRed(): number {
    return ISN("RoleDataCache").getRedNumByModule(System_Slave, CaptureRed.Reports)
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

  get #isOpen(): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CAPTURE_SLAVE)
  }
}

function hasEarned(goods: readonly Reward[] = [], seconds = 0, minSeconds: number): boolean {
  return goods.length > 0 && seconds >= minSeconds
}

const cache = () => ISN("SlaveDataCache")
countRed("MainView/tab-4/slave", () => cache().getSlaveRedPoint())
countRed("SlaveMainView/btnLog", () => cache().getSlaveReportRed())
countRed("SlaveMainView/btnReward", () => cache().getSlaveRewardCanFetchRed() + cache().getSlaveFullRewardRed())
