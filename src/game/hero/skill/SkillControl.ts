/*
 * Connects the skill messages of the server with SkillDataCache. Listeners, added once in the
 * constructor, pass each message on to the cache. The request methods only send and return
 * nothing, so callers learn the result from the events that follow a reply. The one request that
 * also writes to the cache is the one for delays.
 */
import type { KV } from "../../../../build/generated/messages"
import { SKILLEventDefine } from "./SkillDefine"

declare global {
  interface Singletons {
    SkillControl: SkillControl
  }
}

/** Sends and receives the messages about skills. After a login, the server sends the skills without a request. */
export class SkillControl {
  constructor() {
    const cache = ISN("SkillDataCache")
    netManager.addEventListener("skill.skill_list_s2c", ({ active_skills, passive_skills }) => {
      // Must be read before the update below fills the map. At the first list after a login the
      // map is still empty, while at a later list it has slots.
      const isReconnect = cache.activePosIdToInfo.size > 0
      // The flag true keeps the cache from emitting an event for each slot. After a reconnect, the
      // single list event below stands for them.
      cache.updateActiveSkillList(active_skills, true)
      cache.initPassiveSkillList(passive_skills)
      if (!isReconnect) return
      // Updates may have been lost with the connection.
      normalEvent.emit(SKILLEventDefine.ACTIVE_SKILL_LIST_UPDATE)
      cache.emitPassiveUpdate()
    })
    netManager.addEventListener("skill.skill_active_update_s2c", ({ active_skills }) => {
      cache.updateActiveSkillList(active_skills, false)
    })
    netManager.addEventListener("skill.skill_passive_update_s2c", ({ update_list, delete_list }) => {
      // Updates come before deletions, so a skill in both lists ends up removed. The list event
      // follows once, when both steps are done.
      cache.updatePassiveSkillList(update_list)
      cache.deletePassiveSkillList(delete_list)
      cache.emitPassiveUpdate()
    })
    netManager.addEventListener("skill.skill_system_info_s2c", ({ skills }) => cache.updateSystemSkills(skills, true))
    // The type tells why skills have changed. The cache needs it to show the result of an upgrade
    // and of nothing else.
    netManager.addEventListener("skill.skill_system_update_s2c", ({ skills, type }) =>
      cache.updateSystemSkills(skills, false, type),
    )
    netManager.addEventListener("skill.skill_tab_info_s2c", ({ tab, tab_list }) => cache.setTabs(tab, tab_list))
    netManager.addEventListener("skill.skill_tab_info_update_s2c", ({ tab, pos_info }) =>
      cache.setLayout(tab, pos_info),
    )
    netManager.addEventListener("skill.skill_choose_tab_s2c", ({ new_tab }) => cache.chooseTab(new_tab))
    netManager.addEventListener("skill.skill_change_tab_name_s2c", ({ tab, name }) => cache.renameTab(tab, name))
    netManager.addEventListener("skill.skill_set_delay_time_s2c", ({ tab, delay_time_list }) => {
      // Replaces the whole list, including the values that reqSetSkillDelay stored in advance. Tab
      // 0 is ignored. No event is emitted here.
      if (tab) cache.tabOf(tab).delay_time_list = delay_time_list
    })
  }

  reqSkillList(): void {
    netManager.send("skill.skill_list_c2s", {})
  }

  reqSkillSystemInfo(): void {
    netManager.send("skill.skill_system_info_c2s", {})
  }

  /** Upgrades each of the skills by one level. */
  reqSkillLv(skill_ids: number[]): void {
    netManager.send("skill.skill_lv_c2s", { skill_ids })
  }

  /** `pos_info`: slots and their new skills. 0 empties a slot. */
  reqWearSkill(pos_info: KV[]): void {
    netManager.send("skill.skill_equip_c2s", { pos_info })
  }

  reqSkillTabInfo(): void {
    netManager.send("skill.skill_tab_info_c2s", {})
  }

  reqSkillChooseTab(tab: number): void {
    netManager.send("skill.skill_choose_tab_c2s", { tab })
  }

  reqSkillChangeTabName(tab: number, name: string): void {
    netManager.send("skill.skill_change_tab_name_c2s", { tab, name })
  }

  /** `delays`: milliseconds for slots 1 to 6. They are stored before the reply, which may correct them. */
  reqSetSkillDelay(tab: number, delays: readonly number[]): void {
    // Slots count from 1 and the array from 0: delays of 0 and 500 become slot 1 with 0 and slot 2
    // with 500.
    const set_delay_time = delays.map((v, i) => ({ k: i + 1, v }))
    const list = ISN("SkillDataCache").tabOf(tab).delay_time_list
    // Writes into the stored list itself, so a view that opens before the reply already reads the
    // new delays.
    for (const [i, delay] of set_delay_time.entries()) list[i] = delay
    netManager.send("skill.skill_set_delay_time_c2s", { tab, set_delay_time })
  }
}
