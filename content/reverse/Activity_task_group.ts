/*
 * Exports the prepared groups, whose ids `Activity_term.ts` lists.
 */
import { groups } from "./tasks"

export default groups
