/*
 * Passes AchievementView to enterViews with its module path and exports the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { AchievementView } from "./AchievementView"

export default enterViews("ui/module/achievement", { AchievementView })
