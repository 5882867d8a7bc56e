/*
 * Enters the balloon and its window under the path of the activity module.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FloatADIconView } from "./FloatADIconView"
import { FloatADView } from "./FloatADView"

export default enterViews("ui/module/activity", { FloatADIconView, FloatADView })
