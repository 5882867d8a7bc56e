/*
 * Lays out a goal window with only a title set.
 */
import { GoalWindow } from "./parts"

export default <GoalWindow title="Thanks for everything" />
