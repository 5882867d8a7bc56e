/*
 * Enters the skill views with their folder. The keys are the names that `uiMgr.openView` takes;
 * `TabRenameView` is a shared view, which is told the kind of set by its second argument, such as
 * "skill".
 */
import { enterViews } from "../../../ui/view/enterViews"
import { TabRenameView } from "../../shared/loadouts/TabRenameView"
import { SkillDelayView } from "./SkillDelayView"
import { SkillInfoView } from "./SkillInfoView"
import { SkillMainView } from "./SkillMainView"
import { SkillTabShareDetailView } from "./SkillTabShareDetailView"
import { SkillUpgradeFinishView } from "./SkillUpgradeFinishView"

export default enterViews("ui/module/skill", {
  SkillMainView,
  SkillInfoView,
  SkillUpgradeFinishView,
  TabRenameView,
  SkillTabShareDetailView,
  SkillDelayView,
})
