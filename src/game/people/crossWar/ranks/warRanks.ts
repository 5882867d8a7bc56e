import { Texts } from "../../../../../build/generated/texts"
import { RankList, type warRewards } from "../../../../config/contract/ranks"
import { RankTabType } from "../CrossWarDefine"

interface WarRank {
  readonly rank: keyof typeof warRewards
  /** The text before each score. */
  readonly before?: Texts
  /** The text after each score. */
  readonly after?: Texts
}

/** The rank lists of the war, by tab. */
export const warRanks: Readonly<Record<RankTabType, WarRank>> = {
  [RankTabType.personalRank]: { rank: RankList.WarPoints, after: Texts.PointsInWar },
  [RankTabType.combatRank]: { rank: RankList.WarPower, before: Texts.PowerInWar },
  [RankTabType.killRank]: { rank: RankList.WarKills },
  [RankTabType.serverRank]: { rank: RankList.Realms, after: Texts.PointsInWar },
}

/** The scope of rank requests for lists of several servers. */
export const CROSS_SERVER = 2
