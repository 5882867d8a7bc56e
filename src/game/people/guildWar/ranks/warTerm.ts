import type { Row } from "../../../../config/Tables"
import { ActivityType } from "../../../activity/framework/ActivityDefine"
import type { Prize } from "../../rank/public/Prizes"

/** What this edition of the war pays; without word of it the first. */
export function warTerm(): Row<"Familiybrawl"> | undefined {
  const group = ISN("ActivityDataCache").GetActivityInfo(ActivityType.GvG)?.roundCfg?.group_id
  return configFamiliybrawl.getDataByKey(group ?? 0) ?? configFamiliybrawl.getDatas()?.[0]
}

/** What stands before points. */
export function prefixOf(rankType = 0): string {
  return configRanktype.getDataByKey(rankType)?.prefix ?? ""
}

/** What the places of a group earn, from the first on. */
export function prizesOf(group = 0): Prize[] {
  const rows = [...(configFamiliybrawl_rank_reward.getDataByList("group", group) ?? [])]
  rows.sort((a, b) => (a.rank_range[0] ?? 0) - (b.rank_range[0] ?? 0))
  return rows.map(({ rank_range, show, rank_reward }) => ({ rank: rank_range, show, goods: rank_reward }))
}
