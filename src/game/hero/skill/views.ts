import { enterViews } from "../../../ui/view/enterViews"
import { SkillDelayView } from "./SkillDelayView"
import { SkillInfoView } from "./SkillInfoView"
import { SkillMainView } from "./SkillMainView"
import { SkillTabShareDetailView } from "./SkillTabShareDetailView"
import { SkillUpgradeFinishView } from "./SkillUpgradeFinishView"
import { TabRenameView } from "./TabRenameView"

export default enterViews("ui/module/skill", {
  SkillMainView,
  SkillInfoView,
  SkillUpgradeFinishView,
  TabRenameView,
  SkillTabShareDetailView,
  SkillDelayView,
})
