import type { Messages, Reward } from "../../../../build/generated/messages"
import { IdleType } from "../../../config/contract/idle"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { NotificationKind, requestNotifications } from "../../shared/hurry/requestNotifications"
import { IdleEventDefine } from "./IdleDefine"

declare global {
  interface Singletons {
    IdleControl: IdleControl
  }
}

/**
 * Idle rewards, computed by the server. Requested when the main screen is created, after each reconnect, when their view
 * opens, and after each claim.
 */
export class IdleControl {
  /** Unclaimed rewards by type, and since when they have been collected, in server seconds. */
  readonly unclaimed = new Map<IdleType, { readonly since: number; readonly rewards: readonly Reward[] }>()

  /** The rewards for the absence have been requested after a login, but not received yet. */
  #isLoginPending = false
  /** Seconds of absence without claimed rewards. */
  #absence = 0

  constructor() {
    netManager.addEventListener("main_chapter.main_chapter_reward_info_s2c", this.#onInfo, this)
    netManager.addEventListener("main_chapter.main_chapter_claim_reward_s2c", this.#onClaim, this)
    // The phone may have been asleep for hours with the game open.
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onLogin, this)
    // The reply arrives behind the loading screen, so that no other pop-up is seen first.
    this.#onLogin()
  }

  clear(): void {
    normalEvent.off(LoginEventDefine.RECONNECT_NET_LINK, this.#onLogin, this)
  }

  reqInfo(type: IdleType): void {
    netManager.send("main_chapter.main_chapter_reward_info_c2s", { type })
  }

  reqClaim(type: IdleType): void {
    netManager.send("main_chapter.main_chapter_claim_reward_c2s", { type })
    if (type === IdleType.Offline) requestNotifications(NotificationKind.Road)
  }

  /** Whether there are unclaimed rewards for the time the player was away. */
  get hasOfflineReward(): boolean {
    return !!this.unclaimed.get(IdleType.Offline)?.rewards.length
  }

  /** Seconds for which rewards of this type have been collected. */
  secondsOf(type: IdleType): number {
    const waiting = this.unclaimed.get(type)
    return waiting ? Math.max(0, TimeUtil.serverTime - waiting.since) : 0
  }

  #onLogin(): void {
    this.#isLoginPending = true
    this.reqInfo(IdleType.Offline)
    this.reqInfo(IdleType.Online)
  }

  #onInfo({ type, sum_second, reward_list }: Messages["main_chapter.main_chapter_reward_info_s2c"]): void {
    const wasKnown = this.hasOfflineReward
    this.unclaimed.set(type, { since: TimeUtil.serverTime - sum_second, rewards: reward_list })
    normalEvent.emit(IdleEventDefine.IDLE_REWARD_UPDATE, type)
    if (type !== IdleType.Offline) return
    const isNew = sum_second > this.#absence
    this.#absence = sum_second
    if (!this.#isLoginPending) return
    this.#isLoginPending = false
    // An open window shows the new rewards by itself.
    const isShown = wasKnown && (uiMgr.ViewIsAddPop("IdleRewardView") || uiMgr.getOpenView("IdleRewardView"))
    // Not during the tutorial. The window opens before announcements and offers.
    if (!reward_list.length || !isNew || isShown || ISN("RoleDataCache").guideId) return
    uiMgr.addFirstPopView("IdleRewardView", IdleType.Offline)
  }

  #onClaim({ type, reward_list }: Messages["main_chapter.main_chapter_claim_reward_s2c"]): void {
    uiMgr.close("IdleRewardView")
    if (reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
    this.reqInfo(type)
  }
}
