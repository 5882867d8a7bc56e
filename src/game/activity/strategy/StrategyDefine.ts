import type { KV } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export { LOCKED } from "../../../config/contract/eventGames"
export { IDEA, LAUREL } from "../../../config/contract/eventGoods"

/** Emitted on `normalEvent` when the server has sent a new state of the event character. */
export const ActivityStrategyEvent = {
  OnStrategyInfoBack: event("OnStrategyInfoBack"),
  OnStrategyLevelUpdate: event("OnStrategyLevelUpdate"),
  OnStrategyJobUpdate: event("OnStrategyJobUpdate"),
  OnStrategyEquipListUpdate: event("OnStrategyEquipListUpdate"),
  OnStrategyEquipUpdate: event<[location: number]>("OnStrategyEquipUpdate"),
  OnStrategySkillUpdate: event<[skill: number]>("OnStrategySkillUpdate"),
  OnStrategySkillListUpdate: event("OnStrategySkillListUpdate"),
  OnStrategyPetUpdate: event<[pet: number]>("OnStrategyPetUpdate"),
  OnStrategyPetListUpdate: event("OnStrategyPetListUpdate"),
  OnStrategySpInfoBack: event<[list: readonly KV[]]>("OnStrategySpInfoBack"),
  OnStrategyAttrListUpdate: event("OnStrategyAttrListUpdate"),
  OnStrategyInfoUpdate: event("OnStrategyInfoUpdate"),
  OnStrategyBattlePassUpdate: event("OnStrategyBattlePassUpdate"),
  OnStrategyHoureRewardUpdate: event("OnStrategyHoureRewardUpdate"),
  OnStrategyPetAttrUpdate: event<[pet: number]>("OnStrategyPetAttrUpdate"),
  OnStrategySkillAttrUpdate: event<[skill: number]>("OnStrategySkillAttrUpdate"),
  /**
   * Emitted when the player equips a skill or pet in its details view while all slots are full. The list view then lets
   * the player choose the slot whose content is replaced. The argument is the id of the skill or pet to equip.
   */
  OnStrategySkillSelectWear: event<[skill: number]>("OnStrategySkillSelectWear"),
  OnStrategyPetSelectWear: event<[pet: number]>("OnStrategyPetSelectWear"),
}
