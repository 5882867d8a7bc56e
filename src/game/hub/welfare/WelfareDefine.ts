import { event } from "../../../base/event"

/** On `normalEvent`. For replies of the native shell see `SdkEventDefine`. */
export const WelfareEvent = {
  /** The state of the account's links has changed. */
  BIND_INFO_UPDATE: event("BIND_INFO_UPDATE"),
  /** The rewards for sharing and liking have changed. */
  FB_REWARD_UPDATE: event("FB_REWARD_UPDATE"),
  /** The VIP customer service has opened. */
  WELFARE_VIP_UPDATE: event<[count: number]>("WELFARE_VIP_UPDATE"),
}

/** Rows of `Facebookshare`. */
export enum Social {
  Facebook = 1,
  Discord = 2,
  Twitter = 3,
  YouTube = 4,
  TikTok = 5,
  /** Replaces Facebook if the language is Russian. */
  Vk = 6,
}
