/*
 * Gives the shared task window its title, picture and pond skin.
 */
import { TaskWindow } from "../common/parts"
import { pond } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks_go" {...pond} />
