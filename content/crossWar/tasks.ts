/*
 * Defines the tasks of the war and the group that lists them. Each step takes its text from `say`
 * by its kind, and `group` collects the ids from the finished tasks, so a new step joins the group
 * by itself.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { TaskKind } from "../tasks/kinds"

const { WarHeroes, WarMonsters, WarPoints } = TaskKind

/**
 * Needs a function for each kind used in `steps`. A missing one would throw as soon as the module
 * loads.
 */
const say: Readonly<Record<number, (count: number) => { en: string; de: string }>> = {
  [WarHeroes]: n => ({ en: `Defeat ${n} heroes in the war`, de: `Besiege im Krieg ${n} Helden` }),
  [WarMonsters]: n => ({ en: `Defeat ${n} monsters in the war`, de: `Besiege im Krieg ${n} Monster` }),
  [WarPoints]: n => ({ en: `Win ${n} war points`, de: `Gewinne ${n} Kriegspunkte` }),
}

/**
 * The position sets the id, so a step inserted in the middle renumbers all later tasks.
 */
const steps: readonly (readonly [kind: number, count: number, goods: readonly (readonly number[])[]])[] = [
  [WarMonsters, 3, [[Goods.WarMedal, 10]]],
  [WarHeroes, 2, [[Goods.WarMedal, 15]]],
  [WarPoints, 100, [[Goods.Box, 20]]],
  [WarMonsters, 20, [[Goods.WarMedal, 40]]],
  [WarHeroes, 10, [[Goods.WarMedal, 60]]],
  [WarPoints, 500, [[Goods.HolyShard, 5]]],
  [WarMonsters, 60, [[Goods.WarMedal, 100]]],
  [WarHeroes, 40, [[Goods.HolyShard, 10]]],
  [WarPoints, 2000, [[Goods.HolyShard, 20]]],
]

/** The tasks of each war. */
export const tasks = steps.map(([kind, count, reward], i) => ({
  id: ActivityType.CrossWar * 1000 + i + 1,
  desc: say[kind]!(count),
  condition: [kind, 0, count],
  reward,
}))

export const group = { id: ActivityType.CrossWar * 100, task_list: tasks.map(({ id }) => id) }
