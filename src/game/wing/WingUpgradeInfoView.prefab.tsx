/*
 * Exports a `MilestoneWindow` element without props, so nothing here mentions wings.
 */
import { MilestoneWindow } from "../growth/looks/MilestoneWindow"

export default <MilestoneWindow />
