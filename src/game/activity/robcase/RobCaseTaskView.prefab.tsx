/*
 * Builds the task window from TaskWindow with the skin and a still mask.
 */
import { TaskWindow } from "../common/parts"
import { crime } from "./skin"

export default <TaskWindow title="On the trail" thing="tasks_orange" {...crime} mask="still" />
