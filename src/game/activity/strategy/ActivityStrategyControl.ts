import type { KV } from "../../../../build/generated/messages"

declare global {
  interface Singletons {
    ActivityStrategyControl: ActivityStrategyControl
  }
}

/** Sends the requests of the strategy event and receives the replies. */
export class ActivityStrategyControl {
  constructor() {
    const cache = ISN("ActivityStrategyDataCache")
    const on = netManager.addEventListener.bind(netManager)
    on("act.act_strategy_tab_info_s2c", message => cache.updateInfo(message))
    on("act.act_strategy_tab_level_s2c", ({ level }) => cache.updateLevel(level))
    on("act.act_strategy_tab_job_s2c", ({ job }) => cache.updateJob(job))
    on("act.act_strategy_tab_equip_s2c", ({ equip_list }) => cache.updateEquips(equip_list))
    on("act.act_strategy_tab_equip_rebuild_s2c", ({ change_list }) => cache.updateRebuilt(change_list))
    on("act.act_strategy_tab_skill_s2c", ({ skill_list }) => cache.updateSkills(skill_list))
    on("act.act_strategy_tab_pet_s2c", ({ pet_list }) => cache.updatePets(pet_list))
    on("act.act_strategy_total_sp_info_s2c", message => cache.updateAttributes(message))
    on("act.act_strategy_total_sp_update_s2c", message => cache.updateAttributes({ type: 0, ...message }))
    on("act.act_strategy_dungeon_info_s2c", message => cache.updateProgress(message))
    on("act.act_strategy_battle_pass_claim_s2c", ({ battle_pass_id }) => cache.updateMilestone(battle_pass_id))
    on("act.act_strategy_hour_reward_claim_s2c", message => cache.updateSupply(message))
  }

  reqActStrategyTabInfo(): void {
    netManager.send("act.act_strategy_tab_info_c2s", {})
  }

  /** Requests a job transfer. 0 resets the character to the first job. */
  reqActStrategyTabJob(job: number): void {
    netManager.send("act.act_strategy_tab_job_c2s", { job })
  }

  /** Requests new random attributes for a piece. `equip_id` is its `config_id`, `attr_list` the attribute ids. */
  reqActStrategyTabEquipRebuild(equip_id: number, attr_list: number[]): void {
    netManager.send("act.act_strategy_tab_equip_rebuild_c2s", { equip_id, attr_list })
  }

  reqActStrategyTabSkillUnlock(skill_id: number): void {
    netManager.send("act.act_strategy_tab_skill_unlock_c2s", { skill_id })
  }

  /** Requests changes of slots. `k` is the slot and `v` the new skill. 0 empties the slot. */
  reqActStrategyTabSkill(pos_info: KV[]): void {
    netManager.send("act.act_strategy_tab_skill_c2s", { pos_info })
  }

  reqActStrategyTabPetUnlock(pet_id: number): void {
    netManager.send("act.act_strategy_tab_pet_unlock_c2s", { pet_id })
  }

  /** See `reqActStrategyTabSkill`. */
  reqActStrategyTabPet(pos_info: KV[]): void {
    netManager.send("act.act_strategy_tab_pet_c2s", { pos_info })
  }

  /** Scope 0 requests the attributes for fights, scope 1 all attributes for the detail view. */
  reqActStrategyTotalSpInfo(scope: number): void {
    netManager.send("act.act_strategy_total_sp_info_c2s", { type: scope })
  }

  send_act_strategy_dungeon_info_c2s(): void {
    netManager.send("act.act_strategy_dungeon_info_c2s", {})
  }

  send_act_strategy_battle_pass_claim_c2s(battle_pass_id: number): void {
    netManager.send("act.act_strategy_battle_pass_claim_c2s", { battle_pass_id })
  }

  send_act_strategy_hour_reward_claim_c2s(): void {
    netManager.send("act.act_strategy_hour_reward_claim_c2s", {})
  }
}
