import { event } from "../../../base/event"

/** On `normalEvent`. */
export const SKILLEventDefine = {
  /** Emitted with a skill's id when the player equips it and all slots are full. The player then selects a slot. */
  SKILL_INFO_VIEW_SELECT_WEAR: event<[skill: number]>("SKILL_INFO_VIEW_SELECT_WEAR"),
  /** A slot has changed or was unlocked. */
  ACTIVE_SKILL_INFO_UPDATE: event<[pos: number]>("ACTIVE_SKILL_INFO_UPDATE"),
  /** A slot for a skill has been unlocked. */
  ACTIVE_SKILL_POS_UNLOCK: event<[pos: number]>("ACTIVE_SKILL_POS_UNLOCK"),
  /** Slots have changed. Follows ACTIVE_SKILL_INFO_UPDATE. Also emitted after a reconnect. */
  ACTIVE_SKILL_LIST_UPDATE: event("ACTIVE_SKILL_LIST_UPDATE"),
  /** A passive skill has another level. */
  PASSIVE_SKILL_INFO_UPDATE: event<[skill: number]>("PASSIVE_SKILL_INFO_UPDATE"),
  /** Passive skills were added, changed or removed. Also emitted after a reconnect. */
  PASSIVE_SKILL_LIST_UPDATE: event("PASSIVE_SKILL_LIST_UPDATE"),
  /** An owned skill was added, upgraded or removed. */
  SYSTEM_SKILL_INFO_UPDATE: event<[skill: number]>("SYSTEM_SKILL_INFO_UPDATE"),
  /** Owned skills have changed. Follows SYSTEM_SKILL_INFO_UPDATE. */
  SYSTEM_SKILL_LIST_UPDATE: event("SYSTEM_SKILL_LIST_UPDATE"),
  /** The additional attributes of a skill have changed. 0: those of all skills. */
  SKILL_ATTR_UPDATE: event<[skill: number]>("SKILL_ATTR_UPDATE"),
  /** The name or the contents of a set have changed. */
  SKILL_TAB_INFO_UPDATE: event<[tab: number]>("SKILL_TAB_INFO_UPDATE"),
  /** The hero wears another set. */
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

/** A skill that was just upgraded. */
export interface RaisedSkill {
  skillId: number
  /** Undefined if the skill is new. */
  oriLevel: number | undefined
  nowLevel: number
}
