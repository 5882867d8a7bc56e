/*
 * Puts the tasks of the days before those of `./tasks`.
 */
import { dayTasks } from "./days"
import { tasks } from "./tasks"

export default [...dayTasks, ...tasks]
