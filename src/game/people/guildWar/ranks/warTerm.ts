import { ActivityType } from "../../../../config/contract/activities"
import type { Row } from "../../../../config/Tables"
import type { Prize } from "../../rank/public/Prizes"

/** Returns the table row of the current edition, or the first row if the server hasn't sent the edition. */
export function warTerm(): Row<"Familiybrawl"> | undefined {
  const group = ISN("ActivityDataCache").GetActivityInfo(ActivityType.GvG)?.roundCfg?.group_id
  return configFamiliybrawl.getDataByKey(group ?? 0) ?? configFamiliybrawl.rows[0]
}

/** Returns the text before the scores of a rank list. */
export function prefixOf(rankType = 0): string {
  return configRanktype.getDataByKey(rankType)?.prefix ?? ""
}

/** Returns the rewards of a group, sorted by rank. */
export function prizesOf(group = 0): Prize[] {
  const rows = [...(configFamiliybrawl_rank_reward.getDataByList("group", group) ?? [])]
  rows.sort((a, b) => (a.rank_range[0] ?? 0) - (b.rank_range[0] ?? 0))
  return rows.map(({ rank_range, show, rank_reward }) => ({ rank: rank_range, show, goods: rank_reward }))
}
