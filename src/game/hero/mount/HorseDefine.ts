import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const HorseEvent = {
  /** The state of mounts was received. `mount` is the ridden one. 0: none. */
  TYPE_HORSE_CHANGE: event<[mount: number]>("TYPE_HORSE_CHANGE"),
  /** A mount was tapped in the list. */
  TYPE_HORSE_SKIN_EFFECT_SEL: event<[mount: number]>("TYPE_HORSE_SKIN_SKILL_SEL"),
  /** The mounts have gained experience. If it is enough for a new level, TYPE_HORSE_CHANGE follows. */
  TYPE_HORSE_ADD_EXP: event("TYPE_HORSE_ADD_EXP"),
  /** The hero uses the skill of another mount. */
  TYPE_HORSE_USE_SKILL: event("TYPE_HORSE_USE_SKILL"),
  /** An attempt to raise a talent has succeeded or failed. */
  TYPE_HORSE_ENABLE_INFO: event("TYPE_HORSE_ENABLE_INFO"),
}

export const LEVEL_RED = "horse_upgrade_active"
export const SKIN_RED = "horse_skin_unlock_active"
export const TALENT_RED = "horse_enable_active"
/** The red dots that the main screen adds up at the mount. */
export const mountReds = [LEVEL_RED, SKIN_RED, TALENT_RED]
