/*
 * Gathers the festival's views into one table and exports it through `enterViews`. The larger
 * views come from their own modules. The poster, the tasks and the packs need no code beyond their
 * shared base classes, so they are declared here with nothing but their `rules`.
 */
import { ActivityType } from "../../../config/contract/activities"
import { enterViews } from "../../../ui/view/enterViews"
import { type EventPacks, EventPacksView } from "../common/EventPacksView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { ActivityValentineInviteView } from "./ActivityValentineInviteView"
import { ActivityValentineOptionalDetailView } from "./ActivityValentineOptionalDetailView"
import { ActivityValentineOptionalGiftView } from "./ActivityValentineOptionalGiftView"
import { ActivityValentinePassReceiveView } from "./ActivityValentinePassReceiveView"
import { ActivityValentinePassSendView } from "./ActivityValentinePassSendView"
import { ActivityValentinePassView } from "./ActivityValentinePassView"
import { ActivityValentineRankView } from "./ActivityValentineRankView"
import { ActivityValentineSelectView } from "./ActivityValentineSelectView"
import { ActivityValentineSendSuccessView } from "./ActivityValentineSendSuccessView"
import { ActivityValentineSendTipsView } from "./ActivityValentineSendTipsView"
import { ActivityValentineSendView } from "./ActivityValentineSendView"
import { ActivityValentineView } from "./ActivityValentineView"
import { limitRules } from "./limitRules"

/**
 * Names its hub by a string, which has to stay equal to the key of the main screen in the table
 * below.
 */
class ActivityValentinePopView extends EventPosterView {
  override readonly rules: EventPoster = { type: ActivityType.Qixi, hub: ["ActivityValentineView"], zone: "server" }
}

class ActivityValentineTaskView extends EventTasksView {
  override readonly rules: EventTasks = { isBuiltByUpdate: true }
}

/**
 * Takes its rules from `limitRules`, so that limited bundles show how many purchases remain, even
 * when they are sold out.
 */
class ActivityValentinePayView extends EventPacksView {
  override readonly rules: EventPacks = limitRules
}

/**
 * The short form makes each class name the key of its entry, and the festival's `openView` calls
 * use the same names as strings. Renaming a class therefore changes its key, and the strings have
 * to change with it. The path is shared by all entries.
 */
export default enterViews("ui/module/valentine", {
  ActivityValentineView,
  ActivityValentinePopView,
  ActivityValentineTaskView,
  ActivityValentineOptionalGiftView,
  ActivityValentineOptionalDetailView,
  ActivityValentinePayView,
  ActivityValentineRankView,
  ActivityValentineInviteView,
  ActivityValentineSelectView,
  ActivityValentineSendView,
  ActivityValentineSendTipsView,
  ActivityValentineSendSuccessView,
  ActivityValentinePassView,
  ActivityValentinePassSendView,
  ActivityValentinePassReceiveView,
})
