/*
 * Registers the task classes under the names that `ISN` uses.
 */
import { TaskControl } from "./TaskControl"
import { TaskDataCache } from "./TaskDataCache"

ISInclude.TaskControl = TaskControl
ISInclude.TaskDataCache = TaskDataCache
