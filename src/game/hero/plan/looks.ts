import type { Event } from "../../../base/event"
import { PlanKey } from "../../../config/contract/plans"
import * as growth from "../../shared/looks/looks"
import { RoleEventDefine } from "../role/RoleDefine"

/** A part of a plan that is the skill of a look. */
export interface LookPart {
  key: PlanKey
  looks: growth.Looks
  /** Emitted when the player selects a look in the chooser. */
  event: Event<[look: number]>
}

export const wings: LookPart = {
  key: PlanKey.Wing,
  looks: growth.wings,
  event: RoleEventDefine.PLAN_WING_SKIN_EFFECT_SEL,
}

export const mounts: LookPart = {
  key: PlanKey.Mount,
  looks: growth.mounts,
  event: RoleEventDefine.PLAN_HORSE_SKIN_EFFECT_SEL,
}

export const artifacts: LookPart = {
  key: PlanKey.Artifact,
  looks: growth.artifacts,
  event: RoleEventDefine.PLAN_ARTIFACT_SKIN_EFFECT_SEL,
}
