import { event } from "../../../base/event"

export { ADS_TYPE } from "../../../config/contract/ads"

/** On `normalEvent`. */
export const AdEventDefine = {
  AD_LIST_UPDATE: event("AD_LIST_UPDATE"),
  /** With the ad whose count has changed. */
  AD_INFO_UPDATE: event<[ad: number]>("AD_INFO_UPDATE"),
}
