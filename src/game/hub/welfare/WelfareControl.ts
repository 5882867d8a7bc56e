/*
 * Carries the welfare centre's traffic with the server. The constructor routes incoming messages
 * into WelfareDataCache, which stores them and emits the events that the tabs listen to; the other
 * methods send requests and return nothing. A caller therefore sees the result of a request
 * through the cache, not through the call.
 */
import type { SocialState } from "../../../config/contract/tasks"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import type { Social } from "./WelfareDefine"

/**
 * Gives ISN("WelfareControl") its type. The class itself is registered in index.ts.
 */
declare global {
  interface Singletons {
    WelfareControl: WelfareControl
  }
}

/** Sends the requests of the welfare centre and receives the replies. */
export class WelfareControl implements Control {
  readonly #cache = ISN("WelfareDataCache")

  constructor() {
    const cache = this.#cache
    // The cache is passed along as the `this` of its method. Without it setSocial could not reach
    // the cache's fields.
    netManager.addEventListener("operate.operate_facebook_info_s2c", cache.setSocial, cache)
    netManager.addEventListener("operate.operate_facebook_share_reward_s2c", ({ share_reward }) =>
      cache.setShares(share_reward),
    )
    netManager.addEventListener("operate.operate_facebook_like_reward_s2c", ({ like_reward }) =>
      cache.setLike(like_reward),
    )
    netManager.addEventListener("operate.operate_acc_bind_info_s2c", cache.setBinding, cache)
    // The content of this reply is ignored. Asking for the link state again is what brings the new
    // rewardState into the cache.
    netManager.addEventListener("operate.operate_acc_bind_reward_s2c", () => this.reqBindInfo())
    controlMgr.addControl(this)
  }

  /**
   * Fills the cache at login, so that the red dots can be counted before the welfare centre is
   * opened.
   */
  onLogin(): void {
    this.reqFbRewardInfo()
    this.reqBindInfo()
  }

  reqFbRewardInfo(): void {
    netManager.send("operate.operate_facebook_info_c2s", {})
  }

  /** Reports that a social task is done, or claims its reward. */
  sendFbShareReward(id: Social, type: SocialState): void {
    netManager.send("operate.operate_facebook_share_reward_c2s", { id, type })
  }

  /**
   * The like has its own message and its own field, fbLikeReward, apart from the map of states
   * that setShares replaces.
   */
  sendFbLikeReward(type: SocialState): void {
    netManager.send("operate.operate_facebook_like_reward_c2s", { type })
  }

  reqBindInfo(): void {
    netManager.send("operate.operate_acc_bind_info_c2s", { client_id: IS(LoginDataCache).zephgid })
  }

  reqBindReward(): void {
    netManager.send("operate.operate_acc_bind_reward_c2s", {})
  }
}
