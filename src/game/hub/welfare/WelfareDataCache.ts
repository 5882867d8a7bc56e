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

/** Rewards for what players do outside the game, and what waits there. */
export class WelfareDataCache {
  /** Above 0: the account is no guest's. */
  bindState = 0
  /** 1: the reward for that is claimed. Not known before the first answer. */
  rewardState: number | undefined
  share_info: ReadonlyMap<number, SocialState> | undefined
  fbLikeReward = 0
  /** The desk for the best customers has opened, and they haven't said yet who they are. */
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

  /** 1 until the account is tied and the player was thanked for it. */
  get bindRedPoint(): number {
    return Number(this.rewardState === 0)
  }

  /** 1 while a reward waits, or nobody has looked at the page yet. */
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
