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

/** When a purchase limit or a task is reset: the columns `refresh_way` and `reset`. */
export enum Renewal {
  Never = 0,
  Daily = 1,
  Weekly = 2,
  /** The next bundle of the chain follows on the next day. After the last one, the chain starts again. */
  Chain = 3,
}

/** The `goods_type` of seeds and fertilizer in the farm's store. */
export const FARM_SUPPLIES = 3
