import type { CardType } from "../../../config/contract/privileges"
import { type Control, controlMgr } from "../../../core/controlMgr"

declare global {
  interface Singletons {
    PrivilegeControl: PrivilegeControl
  }
}

/** Sends the requests about privileges and privilege cards, and receives the replies. */
export class PrivilegeControl implements Control {
  constructor() {
    controlMgr.addControl(this)
    const cache = ISN("PrivilegeDataCache")
    netManager.addEventListener("privilege.privilege_info_s2c", message => cache.initPrivilegeInfo(message))
    netManager.addEventListener("privilege.privilege_update_s2c", message => cache.updatePrivilegeInfo(message))
    netManager.addEventListener("privilege.privilege_card_info_s2c", message => cache.updateCards(message))
    netManager.addEventListener("privilege.privilege_card_reward_s2c", ({ id }) => cache.setFetched(id))
    netManager.addEventListener("privilege.privilege_card_get_all_s2c", ({ id }) => {
      for (const card of id) cache.setFetched(card)
    })
  }

  onLogin(): void {
    netManager.send("privilege.privilege_info_c2s", {})
  }

  onReconnect(): void {
    this.onLogin()
  }

  /** Claims the daily reward of a card. */
  reqPrivilegeCardReward(id: CardType): void {
    netManager.send("privilege.privilege_card_reward_c2s", { id })
  }

  /** Claims the daily rewards of all cards, and today's free bundle. */
  reqGetAllReward(): void {
    netManager.send("privilege.privilege_card_get_all_c2s", {})
  }
}
