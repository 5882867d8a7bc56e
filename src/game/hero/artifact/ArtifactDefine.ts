import type { GemInfo } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const ArtifactEvent = {
  /** The state of artifacts was received. `artifact` is the equipped one. 0: none. */
  TYPE_ARTIFACT_CHANGE: event<[artifact: number]>("TYPE_ARTIFACT_CHANGE"),
  /** An artifact was tapped in the list. */
  TYPE_ARTIFACT_SKIN_EFFECT_SEL: event<[artifact: number]>("TYPE_ARTIFACT_SKIN_SKILL_SEL"),
  /** The artifacts have gained experience. If it is enough for a new level, TYPE_ARTIFACT_CHANGE follows. */
  TYPE_ARTIFACT_ADD_EXP: event("TYPE_ARTIFACT_ADD_EXP"),
  /** The hero uses the skill of another artifact. */
  TYPE_ARTIFACT_USE_SKILL: event("TYPE_ARTIFACT_USE_SKILL"),
  /** Gems were added, worn, upgraded, locked or unlocked. */
  TYPE_ARTIFACT_GEM_INFO_UPDATE: event("TYPE_ARTIFACT_GEM_INFO_UPDATE"),
  /** A gem was upgraded. Emitted before the used gems are removed from the cache. */
  TYPE_ARTIFACT_GEM_INFO_UPDATE_UP: event<[change: GemChange]>("TYPE_ARTIFACT_GEM_INFO_UPDATE_UP"),
  /** The player has seen a new gem, which loses its red dot. */
  TYPE_ARTIFACT_GEM_INFO_UPDATE_RED: event("TYPE_ARTIFACT_GEM_INFO_UPDATE_RED"),
}

export interface GemChange {
  readonly ori: GemInfo
  readonly new: GemInfo
}

/** Roman numerals of the gem slots, which are numbered from 1. */
export const numToRoman = ["", "I", "II", "III", "IV", "V", "VI"] as const
/** Rotation of a gem by its slot, in degrees. Gems in the ring of slots are not rotated. */
export const posToRotation = [0, 30, 90, 150, -30, -90, -150] as const

export const LEVEL_RED = "artifact_upgrade_active"
export const SKIN_RED = "artifact_skin_unlock_active"
export const GEM_RED = "artifact_refined_active"
/** The red dots that the main screen adds up at the artifact. */
export const artifactReds = [SKIN_RED, LEVEL_RED]
