/** Ids of the table `Mail`. */
export enum MailKind {
  Welcome = 1,
  News = 2,
  ArenaDay = 3,
  ArenaSeason = 4,
  Tournament = 5,
  EventRank = 6,
  WorldBoss = 7,
  WorldBossRank = 8,
  /** Rewards that the player earned, but didn't claim in time. */
  Unclaimed = 9,
  /** The goods of a group purchase that was completed while the player was offline. */
  GroupPurchase = 10,
  War = 33,
  /** For each week of a marriage. */
  Anniversary = 59,
  Divorce = 60,
  MissedWedding = 61,
  HuntResult = 10115,
  GuildWar = 10120,
}
