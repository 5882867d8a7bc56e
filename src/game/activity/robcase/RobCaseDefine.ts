import { Texts } from "../../../../build/generated/texts"

/** Goods of the robbery with a meaning of their own. */
export enum RobCaseGoods {
  /** Comes with each turn of the light, and brings the pass experience. */
  PassItem = 1153,
  Coin = 1154,
  Ticket = 1155,
}

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "RobCaseStoreRed"

/** What the experience of its pass is called. */
export const LOOT_POINTS = Texts.LootPoints
