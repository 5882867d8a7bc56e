/** Ids of the table `Ranktype` that the code refers to. */
export enum RankList {
  HouseOfCards = 1015,
  WorldBoss = 1020,
  /** This rank list and those with higher ids include all servers. */
  Tournament = 1025,
  /** The realms in the cross-server war. */
  Realms = 1032,
}

/** The `rank_type` in `Ranktype` of rank lists of guilds. */
export enum RankKind {
  ServerGuilds = 2,
  Guilds = 32,
}

/** The key in `extra` of a row: the grade in the tournament. */
export const GRADE_KEY = 11

/** The status of the rank lists of all servers while players can open them. */
export const CROSS_RANKS_AVAILABLE = 1
