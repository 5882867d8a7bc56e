import { Goods } from "../../build/generated/goods"
import type { Race } from "./races"

/** The goals of the tasks of each stage, as multiples of `Race.day`. */
const stages = [
  [0.2, 0.5, 1],
  [1.5, 2.5, 4],
]
/** The medals for the tasks of the first stage. The second one gives twice as many. */
const medals = [5, 10, 15]
const groupPrize = 30

/** Two stages with three tasks each. The race between guilds has no tasks. */
export function groupsOf({ type, kind, day, task, goods, isOfGuilds }: Race) {
  if (isOfGuilds) return []
  return stages.map((stage, page) => {
    const id = type * 100 + page + 1
    const tasks = stage.map((share, i) => {
      const goal = Math.max(1, Math.round(day * share))
      return {
        id: id * 100 + i + 1,
        condition: [kind, 0, goal],
        reward: [[Goods.RaceMedal, medals[i]! * (page + 1)]],
        desc: { en: task.en(goal), de: task.de(goal) },
      }
    })
    const reward = [
      [Goods.RaceMedal, groupPrize * (page + 1)],
      [goods, 10 * (page + 1)],
    ]
    return { id, task_list: tasks.map(({ id }) => id), reward, tasks }
  })
}
