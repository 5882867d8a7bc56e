import { event } from "../../../base/event"

/** On `normalEvent`. */
export const SevenLoginDefine = {
  /** The state of the login days has arrived. */
  SEVEN_LOGIN_INFO_UPDATE: event("SEVEN_LOGIN_INFO_UPDATE"),
  /** The reward of a day was claimed. */
  SEVEN_LOGIN_REWARDLIST_UPDATE: event("SEVEN_LOGIN_REWARDLIST_UPDATE"),
}
