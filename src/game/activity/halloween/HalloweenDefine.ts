import { event } from "../../../base/event"

/** Emitted on `normalEvent`. */
export const ActivityHalloweenEventDefine = {
  /** The unlocked chapters of the match-3 game have arrived. */
  OnHolloweenChapterBack: event("OnHolloweenChapterBack"),
  /** The server has received the result of a chapter. */
  OnHolloweenChapterResult: event<[result: number, chapter: number, step: number]>("OnHolloweenChapterResult"),
}

/** Storage keys for the last round in which the player opened the store, the gift pack and the choice of the grand prize. */
export const STORE_SEEN = "ActivityHalloweenStoreRed"
export const GIFT_SEEN = "ActivityHalloweenGiftRed"
export const CHOICE_SEEN = "ActivityHalloweenSelectRed"

/** Whether a prize of the wheel is the grand prize, whose goods the player can choose. */
export function isChoosable({ goods_type }: { readonly goods_type: number }): boolean {
  return goods_type === 1
}
