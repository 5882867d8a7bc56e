import { enterViews } from "../../../ui/view/enterViews"
import { TaskAchievementView } from "./TaskAchievementView"
import { TaskInfoView } from "./TaskInfoView"

// It stands on a node of the window's prefab.
export default enterViews("ui/module/achievement", { TaskAchievementView }, { TaskInfoView })
