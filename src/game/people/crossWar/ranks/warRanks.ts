import { Texts } from "../../../../../build/generated/texts"
import { RankTabType } from "../CrossWarDefine"

interface WarRank {
  /** The row of `Ranktype`. */
  readonly rank: number
  /** What its places earn, by `type` of `Cross_war_rank_reward`. */
  readonly rewards: number
  /** Texts before and after a score. */
  readonly before?: Texts
  readonly after?: Texts
}

/** What is ranked in the war, by the tabs. */
export const warRanks: Readonly<Record<RankTabType, WarRank>> = {
  [RankTabType.personalRank]: { rank: 1031, rewards: 1, after: Texts.PointsInWar },
  [RankTabType.combatRank]: { rank: 1028, rewards: 2, before: Texts.PowerInWar },
  [RankTabType.killRank]: { rank: 1042, rewards: 5 },
  [RankTabType.serverRank]: { rank: 1032, rewards: 4, after: Texts.PointsInWar },
}

export const ALL_REALMS = 2
