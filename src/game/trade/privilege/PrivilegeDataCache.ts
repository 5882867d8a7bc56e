import type { Messages, PrivilegeCard, PrivilegeCardEffect, PrivilegeInfo } from "../../../../build/generated/messages"
import { CardType, PrivilegeEventDefine } from "./PrivilegeDefine"

declare global {
  interface Singletons {
    PrivilegeDataCache: PrivilegeDataCache
  }
}

const GONE = 2

/** The player's privileges and privilege cards, and what the cards do. */
export class PrivilegeDataCache {
  readonly privilegeIdToInfo = new Map<number, PrivilegeInfo | undefined>()
  readonly #cards = new Map<number, PrivilegeCard>()
  /** The effects of all cards together. */
  #effects: readonly PrivilegeCardEffect[] = []

  /** Adds to what is known: only an update takes a privilege away. */
  initPrivilegeInfo({ privilege_list }: Messages["privilege.privilege_info_s2c"]): void {
    for (const privilege of privilege_list) this.privilegeIdToInfo.set(privilege.id, privilege)
    normalEvent.emit(PrivilegeEventDefine.ROLE_PRIVILEGE_UPDATE)
  }

  updatePrivilegeInfo({ update_privilege, type }: Messages["privilege.privilege_update_s2c"]): void {
    if (!update_privilege) return
    const { id } = update_privilege
    this.privilegeIdToInfo.set(id, type === GONE ? undefined : update_privilege)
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

  checkPrivilegeUnlock(privilege: number): boolean {
    return !!this.privilegeIdToInfo.get(privilege)
  }

  getPrivilegeCardInfo(card: number): Readonly<PrivilegeCard> | undefined {
    return this.#cards.get(card)
  }

  checkPrivilegeCardCanFetch(card: number): boolean {
    return card !== CardType.Wing && this.#cards.get(card)?.status === 0
  }

  checkAnyPrivilegeCardCanFetch(): boolean {
    return !!configPrivilege_cardtype.getDatas()?.some(({ id }) => this.checkPrivilegeCardCanFetch(id))
  }

  /** What the cards do about something: the server has put their effects in order, and the first counts. */
  getPrivilegeCardValue(effect: number, subType = 0): number {
    const found = this.#effects.find(({ type, sub_type }) => {
      return type === effect && (!subType || !sub_type || sub_type === subType)
    })
    return found?.value ?? 0
  }
}
