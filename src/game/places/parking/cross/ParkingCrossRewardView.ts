/*
 * Supplies the shared prize page with its titles, and with the rank id and the prizes for a tab.
 */
import type { Prize } from "../../../people/rank/public/Prizes"
import { RankPrizesView } from "../../../people/rank/public/RankPrizesView"
import { type RankTabType, TabName, tabToRankid } from "../ParkingDefine"

/** The rewards of the rank lists of the cross-server car park. */
export class ParkingCrossRewardView extends RankPrizesView {
  protected override readonly titles = TabName

  protected override rankOf(tab: RankTabType): number {
    return tabToRankid[tab]
  }

  /**
   * The value of the tab is also the `type` in the configuration. A tab without rows gives an
   * empty list.
   */
  protected override prizesOf(tab: RankTabType): Prize[] {
    const rows = configPark_cross_reward.getDataByList("type", tab) ?? []
    return rows.map(({ rank, reward: goods }) => ({ rank, goods }))
  }
}
