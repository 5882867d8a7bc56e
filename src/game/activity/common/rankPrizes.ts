import type { ActivityType } from "../../../config/contract/activities"
import type { Prize } from "../../people/rank/public/Prizes"
import { ofRound } from "../framework/rounds"

/** The prizes of an activity's round by rank. `rank_reward_spec` has separate prizes for leaders. */
export function prizesOf(type: ActivityType, column: "rank_reward" | "rank_reward_spec" = "rank_reward"): Prize[] {
  return ofRound(configActivity_rank_reward.rows, type)
    .map(row => ({ rank: row.rank_range, show: row.show || row.rank_range.join("-"), goods: row[column] }))
    .sort((a, b) => a.rank[0] - b.rank[0])
}
