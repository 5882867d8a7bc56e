import type { ActivityType } from "../../../config/contract/activities"

type RoundRow = { readonly type: ActivityType; readonly group_id: number }

/** Returns the rows that belong to the current round of an activity, in a new list. */
export function ofRound<T extends RoundRow>(rows: readonly T[], type: ActivityType): T[] {
  const { group_id } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
  return rows.filter(row => row.type === type && row.group_id === group_id)
}
