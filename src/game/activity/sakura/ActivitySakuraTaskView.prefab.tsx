/*
 * Fills the shared task window with the tablet picture and blossom skin.
 */
import { TaskWindow } from "../common/parts"
import { blossom } from "./skin"

export default <TaskWindow title="Tasks" thing="tablet" {...blossom} mask="still" />
