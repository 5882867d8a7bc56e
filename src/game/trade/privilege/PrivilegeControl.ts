import { type Control, controlMgr } from "../../../core/controlMgr"
import { PrivilegeDataCache } from "./PrivilegeDataCache"

declare global {
  interface Singletons {
    PrivilegeControl: PrivilegeControl
  }
}

/** Speaks with the server about privileges and the cards that bring them. */
export class PrivilegeControl implements Control {
  constructor() {
    controlMgr.addControl(this)
    const cache = IS(PrivilegeDataCache)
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

  /** Claims what a card gives each day. */
  reqPrivilegeCardReward(id: number): void {
    netManager.send("privilege.privilege_card_reward_c2s", { id })
  }

  /** Claims what all cards give today. */
  reqGetAllReward(): void {
    netManager.send("privilege.privilege_card_get_all_c2s", {})
  }
}
