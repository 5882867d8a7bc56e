/*
 * Applies the shared milestone window to the artifacts, with `lines` at 4.
 */
import { MilestoneWindow } from "../../shared/looks/MilestoneWindow"

export default <MilestoneWindow lines={4} />
