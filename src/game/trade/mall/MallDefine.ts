import { event } from "../../../base/event"
/** The stores that sell for currencies of the game. */
export enum MallType {
  Gem = 1,
  GuildDay = 2,
  GuildWeek = 3,
  Farm = 4,
  /** All events share it. */
  Activity = 5,
  RankingRush = 6,
  GvG = 7,
  PvpCompetitionDay = 8,
  PvpCompetitionWeek = 9,
  CrossWar = 10,
  Parking = 11,
}

/** On `normalEvent`, with the store's type. */
export const MallEventDefine = {
  /** How often its rows were bought is known anew. */
  MAll_INFO_UPDATE: event<[store: number]>("Mall_INFO_UPDATE"),
  /** When its rows are on sale is known anew. */
  MAll_LIMIT_INFO_UPDATE: event<[store: number]>("MAll_LIMIT_INFO_UPDATE"),
}
