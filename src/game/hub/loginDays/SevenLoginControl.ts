/*
 * Requests the state of the login days, sends claims and takes in the answers. Both handlers write
 * to `SevenLoginDataCache` before they emit on `normalEvent`, so listeners already read the new
 * state.
 */
import type { Messages } from "../../../../build/generated/messages"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { SevenLoginDefine } from "./SevenLoginDefine"

declare global {
  interface Singletons {
    SevenLoginControl: SevenLoginControl
  }
}

/** Requests and claims the rewards for login days. */
export class SevenLoginControl implements Control {
  readonly #cache = ISN("SevenLoginDataCache")

  constructor() {
    netManager.addEventListener("role.role_seven_login_info_s2c", this.on_role_seven_login_info_s2c, this)
    netManager.addEventListener("role.role_seven_login_reward_s2c", this.on_role_seven_login_reward_s2c, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.reqSevenLoginInfo()
  }

  /**
   * The cached state may be out of date after a break, so it is requested in full again.
   */
  onReconnect(): void {
    this.reqSevenLoginInfo()
  }

  reqSevenLoginInfo(): void {
    netManager.send("role.role_seven_login_info_c2s", {})
  }

  /**
   * `day` counts on across pages, so the second page begins with 8. The cache changes only when
   * the answer arrives.
   */
  reqSevenLoginReward(day: number): void {
    netManager.send("role.role_seven_login_reward_c2s", { day })
  }

  on_role_seven_login_info_s2c({ day, get_day }: Messages["role.role_seven_login_info_s2c"]): void {
    this.#cache.day = day
    this.#cache.setClaimed(get_day)
    normalEvent.emit(SevenLoginDefine.SEVEN_LOGIN_INFO_UPDATE)
  }

  on_role_seven_login_reward_s2c({ get_day }: Messages["role.role_seven_login_reward_s2c"]): void {
    // Replaces the whole list instead of adding to it, so `get_day` has to hold all claimed days,
    // not just the new one.
    this.#cache.setClaimed(get_day)
    normalEvent.emit(SevenLoginDefine.SEVEN_LOGIN_REWARDLIST_UPDATE)
  }
}
