import { Texts } from "../../../../build/generated/texts"

/** The event's goods, by `gtid`. */
export enum RobCaseGoods {
  /** Each draw of the wheel brings one. Handed in, it gives experience for the pass. */
  PassItem = 1153,
  /** The currency of the event's store. */
  Coin = 1154,
  /** The price of a draw. */
  Ticket = 1155,
}

/** The storage key of the round whose store the player has opened. */
export const STORE_SEEN = "RobCaseStoreRed"

/** The name of the pass's experience. */
export const LOOT_POINTS = Texts.LootPoints
