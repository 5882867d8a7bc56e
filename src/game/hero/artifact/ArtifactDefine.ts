import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export type GemInfo = Messages["artifact_gem.artifact_gem_info_s2c"]["gem_list"][number]

/** On `normalEvent`. */
export const ArtifactEvent = {
  /** With the artifact that is carried; 0: none. */
  TYPE_ARTIFACT_CHANGE: event<[artifact: number]>("TYPE_ARTIFACT_CHANGE"),
  /** With the artifact that was tapped in the list. */
  TYPE_ARTIFACT_SKIN_EFFECT_SEL: event<[artifact: number]>("TYPE_ARTIFACT_SKIN_SKILL_SEL"),
  TYPE_ARTIFACT_ADD_EXP: event("TYPE_ARTIFACT_ADD_EXP"),
  TYPE_ARTIFACT_USE_SKILL: event("TYPE_ARTIFACT_USE_SKILL"),
  TYPE_ARTIFACT_GEM_INFO_UPDATE: event("TYPE_ARTIFACT_GEM_INFO_UPDATE"),
  /** A gem was fed. What it used up is still there. */
  TYPE_ARTIFACT_GEM_INFO_UPDATE_UP: event<[change: GemChange]>("TYPE_ARTIFACT_GEM_INFO_UPDATE_UP"),
  TYPE_ARTIFACT_GEM_INFO_UPDATE_RED: event("TYPE_ARTIFACT_GEM_INFO_UPDATE_RED"),
}

export interface GemChange {
  readonly ori: GemInfo
  readonly new: GemInfo
}

/** What hones artifacts, and what polishes gems. */
export const [WHETSTONE, CLOTH] = [1017, 1141]

/** The slots for gems, numbered from 1. */
export const numToRoman = ["", "I", "II", "III", "IV", "V", "VI"] as const
/** How a gem of each slot is turned, wherever it is drawn alone. */
export const posToRotation = [0, 30, 90, 150, -30, -90, -150] as const
export const GEM_SLOTS = [1, 2, 3, 4, 5, 6] as const

export const LEVEL_RED = "artifact_upgrade_active"
export const SKIN_RED = "artifact_skin_unlock_active"
export const GEM_RED = "artifact_refined_active"
