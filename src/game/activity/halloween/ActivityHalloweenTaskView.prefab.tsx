/*
 * Shows the shared task window in the pumpkin skin.
 */
import { TaskWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks_orange" {...pumpkins} />
