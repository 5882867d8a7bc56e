import { event } from "../../../base/event"

export { CardType, Privilege, PrivilegeCardEffect } from "../../../config/contract/privileges"

/** On `normalEvent`. */
export const PrivilegeEventDefine = {
  /** With the privilege that has changed; without when all are new. */
  ROLE_PRIVILEGE_UPDATE: event<[id?: number]>("ROLE_PRIVILEGE_UPDATE"),
  PRIVILEGE_CARD_UPDATE: event("PRIVILEGE_CARD_UPDATE"),
  /** With the card whose reward of the day was claimed. */
  PRIVILEGE_CARD_FETCH: event<[card: number]>("PRIVILEGE_CARD_FETCH"),
  /** What there is to do behind an entry of the gifts' window has changed. */
  ACITVITY_RED_UPDATE: event("ACITVITY_RED_UPDATE"),
}
