/*
 * Ties the shared login reward view to the frog event and enters it.
 */
import { ActivityType } from "../../../config/contract/activities"
import { enterViews } from "../../../ui/view/enterViews"
import { EventSignInView } from "./EventSignInView"

class ActivityFrogLoginView extends EventSignInView {
  override readonly type = ActivityType.FrogLogin
}

export default enterViews("ui/module/activityFrog", { ActivityFrogLoginView })
