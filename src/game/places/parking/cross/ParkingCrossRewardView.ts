import type { Prize } from "../../../people/rank/public/Prizes"
import { RankPrizesView } from "../../../people/rank/public/RankPrizesView"
import { type RankTabType, TabName, tabToRankid } from "../ParkingDefine"

/** What places in the ranks of the yard between the realms earn. */
export class ParkingCrossRewardView extends RankPrizesView {
  protected override readonly titles = TabName

  protected override rankOf(tab: RankTabType): number {
    return tabToRankid[tab]
  }

  protected override prizesOf(tab: RankTabType): Prize[] {
    const rows = configPark_cross_reward.getDataByList("type", tab) ?? []
    return rows.map(({ rank, reward: goods }) => ({ rank, goods }))
  }
}
