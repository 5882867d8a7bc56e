import type {
  PrivilegeCardEffect as CardEffect,
  Messages,
  PrivilegeCard,
  PrivilegeInfo,
} from "../../../../build/generated/messages"
import {
  CardType,
  PRIVILEGE_REMOVED,
  type Privilege,
  type PrivilegeCardEffect,
} from "../../../config/contract/privileges"
import { PrivilegeEventDefine } from "./PrivilegeDefine"

declare global {
  interface Singletons {
    PrivilegeDataCache: PrivilegeDataCache
  }
}

/** The player's privileges and privilege cards, and the effects of the cards. */
export class PrivilegeDataCache {
  readonly privilegeIdToInfo = new Map<number, PrivilegeInfo | undefined>()
  readonly #cards = new Map<number, PrivilegeCard>()
  /** The effects of all owned cards. */
  #effects: readonly CardEffect[] = []

  /** Adds privileges. Only `updatePrivilegeInfo` removes them. */
  initPrivilegeInfo({ privilege_list }: Messages["privilege.privilege_info_s2c"]): void {
    for (const privilege of privilege_list) this.privilegeIdToInfo.set(privilege.id, privilege)
    normalEvent.emit(PrivilegeEventDefine.ROLE_PRIVILEGE_UPDATE)
  }

  updatePrivilegeInfo({ update_privilege, type }: Messages["privilege.privilege_update_s2c"]): void {
    if (!update_privilege) return
    const { id } = update_privilege
    this.privilegeIdToInfo.set(id, type === PRIVILEGE_REMOVED ? undefined : update_privilege)
    normalEvent.emit(PrivilegeEventDefine.ROLE_PRIVILEGE_UPDATE, id)
  }

  updateCards({ card_info, effect_list }: Messages["privilege.privilege_card_info_s2c"]): void {
    this.#cards.clear()
    for (const card of card_info) this.#cards.set(card.id, card)
    this.#effects = effect_list
    normalEvent.emit(PrivilegeEventDefine.PRIVILEGE_CARD_UPDATE)
  }

  setFetched(card: number): void {
    const known = this.#cards.get(card)
    if (known) known.status = 1
    normalEvent.emit(PrivilegeEventDefine.PRIVILEGE_CARD_FETCH, card)
  }

  checkPrivilegeUnlock(privilege: Privilege): boolean {
    return !!this.privilegeIdToInfo.get(privilege)
  }

  getPrivilegeCardInfo(card: CardType): Readonly<PrivilegeCard> | undefined {
    return this.#cards.get(card)
  }

  checkPrivilegeCardCanFetch(card: number): boolean {
    return card !== CardType.Wing && this.#cards.get(card)?.status === 0
  }

  checkAnyPrivilegeCardCanFetch(): boolean {
    return configPrivilege_cardtype.rows.some(({ id }) => this.checkPrivilegeCardCanFetch(id))
  }

  /**
   * Returns the value of an effect, 0 if no card has it. `subType` 0 matches every sub type. If several cards have the
   * effect, the first entry counts: the server sorts them.
   */
  getPrivilegeCardValue(effect: PrivilegeCardEffect, subType = 0): number {
    const found = this.#effects.find(({ type, sub_type }) => {
      return type === effect && (!subType || !sub_type || sub_type === subType)
    })
    return found?.value ?? 0
  }
}
