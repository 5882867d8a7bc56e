import { event } from "../../../base/event"
import { DrawPool } from "../../../config/contract/draws"

export { DrawPool } from "../../../config/contract/draws"

/** On `normalEvent`. */
export const DrawEventDefine = {
  /** All pools have come anew. */
  DRAW_POOL_LIST_UPDATE: event("DRAW_POOL_LIST_UPDATE"),
  /** With the pool and whether it has reached another level. */
  DRAW_POOL_UPDATE: event<[pool: number, hasRisen: boolean]>("DRAW_POOL_UPDATE"),
  DRAW_RESULT_VIEW_CLOSE: event("DRAW_RESULT_VIEW_CLOSE"),
}

/** The ad that brings a draw of each pool: rows of `Ads`. */
export const adOfPool: Readonly<Record<number, number>> = { [DrawPool.Skills]: 8, [DrawPool.Pets]: 7 }
