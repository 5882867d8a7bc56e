/*
 * Lays out a goal window without tabs, 1042 high.
 */
import { GoalWindow } from "./parts"

export default <GoalWindow title="Day by day" height={1042} />
