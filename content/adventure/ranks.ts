/*
 * Defines the adventure title: a ladder of ranks, and the tasks that lead from each rank to the
 * next. `tasks` and `levels` both walk `ranks` by index and compute the same task ids on their
 * own, so the two must change together. The last rank has no tasks, no successor and a `next_id`
 * of 0.
 */
import { Goods } from "../../build/generated/goods"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { tidy } from "../curve"
import { guideTo } from "../tasks/guides"
import { TaskKind as Kind } from "../tasks/kinds"

/** Ranks of the adventure title from the lowest, with their badges. */
const ranks: readonly [en: string, de: string, icon: string][] = [
  ["Homebody", "Stubenhocker", "house"],
  ["Stroller", "Spaziergänger", "walking-boot"],
  ["Rambler", "Herumtreiber", "footprint"],
  ["Pathfinder", "Spurenleser", "compass"],
  ["Roadrunner", "Wegeflitzer", "sprint"],
  ["Mapmaker", "Kartenzeichner", "treasure-map"],
  ["Trailblazer", "Wegbereiter", "torch"],
  ["Stargazer", "Sternengucker", "spyglass"],
  ["Storybook Hero", "Bilderbuchheld", "open-book"],
  ["Legend", "Legende", "laurel-crown"],
]

/** The tasks of each rank. Their targets grow with the rank. */
const asked = (rank: number): [kind: Kind, target: number, gtid: number, num: number, en: string, de: string][] => {
  // The fourth power makes boxes the steepest target: before rounding, 15 at rank 1 and 98415 at
  // rank 9.
  const boxes = tidy(15 * rank ** 4)
  const monsters = tidy(60 * rank ** 3)
  // Rank 1 gives 11.7, so level 12; rank 9 gives 123.7, so level 124.
  const level = Math.round(4 + 7 * rank + 0.7 * rank ** 2)
  return [
    [Kind.Level, level, Goods.Diamond, 20 * rank, `Reach level ${level}`, `Erreiche Stufe ${level}`],
    [
      Kind.OpenBoxes,
      boxes,
      Goods.Box,
      5 * rank,
      `Open ${boxes} treasure boxes in all`,
      `Öffne insgesamt ${boxes} Schatzkisten`,
    ],
    [
      Kind.DefeatMonsters,
      monsters,
      Goods.Diamond,
      10 * rank,
      `Defeat ${monsters} monsters in all`,
      `Besiege insgesamt ${monsters} Monster`,
    ],
  ]
}

/**
 * Has to equal the number of rows that `asked` returns and the length of the list in `task_group`;
 * otherwise ids collide or groups point to wrong tasks.
 */
const TASKS = 3

/**
 * Leaves out the last rank. Ids run on without gaps: rank 1 has 1 to 3, rank 9 has 25 to 27.
 */
export const tasks = ranks.slice(0, -1).flatMap((_, i) =>
  asked(i + 1).map(([kind, target, gtid, num, en, de], n) => ({
    id: TASKS * i + n + 1,
    condition: [kind, 0, target],
    desc: { en, de },
    reward: [[gtid, num]],
    guide: guideTo(kind),
  })),
)

/** Percentage bonuses on attack, health and defence. */
export const levels = ranks.map(([en, de, icon], i) => ({
  id: i + 1,
  next_id: i + 1 < ranks.length ? i + 2 : 0,
  icon,
  effect: [AttributeBonus.Attack, AttributeBonus.Health, AttributeBonus.Defence].map(id => [id, 200 * i]),
  task_group: i + 1 < ranks.length ? [1, 2, 3].map(n => TASKS * i + n) : [],
  language_id: { en, de },
}))
