import type { Messages, Reward } from "../../../../build/generated/messages"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { askForNotices, Notice } from "../../shared/hurry/askForNotices"
import { IdleEventDefine, IdleType } from "./IdleDefine"

declare global {
  interface Singletons {
    IdleControl: IdleControl
  }
}

/** What the road has given meanwhile. The server reckons it; asked for once after each login and after each claim. */
export class IdleControl {
  /** By type: what waits, and since when in server seconds. */
  readonly waiting = new Map<IdleType, { readonly since: number; readonly rewards: readonly Reward[] }>()

  /** The player has just come in, and hears once what the absence brought. */
  #arrives = false

  constructor() {
    netManager.addEventListener("main_chapter.main_chapter_reward_info_s2c", this.#onInfo, this)
    netManager.addEventListener("main_chapter.main_chapter_claim_reward_s2c", this.#onClaim, this)
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.#onLogin, this)
    // A phone may have slept all night with the game open.
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onLogin, this)
  }

  clear(): void {
    normalEvent.off(LoginEventDefine.LOGIN_SUCCESS, this.#onLogin, this)
    normalEvent.off(LoginEventDefine.RECONNECT_NET_LINK, this.#onLogin, this)
  }

  reqInfo(type: IdleType): void {
    netManager.send("main_chapter.main_chapter_reward_info_c2s", { type })
  }

  reqClaim(type: IdleType): void {
    netManager.send("main_chapter.main_chapter_claim_reward_c2s", { type })
    if (type === IdleType.Offline) askForNotices(Notice.Road)
  }

  /** Whether what came while the player was away still waits, closed unread as it may have been. */
  get hasWelcome(): boolean {
    return !!this.waiting.get(IdleType.Offline)?.rewards.length
  }

  /** Seconds for which something has been gathered. */
  secondsOf(type: IdleType): number {
    const waiting = this.waiting.get(type)
    return waiting ? Math.max(0, TimeUtil.serverTime - waiting.since) : 0
  }

  #onLogin(): void {
    this.#arrives = true
    this.reqInfo(IdleType.Offline)
    this.reqInfo(IdleType.Online)
  }

  #onInfo({ type, sum_second, reward_list }: Messages["main_chapter.main_chapter_reward_info_s2c"]): void {
    const isKnown = this.hasWelcome
    this.waiting.set(type, { since: TimeUtil.serverTime - sum_second, rewards: reward_list })
    normalEvent.emit(IdleEventDefine.IDLE_REWARD_UPDATE, type)
    if (type !== IdleType.Offline || !this.#arrives) return
    this.#arrives = false
    // A newcomer has enough to do. All others have their reward before anything is announced or sold.
    if (reward_list.length && !isKnown && !ISN("RoleDataCache").guideId)
      uiMgr.addFirstPopView("IdleRewardView", IdleType.Offline)
  }

  #onClaim({ type, reward_list }: Messages["main_chapter.main_chapter_claim_reward_s2c"]): void {
    uiMgr.close("IdleRewardView")
    if (reward_list.length) uiMgr.openView("GoodsGetView", reward_list)
    this.reqInfo(type)
  }
}
