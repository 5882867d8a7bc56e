import { event } from "../../../base/event"
import { ADS_TYPE } from "../../../config/contract/ads"
import { DrawPool } from "../../../config/contract/draws"

/** On `normalEvent`. */
export const DrawEventDefine = {
  /** The complete list of pools was received again. */
  DRAW_POOL_LIST_UPDATE: event("DRAW_POOL_LIST_UPDATE"),
  /** A pool has changed. `hasRisen`: it has reached another level. */
  DRAW_POOL_UPDATE: event<[pool: number, hasRisen: boolean]>("DRAW_POOL_UPDATE"),
  /** The player has closed the result of a draw. */
  DRAW_RESULT_VIEW_CLOSE: event("DRAW_RESULT_VIEW_CLOSE"),
}

/** The ad that gives draws from each pool. */
export const adOfPool: Readonly<Record<number, ADS_TYPE>> = {
  [DrawPool.Skills]: ADS_TYPE.AD_DRAW_SKILL,
  [DrawPool.Pets]: ADS_TYPE.AD_DRAW_PET,
}
