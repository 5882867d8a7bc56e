/** Goods of children's day that the code refers to. */
export enum ChildhoodGoods {
  Ticket = 1055,
  Coin = 1056,
  /** A bonus of each draw. Can be exchanged for pass experience. */
  PassItem = 1057,
}

/** Storage key for the last round whose store the player has seen. */
export const STORE_SEEN = "ActivityChildhoodStoreRed"

/** Storage key for the last round whose choice of the grand prize the player has seen. */
export const CHOICE_SEEN = "ActivityChildhoodSelectRed"

/** The `quality` of the wheel's grand prize. */
export const GRAND = 4
