import { enterViews } from "../../../ui/view/enterViews"
import { ActivityType } from "../framework/ActivityDefine"
import { eventSignIn } from "./eventSignIn"

export default enterViews("ui/module/activityFrog", { ActivityFrogLoginView: eventSignIn(ActivityType.FrogLogin) })
