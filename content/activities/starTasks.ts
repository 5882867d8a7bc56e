import { Goods } from "../../build/generated/goods"
import type { ActivityType } from "../../src/config/contract/activities"
import type { TaskKind } from "../tasks/kinds"

/** Goods for one, two and three stars. */
const prizes = [
  [Goods.Scroll, 2],
  [Goods.Box, 20],
  [Goods.Diamond, 60],
] as const

/** Three tasks for each chapter of an event's game: to win with one, two and three stars. */
export function starTasks(
  type: ActivityType,
  kind: TaskKind,
  chapters: readonly (readonly number[])[],
  describe: { en: (most: number) => string; de: (most: number) => string },
) {
  const idOf = (chapter: number, star: number) => type * 1000 + chapter * 10 + star
  const groupOf = (chapter: number) => type * 100 + chapter
  return {
    tasks: chapters.flatMap((steps, i) =>
      [1, 2, 3].map(star => {
        const most = steps[3 - star]!
        const reward = [prizes[star - 1]!]
        return {
          id: idOf(i + 1, star),
          desc: { en: describe.en(most), de: describe.de(most) },
          condition: [kind, i + 1, star],
          reward,
        }
      }),
    ),
    groups: chapters.map((_, i) => ({ id: groupOf(i + 1), task_list: [1, 2, 3].map(star => idOf(i + 1, star)) })),
  }
}
