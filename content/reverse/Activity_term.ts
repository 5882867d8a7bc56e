/*
 * Defines a single term for type 83 that lists every group.
 */
import { groups } from "./tasks"

export default [{ id: 8301, type: 83, round_range: [1, 9999], group_id: 1, task_list: groups.map(({ id }) => id) }]
