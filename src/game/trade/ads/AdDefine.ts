import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const AdEventDefine = {
  /** The records of all ads were received again. */
  AD_LIST_UPDATE: event("AD_LIST_UPDATE"),
  /** The record of an ad was received. */
  AD_INFO_UPDATE: event<[ad: number]>("AD_INFO_UPDATE"),
}
