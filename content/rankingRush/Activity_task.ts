/*
 * Flattens the tasks of both stages into one table; guild races add none.
 */
import { races } from "./races"
import { groupsOf } from "./tasks"

export default races.flatMap(groupsOf).flatMap(({ tasks }) => tasks)
