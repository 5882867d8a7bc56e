import type { KV } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ActivityStrategyEvent = {
  /** The whole hero of the event has arrived. */
  OnStrategyInfoBack: event("OnStrategyInfoBack"),
  /** The hero has another level. */
  OnStrategyLevelUpdate: event("OnStrategyLevelUpdate"),
  /** The hero has another calling. */
  OnStrategyJobUpdate: event("OnStrategyJobUpdate"),
  /** Equipment was replaced or rebuilt. In the second case, follows OnStrategyEquipUpdate. */
  OnStrategyEquipListUpdate: event("OnStrategyEquipListUpdate"),
  /** A piece was rebuilt. Emitted for each one. */
  OnStrategyEquipUpdate: event<[location: number]>("OnStrategyEquipUpdate"),
  /** A skill was unlocked, upgraded or moved to another slot. Emitted for each one. */
  OnStrategySkillUpdate: event<[skill: number]>("OnStrategySkillUpdate"),
  /** Skills have changed. Emitted once, after OnStrategySkillUpdate. */
  OnStrategySkillListUpdate: event("OnStrategySkillListUpdate"),
  /** A pet was unlocked, upgraded or moved to another slot. Emitted for each one. */
  OnStrategyPetUpdate: event<[pet: number]>("OnStrategyPetUpdate"),
  /** Pets have changed. Emitted once, after OnStrategyPetUpdate. */
  OnStrategyPetListUpdate: event("OnStrategyPetListUpdate"),
  /** The attributes for the detail view have arrived. */
  OnStrategySpInfoBack: event<[list: readonly KV[]]>("OnStrategySpInfoBack"),
  /** The attributes with which the hero fights have changed. */
  OnStrategyAttrListUpdate: event("OnStrategyAttrListUpdate"),
  /** The state of the milestones and of the supplies has arrived. */
  OnStrategyInfoUpdate: event("OnStrategyInfoUpdate"),
  /** A milestone was claimed. */
  OnStrategyBattlePassUpdate: event("OnStrategyBattlePassUpdate"),
  /** Supplies were claimed. */
  OnStrategyHoureRewardUpdate: event("OnStrategyHoureRewardUpdate"),
  /** The bonuses of a pet have changed. 0: those of all pets. */
  OnStrategyPetAttrUpdate: event<[pet: number]>("OnStrategyPetAttrUpdate"),
  /** The bonuses of a skill have changed. 0: those of all skills. */
  OnStrategySkillAttrUpdate: event<[skill: number]>("OnStrategySkillAttrUpdate"),
  /**
   * Emitted when the player equips a skill or pet in its details view while all slots are full. The list view then lets
   * the player choose the slot whose content is replaced. The argument is the id of the skill or pet to equip.
   */
  OnStrategySkillSelectWear: event<[skill: number]>("OnStrategySkillSelectWear"),
  /** Like OnStrategySkillSelectWear, with a pet. */
  OnStrategyPetSelectWear: event<[pet: number]>("OnStrategyPetSelectWear"),
}

/** The red dot for a new calling. */
export const JOB_DOT = "ActivityStrategy/changeJob"
