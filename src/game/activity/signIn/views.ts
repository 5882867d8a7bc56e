import { enterViews } from "../../../ui/view/enterViews"
import { ActivityType } from "../framework/ActivityDefine"
import { EventSignInView } from "./EventSignInView"

class ActivityFrogLoginView extends EventSignInView {
  override readonly type = ActivityType.FrogLogin
}

export default enterViews("ui/module/activityFrog", { ActivityFrogLoginView })
