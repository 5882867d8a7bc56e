/*
 * Lays out a goal window whose goals are split over three tabs.
 */
import { GoalWindow } from "./parts"

export default <GoalWindow title="Thank you!" tabs={["Today", "In all", "Day by day"]} height={1134} />
