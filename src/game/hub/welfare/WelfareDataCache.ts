import type { KV, Messages } from "../../../../build/generated/messages"
import { countRed } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { SocialState, WelfareEvent } from "./WelfareDefine"

declare global {
  interface Singletons {
    WelfareDataCache: WelfareDataCache
  }
}

/** The states of the welfare centre's rewards, and their red dots. */
export class WelfareDataCache {
  /** Above 0 if the account is linked, 0 for a guest account. */
  bindState = 0
  /** 1 if the reward for linking the account is claimed, else 0. Undefined until the first reply. */
  rewardState: number | undefined
  /** States by social reward. Undefined until the first reply. */
  share_info: ReadonlyMap<number, SocialState> | undefined
  fbLikeReward = 0
  /** 1 from the opening of the VIP customer service until the player taps the button on its tab. */
  VIPRedPoint = 0

  setSocial({ share_reward, like_reward }: Messages["operate.operate_facebook_info_s2c"]): void {
    this.fbLikeReward = like_reward
    this.setShares(share_reward)
  }

  setShares(list: readonly KV[]): void {
    this.share_info = new Map(list.map(({ k, v }) => [k, v]))
    normalEvent.emit(WelfareEvent.FB_REWARD_UPDATE)
  }

  setLike(like_reward: number): void {
    this.fbLikeReward = like_reward
    normalEvent.emit(WelfareEvent.FB_REWARD_UPDATE)
  }

  setBinding({ bind_state, reward_state }: Messages["operate.operate_acc_bind_info_s2c"]): void {
    this.bindState = bind_state
    this.rewardState = reward_state
    normalEvent.emit(WelfareEvent.BIND_INFO_UPDATE)
  }

  stateOf(reward: number): SocialState {
    return this.share_info?.get(reward) ?? SocialState.Open
  }

  /** 1 until the reward for linking the account is claimed. */
  get bindRedPoint(): number {
    return Number(this.rewardState === 0)
  }

  /** 1 if a reward can be claimed, or if the share tab was never opened. */
  get fbRedPoint(): number {
    if (!this.share_info) return 0
    const isNew = !ISN("GameSetting").Get(GameSettingKey.FACEBOOK_SHARE)
    return Number(isNew || this.fbLikeReward === 1 || [...this.share_info.values()].includes(SocialState.Done))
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
