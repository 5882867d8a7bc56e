/*
 * Bundles the Halloween tasks into groups, which Activity_term refers to by id.
 */
import { groups } from "./tasks"

/**
 * Group 5401 holds the everyday tasks from Activity_task and belongs to the pass.
 */
export default [...groups, { id: 5401, task_list: [540101, 540102, 540103, 540104, 540105] }]
