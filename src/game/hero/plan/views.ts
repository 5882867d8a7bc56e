/*
 * Registers the plan views of the hero under `ui/module/role`. The shorthand entries turn the
 * class names into keys, and other code refers to views by such strings, for example
 * `uiMgr.close("RolePlanView")` in `PlanTabChooser`. Renaming a class therefore also means
 * changing these strings.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ArtifactSkillPlanSelectView } from "./ArtifactSkillPlanSelectView"
import { MountSkillPlanSelectView } from "./MountSkillPlanSelectView"
import { PlanConfirmView } from "./PlanConfirmView"
import { PlanDetailView } from "./PlanDetailView"
import { PlanEquipEditView } from "./PlanEquipEditView"
import { PlanPetEditView } from "./PlanPetEditView"
import { PlanPresetView } from "./PlanPresetView"
import { PlanRelicEditView } from "./PlanRelicEditView"
import { PlanSkillEditView } from "./PlanSkillEditView"
import { PlanStatueEditView } from "./PlanStatueEditView"
import { RolePlanView } from "./RolePlanView"
import { WingSkillPlanSelectView } from "./WingSkillPlanSelectView"

export default enterViews("ui/module/role", {
  RolePlanView,
  PlanDetailView,
  PlanEquipEditView,
  PlanPresetView,
  PlanConfirmView,
  PlanSkillEditView,
  PlanPetEditView,
  PlanStatueEditView,
  PlanRelicEditView,
  WingSkillPlanSelectView,
  MountSkillPlanSelectView,
  ArtifactSkillPlanSelectView,
})
