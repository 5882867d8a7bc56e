import { event } from "../../../base/event"

export { SkillConditionType } from "../../../config/contract/skills"

/** On `normalEvent`. */
export const SKILLEventDefine = {
  /** With a skill that is to be worn while every place is taken: the player picks the one that makes room. */
  SKILL_INFO_VIEW_SELECT_WEAR: event<[skill: number]>("SKILL_INFO_VIEW_SELECT_WEAR"),
  /** A place for skills has changed or opened; each event with its number. */
  ACTIVE_SKILL_INFO_UPDATE: event<[place: number]>("ACTIVE_SKILL_INFO_UPDATE"),
  ACTIVE_SKILL_POS_UNLOCK: event<[place: number]>("ACTIVE_SKILL_POS_UNLOCK"),
  ACTIVE_SKILL_LIST_UPDATE: event("ACTIVE_SKILL_LIST_UPDATE"),
  /** With the skill. */
  PASSIVE_SKILL_INFO_UPDATE: event<[skill: number]>("PASSIVE_SKILL_INFO_UPDATE"),
  PASSIVE_SKILL_LIST_UPDATE: event("PASSIVE_SKILL_LIST_UPDATE"),
  /** With the skill. */
  SYSTEM_SKILL_INFO_UPDATE: event<[skill: number]>("SYSTEM_SKILL_INFO_UPDATE"),
  SYSTEM_SKILL_LIST_UPDATE: event("SYSTEM_SKILL_LIST_UPDATE"),
  /** With the skill whose attributes changed; 0 for all skills. */
  SKILL_ATTR_UPDATE: event<[skill: number]>("SKILL_ATTR_UPDATE"),
  /** With the tab. */
  SKILL_TAB_INFO_UPDATE: event<[tab: number]>("SKILL_TAB_INFO_UPDATE"),
  SKILL_CUR_TAB_CHANGE: event("SKILL_CUR_TAB_CHANGE"),
}

export enum SkillQuality {
  WHITE = 1,
  GREEN,
  BLUE,
  PURPLE,
  ORANGE,
  RED,
  MULTICOLOR,
}

/** A skill that has just become better. */
export interface RaisedSkill {
  skillId: number
  /** None when it is new. */
  oriLevel: number | undefined
  nowLevel: number
}
