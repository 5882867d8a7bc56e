/*
 * Registers the views of the hero's jobs and awakening together with the path `ui/module/role`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RoleAwakeItemView } from "./awake/RoleAwakeItemView"
import { RoleAwakeView } from "./awake/RoleAwakeView"
import { JobEffectView } from "./JobEffectView"
import { JobSelectView } from "./JobSelectView"
import { JobSelectView_2 } from "./JobSelectView_2"
import { JobSelectView_3 } from "./JobSelectView_3"
import { JobSelectView_4 } from "./JobSelectView_4"
import { JobSkillTipsView } from "./JobSkillTipsView"
import { JobTreeView } from "./JobTreeView"
import { JobUpgradeView } from "./JobUpgradeView"
import { RoleJobView } from "./RoleJobView"

/**
 * The shorthand properties make each class name a key, so renaming a class renames its key too.
 * `confirmTransfer`, for example, opens `JobEffectView` by that string.
 */
export default enterViews("ui/module/role", {
  RoleJobView,
  RoleAwakeView,
  RoleAwakeItemView,
  JobSelectView,
  JobSelectView_2,
  JobSelectView_3,
  JobSelectView_4,
  JobTreeView,
  JobEffectView,
  JobUpgradeView,
  JobSkillTipsView,
})
