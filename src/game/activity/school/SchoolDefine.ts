/** Goods of the school term with a meaning of their own. */
export enum SchoolGoods {
  Ticket = 1034,
  Coin = 1035,
  /** Comes with each draw, and counts for the pass at once. */
  PassItem = 1036,
}

/** Its pass is always the same one. */
export const SCHOOL_PASS = 5

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "ActivitySchoolStoreRed"
