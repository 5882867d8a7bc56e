import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../equip/samples"
import { prepare as befriend } from "../pet/samples"
import { prepare as collect } from "../relic/samples"
import { prepare as learn } from "../skill/samples"
import { prepare as carve } from "../statue/samples"
import { prepare as fly } from "../wing/samples"

export const samples = {
  RolePlanView: [],
  PlanPresetView: () => void uiMgr.openView("RolePlanView", 3),
  // A page of `RolePlanView`.
  PlanDetailView: () => void uiMgr.openView("RolePlanView"),
  PlanEquipEditView: [1],
  PlanConfirmView: [1],
  PlanSkillEditView: [1],
  PlanPetEditView: [1],
  PlanStatueEditView: [1],
  PlanRelicEditView: [1],
  WingSkillPlanSelectView: [1],
  MountSkillPlanSelectView: [1],
  ArtifactSkillPlanSelectView: [1],
}

/** A hero with three plans and content for all their parts. */
export function prepare(player: Player): void {
  for (const step of [dress, learn, befriend, collect, carve, fly]) step(player)
  player.saved.goods[3] = 2_900_000
}
