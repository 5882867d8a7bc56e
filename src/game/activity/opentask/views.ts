/*
 * Registers the view of this activity under the path `ui/module/activity`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ActivityOpenTaskView } from "./ActivityOpenTaskView"

export default enterViews("ui/module/activity", { ActivityOpenTaskView })
