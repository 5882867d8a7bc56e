/*
 * The task window of children's day, in the shared look.
 */
import { TaskWindow } from "../common/parts"
import { toys } from "./skin"

export default <TaskWindow title="Tasks" thing="tasks_blue" {...toys} />
