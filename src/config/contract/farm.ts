/** How a crop stands. */
export enum CropState {
  NOT_EXIT = 0,
  GROWING = 1,
  MATURE = 2,
  /** The owner gathers it, which takes its time. Thieves may still come. */
  COLLECTING = 3,
  /** Gathered, and still to be fetched. */
  WAIT_FETCH = 4,
  STEALING = 5,
}

/** How a farm stands for somebody who means to steal. */
export enum EStealType {
  None = 0,
  Growing = 1,
  Steal = 2,
  /** The player's own thief is there. */
  Stealing = 3,
}

/** What becomes of the list of those who ask for help. */
export enum HelpChange {
  All = 0,
  New = 1,
  Over = 2,
}

/** Goods of the farm. */
export enum FarmGoods {
  /** Pressed from what is harvested. */
  Oil = 9,
  Timber = 10,
  /** Seeds come back with time. */
  Seed = 101,
  BoughtSeed = 102,
  RareSeed = 103,
  BoughtFertilizer = 111,
  /** Comes back with time. */
  Fertilizer = 112,
  /** For the fields of others. */
  HelpFertilizer = 113,
}

export const SEEDS: readonly number[] = [FarmGoods.Seed, FarmGoods.BoughtSeed, FarmGoods.RareSeed]

/** How a theft of the player's stands. */
export enum TheftState {
  Begun = 0,
  Succeeded = 1,
  Failed = 2,
}
