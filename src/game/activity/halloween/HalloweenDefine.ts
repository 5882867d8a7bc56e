import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ActivityHalloweenEventDefine = {
  /** The server has told which chapters are open. */
  OnHolloweenChapterBack: event("OnHolloweenChapterBack"),
  OnHolloweenChapterResult: event<[result: number, chapter: number, step: number]>("OnHolloweenChapterResult"),
}

/** Goods of the night of pumpkins with a meaning of their own. */
export enum HalloweenGoods {
  Ticket = 1058,
  Coin = 1059,
  /** Comes with each draw, and brings the pass experience. */
  PassItem = 1060,
}

/** Where the device remembers what the player has looked at: the store, the gift, and the choice of the grand prize. */
export const STORE_SEEN = "ActivityHalloweenStoreRed"
export const GIFT_SEEN = "ActivityHalloweenGiftRed"
export const CHOICE_SEEN = "ActivityHalloweenSelectRed"

/** The grand prize of the wheel: the player chooses what it is. */
export function isWish({ goods_type }: { readonly goods_type: number }): boolean {
  return goods_type === 1
}
