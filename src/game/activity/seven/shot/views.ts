/*
 * Enters the slingshot view separately from the event's other views.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { ActivitySevenShotView } from "./ActivitySevenShotView"

export default enterViews("ui/module/activity", { ActivitySevenShotView })
