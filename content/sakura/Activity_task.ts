import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"
import { levels } from "./levels"

/** A task for each puzzle, then the daily tasks. */
export default [
  ...levels.map(({ id }) => ({
    id: 5004_000 + id,
    desc: { en: `Solve puzzle ${id}`, de: `Löse Rätsel ${id}` },
    condition: [TaskKind.Lamps, id, 1],
    reward: [
      [Goods.WishingLamp, 1 + Math.floor(id / 3)],
      [Goods.Box, 10 + 5 * id],
      [Goods.Diamond, 20 + 10 * id],
    ],
  })),
  ...eventTasks([
    [5002_001, TaskKind.DefeatMonsters, 80, Goods.WishingLamp, 1, "Defeat 80 monsters", "Besiege 80 Monster"],
    [5002_002, TaskKind.OpenBoxes, 50, Goods.CherryBlossom, 10, "Open 50 treasure boxes", "Öffne 50 Schatzkisten"],
    [5002_003, TaskKind.ArenaFights, 2, Goods.PondCandle, 2, "Fight twice in the arena", "Kämpfe zweimal in der Arena"],
    [5002_004, TaskKind.DailyTasks, 4, Goods.WishingLamp, 1, "Finish 4 daily tasks", "Schaffe 4 Tagesaufgaben"],
    [5002_005, TaskKind.Minutes, 25, Goods.PondCandle, 2, "Stay for 25 minutes", "Bleib 25 Minuten"],
  ]),
]
