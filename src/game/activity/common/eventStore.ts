import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { MallType } from "../../../config/contract/malls"
import type { Row } from "../../../config/Tables"
import { rowsOf } from "../../trade/mall/public/MallStore"
import type { ActivityInfo } from "../framework/ActivityDefine"

/** The activity whose current round sells a row. Rows with the rule `activity_open` are not sold after its end. */
export function sellerOf({ condition: [rule, ...more] }: Row<"Mall">): ActivityInfo | undefined {
  const [kind, of, group] = Array.isArray(rule) ? rule : []
  const activity = kind === "activity_group" ? ISN("ActivityDataCache").GetActivityInfo(Number(of)) : undefined
  if (!activity?.state) return undefined
  const isOver = activity.state === ActivityState.EndShow
  const isPerishable = more.some(rule => Array.isArray(rule) && rule[0] === "activity_open")
  return activity.roundCfg?.group_id === group && !(isOver && isPerishable) ? activity : undefined
}

/** Whether an activity has anything on sale. */
export function hasGoods(type: ActivityType): boolean {
  return rowsOf(MallType.Activity).some(row => sellerOf(row)?.type === type)
}
