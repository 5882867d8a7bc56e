/** Rows of `Ranktype` that rules name. */
export enum RankList {
  HouseOfCards = 1015,
  WorldBoss = 1020,
  /** It and those that follow go across all servers. */
  Tournament = 1025,
  /** At war, realms are ranked themselves. */
  Realms = 1032,
}
