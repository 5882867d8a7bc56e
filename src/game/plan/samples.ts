/**
 * Names the arguments with which each view is shown as a sample; a function opens its view itself,
 * as PlanPresetView does with RolePlanView.
 */
export const samples = {
  RolePlanView: [],
  PlanPresetView: () => void uiMgr.openView("RolePlanView", 3),
  PlanDetailView: [],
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

/** Three plans to choose from. */
export function prepare({ saved }: { saved: { goods: Record<number, number> } }): void {
  saved.goods[3] = 2_200_000
}
