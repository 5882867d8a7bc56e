/*
 * Turns a short list of tasks into the task rows of the dice event.
 */
import { Goods } from "../../build/generated/goods"
import { TaskKind } from "../tasks/kinds"

/** The kind, goal, reward and description of each task. */
const tasks: [kind: TaskKind, goal: number, gtid: number, count: number, en: string, de: string][] = [
  [TaskKind.TownThrows, 5, Goods.Box, 12, "Throw the dice 5 times", "Wirf 5-mal die Würfel"],
  [TaskKind.TownLaps, 1, Goods.LuckySprig, 1, "Go once round the town", "Geh einmal um die Stadt"],
  [TaskKind.OpenBoxes, 50, Goods.LuckySprig, 1, "Open 50 treasure boxes", "Öffne 50 Schatzkisten"],
  [TaskKind.ArenaFights, 3, Goods.LuckySprig, 1, "Fight 3 times in the arena", "Kämpfe 3-mal in der Arena"],
  [TaskKind.Minutes, 30, Goods.LuckySprig, 1, "Stay for 30 minutes", "Bleib 30 Minuten"],
]

/**
 * Ids follow the position, from 4003001 to 4003005, so a task put in the middle would shift the
 * ids after it. New tasks belong at the end.
 */
export default tasks.map(([kind, goal, gtid, count, en, de], i) => ({
  id: 4003001 + i,
  condition: [kind, 0, goal],
  reward: [[gtid, count]],
  desc: { en, de },
}))
