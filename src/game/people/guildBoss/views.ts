/*
 * Collects the views of the den and the hunt under the module "ui/module/guildwar".
 */
import { enterViews } from "../../../ui/view/enterViews"
import { SingleBoxView } from "./den/SingleBoxView"
import { SingleEnterView } from "./den/SingleEnterView"
import { SingleRankView } from "./den/SingleRankView"
import { SingleRewardView } from "./den/SingleRewardView"
import { MultiEnterView } from "./hunt/MultiEnterView"
import { MultiRankView } from "./hunt/MultiRankView"
import { MultiRewardView } from "./hunt/MultiRewardView"
import { MultiRuleTips } from "./hunt/MultiRuleTips"
import { MultiWaitView } from "./hunt/MultiWaitView"

/**
 * The keys are the names by which views are opened, as in uiMgr.openView("MultiRuleTips").
 * Renaming a class here changes its key, so such strings must follow.
 */
export default enterViews("ui/module/guildwar", {
  SingleEnterView,
  SingleRewardView,
  SingleBoxView,
  SingleRankView,
  MultiEnterView,
  MultiWaitView,
  MultiRewardView,
  MultiRankView,
  MultiRuleTips,
})
