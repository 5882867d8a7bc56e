/** Ids of the table `Ranktype` that the code refers to. */
export enum RankList {
  Level = 1001,
  Power = 1002,
  /** The stages of the main chapter. */
  Road = 1003,
  Arena = 1004,
  Guilds = 1005,
  GuildHunt = 1014,
  HouseOfCards = 1015,
  WorldBoss = 1020,
  /** This rank list and those with higher ids include all servers. */
  Tournament = 1025,
  WarPower = 1028,
  WarPoints = 1031,
  /** The realms in the cross-server war. */
  Realms = 1032,
  CrossRoad = 1036,
  CrossArena = 1037,
  CrossGuilds = 1038,
  WarKills = 1042,
}

/** The `type` in `Cross_war_rank_reward` of the rewards of each rank list of the cross-server war. */
export const warRewards = {
  [RankList.WarPoints]: 1,
  [RankList.WarPower]: 2,
  [RankList.WarKills]: 5,
  [RankList.Realms]: 4,
} as const

/** The `rank_type` in `Ranktype` of rank lists of guilds. */
export enum RankKind {
  ServerGuilds = 2,
  Guilds = 32,
}

/** The key in `extra` of a row: the grade in the tournament. */
export const GRADE_KEY = 11

/** The status of the rank lists of all servers while players can open them. */
export const CROSS_RANKS_AVAILABLE = 1
