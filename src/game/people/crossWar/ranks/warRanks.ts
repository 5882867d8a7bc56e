import { Texts } from "../../../../../build/generated/texts"
import { RankTabType } from "../CrossWarDefine"

interface WarRank {
  /** The id of `Ranktype`. */
  readonly rank: number
  /** The `type` of its rewards in `Cross_war_rank_reward`. */
  readonly rewards: number
  /** The text before each score. */
  readonly before?: Texts
  /** The text after each score. */
  readonly after?: Texts
}

/** The rank lists of the war, by tab. */
export const warRanks: Readonly<Record<RankTabType, WarRank>> = {
  [RankTabType.personalRank]: { rank: 1031, rewards: 1, after: Texts.PointsInWar },
  [RankTabType.combatRank]: { rank: 1028, rewards: 2, before: Texts.PowerInWar },
  [RankTabType.killRank]: { rank: 1042, rewards: 5 },
  [RankTabType.serverRank]: { rank: 1032, rewards: 4, after: Texts.PointsInWar },
}

/** The scope of rank requests for lists of several servers. */
export const CROSS_SERVER = 2
