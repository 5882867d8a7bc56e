import { enterViews } from "../../../ui/view/enterViews"
import { SkillControl } from "./SkillControl"
import { SkillDataCache } from "./SkillDataCache"
import { SkillDelayView } from "./SkillDelayView"
import { SkillInfoView } from "./SkillInfoView"
import { SkillMainView } from "./SkillMainView"
import { SkillModel } from "./SkillModel"
import { SkillTabShareDetailView } from "./SkillTabShareDetailView"
import { SkillUpgradeFinishView } from "./SkillUpgradeFinishView"
import { TabRenameView } from "./TabRenameView"

enterViews("ui/module/skill", {
  SkillMainView,
  SkillInfoView,
  SkillUpgradeFinishView,
  TabRenameView,
  SkillTabShareDetailView,
  SkillDelayView,
})

ISInclude.SkillControl = SkillControl
ISInclude.SkillDataCache = SkillDataCache
ISInclude.SkillModel = SkillModel
