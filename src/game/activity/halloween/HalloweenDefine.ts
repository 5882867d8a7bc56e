import { event } from "../../../base/event"

/** Emitted on `normalEvent`. */
export const ActivityHalloweenEventDefine = {
  /** The unlocked chapters of the match-3 game have arrived. */
  OnHolloweenChapterBack: event("OnHolloweenChapterBack"),
  /** The server has received the result of a chapter. */
  OnHolloweenChapterResult: event<[result: number, chapter: number, step: number]>("OnHolloweenChapterResult"),
}

/** The event's currencies. */
export enum HalloweenGoods {
  /** Pays for draws on the wheel. */
  Ticket = 1058,
  /** Buys goods in the event's store. */
  Coin = 1059,
  /** A bonus of each draw. Can be exchanged for experience of the pass. */
  PassItem = 1060,
}

/** Storage keys for the last round in which the player opened the store, the gift pack and the choice of the grand prize. */
export const STORE_SEEN = "ActivityHalloweenStoreRed"
export const GIFT_SEEN = "ActivityHalloweenGiftRed"
export const CHOICE_SEEN = "ActivityHalloweenSelectRed"

/** Whether a prize of the wheel is the grand prize, whose goods the player can choose. */
export function isChoosable({ goods_type }: { readonly goods_type: number }): boolean {
  return goods_type === 1
}
