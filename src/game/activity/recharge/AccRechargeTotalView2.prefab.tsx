/*
 * Lays out a goal window for totals, 1042 high.
 */
import { GoalWindow } from "./parts"

export default <GoalWindow title="Big thanks" height={1042} />
