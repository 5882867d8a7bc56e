import type { KV } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export { LOCKED } from "../../../config/contract/eventGames"
export { IDEA, LAUREL } from "../../../config/contract/eventGoods"

/** Emitted on `normalEvent` when the server has sent a new state of the event character. */
export const ActivityStrategyEvent = {
  /** The whole hero of the event has arrived. */
  OnStrategyInfoBack: event("OnStrategyInfoBack"),
  /** The hero has another level. */
  OnStrategyLevelUpdate: event("OnStrategyLevelUpdate"),
  /** The hero has another calling. */
  OnStrategyJobUpdate: event("OnStrategyJobUpdate"),
  /** The equipment has changed. Follows OnStrategyEquipUpdate. */
  OnStrategyEquipListUpdate: event("OnStrategyEquipListUpdate"),
  /** One piece was rebuilt. */
  OnStrategyEquipUpdate: event<[location: number]>("OnStrategyEquipUpdate"),
  /** A skill was unlocked, upgraded or moved to another slot. Emitted for each one. */
  OnStrategySkillUpdate: event<[skill: number]>("OnStrategySkillUpdate"),
  /** Follows the last OnStrategySkillUpdate of a message. */
  OnStrategySkillListUpdate: event("OnStrategySkillListUpdate"),
  /** A pet was unlocked, upgraded or moved to another slot. Emitted for each one. */
  OnStrategyPetUpdate: event<[pet: number]>("OnStrategyPetUpdate"),
  /** Follows the last OnStrategyPetUpdate of a message. */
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
  /** The same for a pet. */
  OnStrategyPetSelectWear: event<[pet: number]>("OnStrategyPetSelectWear"),
}
