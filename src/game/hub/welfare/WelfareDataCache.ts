import type { KV, Messages } from "../../../../build/generated/messages"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { SocialState, WelfareEvent } from "./WelfareDefine"

declare global {
  interface Singletons {
    WelfareDataCache: WelfareDataCache
  }
}

const RED = "Welfare_Redpoint"

/** Rewards for what players do outside the game, and what waits there. */
export class WelfareDataCache {
  /** Above 0: the account is no guest's. */
  bindState = 0
  /** 1: the reward for that is claimed. */
  rewardState = 0
  share_info = new Map<number, SocialState>()
  fbLikeReward = 0
  bindRedPoint = 0
  shareRedPoint = 0
  likeRedPoint = 0
  fbRedPoint = 0
  VIPRedPoint = 0

  setSocial({ share_reward, like_reward }: Messages["operate.operate_facebook_info_s2c"]): void {
    this.#setShares(share_reward)
    // A page that was never seen waits, too.
    if (!ISN("GameSetting").Get(GameSettingKey.FACEBOOK_SHARE)) this.shareRedPoint++
    this.setLike(like_reward)
  }

  setShares(list: readonly KV[]): void {
    this.#setShares(list)
    this.#tellSocial()
  }

  setLike(like_reward: number): void {
    this.fbLikeReward = like_reward
    if (like_reward === 1) this.likeRedPoint = 1
    this.#tellSocial()
  }

  setBinding({ bind_state, reward_state }: Messages["operate.operate_acc_bind_info_s2c"]): void {
    this.bindState = bind_state
    this.rewardState = reward_state
    if (!reward_state) this.bindRedPoint = 1
    this.updateRedPoint()
    normalEvent.emit(WelfareEvent.BIND_INFO_UPDATE)
  }

  stateOf(reward: number): SocialState {
    return this.share_info.get(reward) ?? SocialState.Open
  }

  updateRedPoint(): void {
    this.fbRedPoint = Number(this.shareRedPoint + this.likeRedPoint > 0)
    ISN("RedPointMgr").changeValue(RED, this.bindRedPoint + this.fbRedPoint + this.VIPRedPoint)
    normalEvent.emit(WelfareEvent.WELFARE_RED_UPDATE)
  }

  GetRedPoint(): number {
    return Number(this.bindRedPoint + this.fbRedPoint + this.VIPRedPoint > 0)
  }

  #setShares(list: readonly KV[]): void {
    this.share_info = new Map(list.map(({ k, v }) => [k, v]))
    this.shareRedPoint = list.filter(({ v }) => v === SocialState.Done).length
  }

  #tellSocial(): void {
    this.updateRedPoint()
    normalEvent.emit(WelfareEvent.FB_REWARD_UPDATE)
  }
}
