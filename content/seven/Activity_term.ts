import { groups } from "./tasks"

export default [{ id: 7301, type: 73, round_range: [1, 9999], group_id: 1, task_list: groups.map(({ id }) => id) }]
