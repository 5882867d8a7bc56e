/*
 * Gives the shared `TaskWindow` the carnival skin and passes no height.
 */
import { TaskWindow } from "../common/parts"
import { carnival } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks" {...carnival} />
