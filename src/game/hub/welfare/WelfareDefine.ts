import { event } from "../../../base/event"

export { SocialState } from "../../../config/contract/tasks"

/** On `normalEvent`. What the shell answers is told by `SdkEventDefine`. */
export const WelfareEvent = {
  BIND_INFO_UPDATE: event("BIND_INFO_UPDATE"),
  FB_REWARD_UPDATE: event("FB_REWARD_UPDATE"),
  /** The desk for the best customers has opened. */
  WELFARE_VIP_UPDATE: event<[count: number]>("WELFARE_VIP_UPDATE"),
}

/** Rows of `Facebookshare`. */
export enum Social {
  Facebook = 1,
  Discord = 2,
  Twitter = 3,
  YouTube = 4,
  TikTok = 5,
  /** In place of Facebook, for those who read Russian. */
  Vk = 6,
}
