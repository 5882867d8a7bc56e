import { event } from "../../../base/event"

/** On `normalEvent`. */
export const HorseEvent = {
  /** With the mount that is ridden; 0: none. */
  TYPE_HORSE_CHANGE: event<[mount: number]>("TYPE_HORSE_CHANGE"),
  /** With the mount that was tapped in the list. */
  TYPE_HORSE_SKIN_EFFECT_SEL: event<[mount: number]>("TYPE_HORSE_SKIN_SKILL_SEL"),
  TYPE_HORSE_ADD_EXP: event("TYPE_HORSE_ADD_EXP"),
  TYPE_HORSE_USE_SKILL: event("TYPE_HORSE_USE_SKILL"),
  /** A talent was tried, with or without success. */
  TYPE_HORSE_ENABLE_INFO: event("TYPE_HORSE_ENABLE_INFO"),
}

/** What mounts eat, and what their talents cost. */
export const [OATS, HORSESHOE] = [1008, 1025]

export const LEVEL_RED = "horse_upgrade_active"
export const SKIN_RED = "horse_skin_unlock_active"
export const TALENT_RED = "horse_enable_active"
