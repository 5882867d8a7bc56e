/*
 * Keeps only the columns of each group, leaving out its full tasks.
 */
import { races } from "./races"
import { groupsOf } from "./tasks"

export default races.flatMap(groupsOf).map(({ id, task_list, reward }) => ({ id, task_list, reward }))
