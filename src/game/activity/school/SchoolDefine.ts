/** The goods of the school event, by `gtid`. */
export enum SchoolGoods {
  Ticket = 1034,
  Coin = 1035,
  /** Comes with each draw, and is converted into experience of the pass at once. */
  PassItem = 1036,
}

/** The id of the event's pass. */
export const SCHOOL_PASS = 5

/** The storage key for the last round whose store the player has opened. */
export const STORE_SEEN = "ActivitySchoolStoreRed"
