/** Stores that sell for game currencies: `type` of `Mall`. */
export enum MallType {
  Gem = 1,
  GuildDay = 2,
  GuildWeek = 3,
  Farm = 4,
  /** The store of all events. */
  Activity = 5,
  RankingRush = 6,
  GvG = 7,
  PvpCompetitionDay = 8,
  PvpCompetitionWeek = 9,
  CrossWar = 10,
  Parking = 11,
}
