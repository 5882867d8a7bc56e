/** Goods of children's day with a meaning of their own. */
export enum ChildhoodGoods {
  Ticket = 1055,
  Coin = 1056,
  /** Comes with each draw, and brings the pass experience. */
  PassItem = 1057,
}

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "ActivityChildhoodStoreRed"

/** Where the device remembers that the player has seen the choice of the grand prize. */
export const CHOICE_SEEN = "ActivityChildhoodSelectRed"

/** The `quality` of the wheel's grand prize. */
export const GRAND = 4
