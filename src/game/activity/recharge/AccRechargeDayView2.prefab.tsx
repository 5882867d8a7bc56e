/*
 * Lays out a lower goal window without tabs, 862 high.
 */
import { GoalWindow } from "./parts"

export default <GoalWindow title="A week of thanks" height={862} />
