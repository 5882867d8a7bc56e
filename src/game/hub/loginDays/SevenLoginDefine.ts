import { event } from "../../../base/event"

/** On `normalEvent`. */
export const SevenLoginDefine = {
  SEVEN_LOGIN_INFO_UPDATE: event("SEVEN_LOGIN_INFO_UPDATE"),
  SEVEN_LOGIN_REWARDLIST_UPDATE: event("SEVEN_LOGIN_REWARDLIST_UPDATE"),
}
