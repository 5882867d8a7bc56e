/*
 * Lays out the task window in the look that `garden` gives the festival's screens.
 */
import { TaskWindow } from "../common/parts"
import { garden } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks_danger" {...garden} />
