/*
 * Provides the tasks of the adventure ranks as a table.
 */
import { tasks } from "./ranks"

export default tasks
