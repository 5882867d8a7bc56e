/*
 * Gives the shared task window its title and the moon skin.
 */
import { TaskWindow } from "../common/parts"
import { moon } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks" {...moon} />
