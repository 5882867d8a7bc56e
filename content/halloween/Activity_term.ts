import { groups } from "./tasks"

export default [{ id: 5201, type: 52, round_range: [1, 9999], group_id: 1, task_list: groups.map(({ id }) => id) }]
