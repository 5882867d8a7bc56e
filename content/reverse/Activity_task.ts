/*
 * Exports the tasks prepared in `tasks.ts` unchanged as a table.
 */
import { tasks } from "./tasks"

export default tasks
