import { event } from "../../../base/event"
import { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { isOpen } from "../common/gate"
import { countActivityRed } from "../framework/activityReds"

declare global {
  interface Singletons {
    SignInDataCache: SignInDataCache
  }
}

/** On `normalEvent`, with the activity type. */
export const OnLoginSignUpdate = event<[type: ActivityType]>("OnLoginSignUpdate")

interface SignInfo {
  /** The number of days with a login. */
  day: number
  /** Row ids of the claimed rewards. */
  get_day: readonly number[]
}

type SignDay = Row<"Act_login">

/** The received state of events with a reward for each day with a login. */
export class SignInDataCache {
  readonly #infos = new Map<number, SignInfo>()

  constructor() {
    countActivityRed(ActivityType.FrogLogin, () => this.GetSignRed(ActivityType.FrogLogin))
    netManager.addEventListener("act.act_login_info_s2c", ({ act_type, ...info }) => this.#set(act_type, info))
    netManager.addEventListener("act.act_login_reward_s2c", ({ act_type, get_day }) => {
      const info = this.GetSignInfo(act_type)
      if (info) this.#set(act_type, { ...info, get_day })
    })
  }

  /** Claims the reward of a day. `day` is the id of its row. */
  send_24_23(act_type: ActivityType, day: number): void {
    netManager.send("act.act_login_reward_c2s", { act_type, day })
  }

  GetSignInfo(type: ActivityType): SignInfo | undefined {
    return this.#infos.get(type)
  }

  /** The rows of the current round, sorted by day. */
  daysOf(type: ActivityType): SignDay[] {
    const group = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg?.group_id
    return configAct_login.rows
      .filter(({ act_type, group_id }) => act_type === type && group_id === group)
      .sort((a, b) => a.day - b.day)
  }

  isClaimed({ act_type, id }: SignDay): boolean {
    return !!this.GetSignInfo(act_type)?.get_day.includes(id)
  }

  canClaim(day: SignDay): boolean {
    return (this.GetSignInfo(day.act_type)?.day ?? 0) >= day.day && !this.isClaimed(day)
  }

  GetSignRed(type: ActivityType): number {
    return isOpen(type) && this.daysOf(type).some(day => this.canClaim(day)) ? 1 : 0
  }

  #set(type: ActivityType, info: SignInfo): void {
    this.#infos.set(type, info)
    normalEvent.emit(OnLoginSignUpdate, type)
  }
}
