import { TaskKind } from "../tasks/kinds"

const WAR = 33
const [medal, shard, box] = [1052, 1053, 1001]
const { WarHeroes, WarMonsters, WarPoints } = TaskKind

const say: Readonly<Record<number, (count: number) => { en: string; de: string }>> = {
  [WarHeroes]: n => ({ en: `Defeat ${n} heroes in the war`, de: `Besiege im Krieg ${n} Helden` }),
  [WarMonsters]: n => ({ en: `Defeat ${n} monsters in the war`, de: `Besiege im Krieg ${n} Monster` }),
  [WarPoints]: n => ({ en: `Win ${n} war points`, de: `Gewinne ${n} Kriegspunkte` }),
}

const steps: readonly (readonly [kind: number, count: number, goods: readonly (readonly number[])[]])[] = [
  [WarMonsters, 3, [[medal, 10]]],
  [WarHeroes, 2, [[medal, 15]]],
  [WarPoints, 100, [[box, 20]]],
  [WarMonsters, 20, [[medal, 40]]],
  [WarHeroes, 10, [[medal, 60]]],
  [WarPoints, 500, [[shard, 5]]],
  [WarMonsters, 60, [[medal, 100]]],
  [WarHeroes, 40, [[shard, 10]]],
  [WarPoints, 2000, [[shard, 20]]],
]

/** What each war asks for. */
export const tasks = steps.map(([kind, count, reward], i) => ({
  id: WAR * 1000 + i + 1,
  desc: say[kind]!(count),
  condition: [kind, 0, count],
  reward,
}))

export const group = { id: WAR * 100, task_list: tasks.map(({ id }) => id) }
