import { enterViews } from "../../../ui/view/enterViews"
import { TaskAchievementView } from "./TaskAchievementView"
import { TaskControl } from "./TaskControl"
import { TaskDataCache } from "./TaskDataCache"
import { TaskInfoView } from "./TaskInfoView"

enterViews("ui/module/achievement", { TaskAchievementView })
// It stands on a node of the window's prefab.
ModuleInclude.TaskInfoView = TaskInfoView

ISInclude.TaskControl = TaskControl
ISInclude.TaskDataCache = TaskDataCache
