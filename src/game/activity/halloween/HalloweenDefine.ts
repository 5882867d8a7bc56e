import { event } from "../../../base/event"

/** Emitted on `normalEvent`. */
export const ActivityHalloweenEventDefine = {
  /** The unlocked chapters of the match-3 game have arrived. */
  OnHolloweenChapterBack: event("OnHolloweenChapterBack"),
  /** The server has received the result of a chapter. */
  OnHolloweenChapterResult: event<[result: number, chapter: number, step: number]>("OnHolloweenChapterResult"),
}

/** Storage key for the last round whose store the player has seen. */
export const STORE_SEEN = "ActivityHalloweenStoreRed"
/** Storage key for the last round whose gift pack the player has seen. */
export const GIFT_SEEN = "ActivityHalloweenGiftRed"
/** Storage key for the last round whose choice of the grand prize the player has seen. */
export const CHOICE_SEEN = "ActivityHalloweenSelectRed"

/** Whether a prize of the wheel is the grand prize, whose goods the player can choose. */
export function isChoosable({ goods_type }: { readonly goods_type: number }): boolean {
  return goods_type === 1
}
