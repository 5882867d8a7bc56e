import type { KV } from "../../../../build/generated/messages"

declare global {
  interface Singletons {
    PetControl: PetControl
  }
}

/** Sends requests about pets, and stores the replies in `PetDataCache`. The server sends all pets after each login. */
export class PetControl {
  constructor() {
    const cache = ISN("PetDataCache")
    netManager.addEventListener("pet.pet_list_s2c", ({ pos_list, pet_list }) => {
      cache.updatePosUnlock(pos_list, false)
      cache.updatePetInfo(pet_list)
    })
    netManager.addEventListener("pet.pet_update_s2c", ({ pet_list }) => {
      cache.updatePetInfo(pet_list)
    })
    netManager.addEventListener("pet.pet_unlock_s2c", ({ pet_id }) => {
      cache.updatePetInfo([{ pet_id, level: 1, pos: 0 }], true)
    })
    netManager.addEventListener("pet.pet_update_part_s2c", ({ pet_id, update_list }) => {
      cache.updatePetPartData(pet_id, update_list)
    })
    netManager.addEventListener("pet.pet_unlock_pos_s2c", ({ pos_list }) => {
      cache.updatePosUnlock(pos_list, true)
    })
    netManager.addEventListener("pet.pet_tab_info_s2c", ({ tab, tab_list }) => cache.setTabs(tab, tab_list))
    netManager.addEventListener("pet.pet_tab_info_update_s2c", ({ tab, pos_info }) => cache.setLayout(tab, pos_info))
    netManager.addEventListener("pet.pet_choose_tab_s2c", ({ new_tab }) => cache.chooseTab(new_tab))
    netManager.addEventListener("pet.pet_change_tab_name_s2c", ({ tab, name }) => cache.renameTab(tab, name))
  }

  reqPetList(): void {
    netManager.send("pet.pet_list_c2s", {})
  }

  /** Upgrades a pet. A `pet_id` of 0 upgrades all pets that can be upgraded. */
  reqPetLevUp(pet_id: number): void {
    netManager.send("pet.pet_levup_c2s", { pet_id })
  }

  /** Puts a pet into a slot. A `pos` of 0 takes it off. */
  reqPetSetPos(pet_id: number, pos: number): void {
    netManager.send("pet.pet_set_pos_c2s", { pet_id, pos })
  }

  reqOnKeySetPos(pos_list: KV[]): void {
    netManager.send("pet.pet_set_all_pos_c2s", { pos_list })
  }

  reqPetTabInfo(): void {
    netManager.send("pet.pet_tab_info_c2s", {})
  }

  reqPetChooseTab(tab: number): void {
    netManager.send("pet.pet_choose_tab_c2s", { tab })
  }

  reqPetChangeTabName(tab: number, name: string): void {
    netManager.send("pet.pet_change_tab_name_c2s", { tab, name })
  }
}
