import type { KV } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`: what the server has told of the event's hero. */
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
  /** A skill or a pet waits for the player to say which makes room. */
  OnStrategySkillSelectWear: event<[skill: number]>("OnStrategySkillSelectWear"),
  OnStrategyPetSelectWear: event<[pet: number]>("OnStrategyPetSelectWear"),
}

/** What the event's hero is built with, and what its victories are counted in. */
export const [IDEA, LAUREL] = [1038, 1039]

/** The place of what can't be used yet. */
export const LOCKED = -1
