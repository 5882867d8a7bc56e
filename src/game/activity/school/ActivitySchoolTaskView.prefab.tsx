/*
 * Builds the task window around a coral board, in the term's skin.
 */
import { TaskWindow } from "../common/parts"
import { term } from "./skin"

export default <TaskWindow title="Homework" thing="board_coral" {...term} />
