import { groups } from "./tasks"

const first = { round_range: [1, 9999], group_id: 1 }

export default [
  { ...first, id: 4901, type: 49, rank_id: 3011 },
  { ...first, id: 5001, type: 50 },
  { ...first, id: 5101, type: 51 },
  {
    ...first,
    id: 5201,
    type: 52,
    name: { en: "Sweets at midnight", de: "Süßes um Mitternacht" },
    task_list: groups.map(({ id }) => id),
  },
  { ...first, id: 5301, type: 53 },
  { ...first, id: 5401, type: 54, group_id: 11, task_list: [5401] },
  { ...first, id: 5501, type: 55 },
]
