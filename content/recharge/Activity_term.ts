import { goals } from "./goals"

const [luckyCat, boxes] = [69, 2002]

const term = (type: number, task_list: number[] = []) => ({
  id: type * 100 + 1,
  type,
  round_range: [1, 9999],
  group_id: 1,
  task_list,
})

export default [
  ...Object.keys(goals).map(type => term(Number(type), [Number(type) * 100])),
  term(luckyCat),
  term(boxes),
]
