import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const PrivilegeEventDefine = {
  /** A privilege has changed. Without an id: the whole list was received. */
  ROLE_PRIVILEGE_UPDATE: event<[id?: number]>("ROLE_PRIVILEGE_UPDATE"),
  /** Privilege cards were bought or have lapsed. */
  PRIVILEGE_CARD_UPDATE: event("PRIVILEGE_CARD_UPDATE"),
  /** The daily reward of a card was claimed. */
  PRIVILEGE_CARD_FETCH: event<[card: number]>("PRIVILEGE_CARD_FETCH"),
  /** The red dot of an entry in `RechargeGiftView` may have changed. */
  ACITVITY_RED_UPDATE: event("ACITVITY_RED_UPDATE"),
}
