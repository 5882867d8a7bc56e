/** Goods of children's day with a meaning of their own. */
export enum ChildhoodGoods {
  Ticket = 1055,
  Coin = 1056,
  /** Comes with each draw, and brings the pass experience. */
  PassItem = 1057,
}

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "ActivityChildhoodStoreRed"
