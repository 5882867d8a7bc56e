import type { KV, Messages } from "../../../../build/generated/messages"
import { SocialState } from "../../../config/contract/tasks"
import { countRed } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { type Social, WelfareEvent } from "./WelfareDefine"

declare global {
  interface Singletons {
    WelfareDataCache: WelfareDataCache
  }
}

/** The states of the welfare centre's rewards, and their red dots. */
export class WelfareDataCache {
  /** Above 0 if the account is linked, 0 for a guest account. */
  bindState = 0
  /** 1 if the reward for linking the account is claimed, else 0. */
  rewardState = 0
  /** States by social reward. */
  share_info: ReadonlyMap<number, SocialState> = new Map()
  fbLikeReward = 0
  /** 1 if the tab for linking the account has a red dot. The tab removes it once the reward is claimed. */
  bindRedPoint = 0
  /** The number of claimable social rewards, plus 1 if the share tab was never closed. */
  shareRedPoint = 0
  /** 1 from the opening of the VIP customer service until the player taps the button on its tab. */
  VIPRedPoint = 0

  setSocial({ share_reward, like_reward }: Messages["operate.operate_facebook_info_s2c"]): void {
    this.fbLikeReward = like_reward
    this.setShares(share_reward)
    if (!ISN("GameSetting").Get(GameSettingKey.FACEBOOK_SHARE)) this.shareRedPoint++
  }

  setShares(list: readonly KV[]): void {
    this.share_info = new Map(list.map(({ k, v }) => [k, v]))
    this.shareRedPoint = list.filter(({ v }) => v === SocialState.Done).length
    normalEvent.emit(WelfareEvent.FB_REWARD_UPDATE)
  }

  setLike(like_reward: number): void {
    this.fbLikeReward = like_reward
    normalEvent.emit(WelfareEvent.FB_REWARD_UPDATE)
  }

  setBinding({ bind_state, reward_state }: Messages["operate.operate_acc_bind_info_s2c"]): void {
    this.bindState = bind_state
    this.rewardState = reward_state
    if (!reward_state) this.bindRedPoint = 1
    normalEvent.emit(WelfareEvent.BIND_INFO_UPDATE)
  }

  stateOf(reward: Social): SocialState {
    return this.share_info.get(reward) ?? SocialState.Open
  }

  /** 1 if the share tab has a red dot. */
  get fbRedPoint(): number {
    return Number(this.shareRedPoint > 0 || this.fbLikeReward === 1)
  }

  GetRedPoint(): number {
    return Number(this.bindRedPoint + this.fbRedPoint + this.VIPRedPoint > 0)
  }
}

const cache = () => ISN("WelfareDataCache")
const { Welfare_Bind, Welfare_Share, Welfare_VIP } = PanelTabType
countRed("Welfare_Redpoint", () => cache().bindRedPoint + cache().fbRedPoint + cache().VIPRedPoint)
countRed(`WelfareCenterView/tab-${Welfare_Bind}`, () => cache().bindRedPoint)
countRed(`WelfareCenterView/tab-${Welfare_Share}`, () => cache().fbRedPoint)
countRed(`WelfareCenterView/tab-${Welfare_VIP}`, () => cache().VIPRedPoint)
