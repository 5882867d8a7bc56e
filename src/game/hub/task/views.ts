import { enterViews } from "../../../ui/view/enterViews"
import { TaskAchievementView } from "./TaskAchievementView"
import { TaskInfoView } from "./TaskInfoView"

// TaskInfoView has no prefab: it uses a node of the window's prefab.
export default enterViews("ui/module/achievement", { TaskAchievementView }, { TaskInfoView })
