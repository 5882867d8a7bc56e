/*
 * Exports the task group of the war as a table with one row.
 */
import { group } from "./tasks"

export default [group]
