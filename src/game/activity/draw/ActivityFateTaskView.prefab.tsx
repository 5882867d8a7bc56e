/*
 * Builds the task window in the `stars` skin, which is spread last and so takes precedence.
 */
import { TaskWindow } from "../common/parts"
import { stars } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks" {...stars} />
