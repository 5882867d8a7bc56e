/*
 * Supplies the shared prize view with the war's tab titles, rank types and prizes, using the same
 * `warRanks` table as the rank lists.
 */
import { warRewards } from "../../../../config/contract/ranks"
import type { Prize } from "../../rank/public/Prizes"
import { RankPrizesView } from "../../rank/public/RankPrizesView"
import { type RankTabType, TabName } from "../CrossWarDefine"
import { warRanks } from "./warRanks"

/** The rewards for ranks in the war. */
export class CrossWarRewardView extends RankPrizesView {
  protected override readonly titles = TabName

  protected override rankOf(tab: RankTabType): number {
    return warRanks[tab].rank
  }

  protected override prizesOf(tab: RankTabType): Prize[] {
    // Goes from tab to rank list to reward type; a type without config rows gives an empty list.
    const rows = configCross_war_rank_reward.getDataByList("type", warRewards[warRanks[tab].rank]) ?? []
    return rows.map(({ range: rank, reward: goods }) => ({ rank, goods }))
  }
}
