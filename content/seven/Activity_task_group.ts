/*
 * Joins the groups in the same order as `Activity_task` joins the tasks.
 */
import { dayGroups } from "./days"
import { groups } from "./tasks"

export default [...dayGroups, ...groups]
