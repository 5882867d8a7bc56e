/*
 * Builds the task window in the `forge` skin, whose values win over the title and thing before it.
 */
import { TaskWindow } from "../common/parts"
import { forge } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks" {...forge} />
