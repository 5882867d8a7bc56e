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
