/** The state of a crop. */
export enum CropState {
  NOT_EXIT = 0,
  GROWING = 1,
  MATURE = 2,
  /** The owner is harvesting it. It can still be stolen. */
  COLLECTING = 3,
  /** Harvested. The owner can collect it. */
  WAIT_FETCH = 4,
  STEALING = 5,
}

/** The state of another player's farm for a thief. */
export enum EStealType {
  None = 0,
  Growing = 1,
  Steal = 2,
  /** The player is stealing there. */
  Stealing = 3,
}

/** How the list of help requests changes. */
export enum HelpUpdate {
  Replace = 0,
  Add = 1,
  Remove = 2,
}

/** Goods ids of the farm. */
export enum FarmGoods {
  /** Made from harvested crops. */
  Oil = 9,
  Timber = 10,
  /** Regenerates over time. */
  Seed = 101,
  BoughtSeed = 102,
  RareSeed = 103,
  BoughtFertilizer = 111,
  /** Regenerates over time. */
  Fertilizer = 112,
  /** For other players' fields. */
  HelpFertilizer = 113,
}

export const SEEDS: readonly number[] = [FarmGoods.Seed, FarmGoods.BoughtSeed, FarmGoods.RareSeed]

/** The state of a theft by the player. */
export enum TheftState {
  Begun = 0,
  Succeeded = 1,
  Failed = 2,
}

/** Ids of the attributes of farms. */
export enum FarmAttribute {
  SeedStore = 1201,
  Harvest = 1202,
  Growth = 1203,
}

/** Whom an entry of the farm's log shows: the `type` of a `Farm_action` row. */
export enum FarmLogType {
  Own = 0,
  /** Another player, whose farm can be visited. */
  Neighbour = 1,
  Other = 2,
}

/** Ids of the farm's buildings. */
export enum BuildingId {
  Barn = 1,
  Mill = 2,
  Hothouse = 3,
}
