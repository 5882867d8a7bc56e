import { TaskKind } from "../tasks/kinds"

const [coin, sprig] = [1401, 1042]

/** The kind, how much, what it brings, and how it reads. */
const tasks: [kind: TaskKind, goal: number, gtid: number, count: number, en: string, de: string][] = [
  [TaskKind.TownThrows, 5, coin, 30, "Throw the dice 5 times", "Wirf 5-mal die Würfel"],
  [TaskKind.TownLaps, 1, sprig, 1, "Go once round the town", "Geh einmal um die Stadt"],
  [TaskKind.OpenBoxes, 50, sprig, 1, "Open 50 treasure boxes", "Öffne 50 Schatzkisten"],
  [TaskKind.ArenaFights, 3, sprig, 1, "Fight 3 times in the arena", "Kämpfe 3-mal in der Arena"],
  [TaskKind.Minutes, 30, sprig, 1, "Stay for 30 minutes", "Bleib 30 Minuten"],
]

export default tasks.map(([kind, goal, gtid, count, en, de], i) => ({
  id: 4003001 + i,
  condition: [kind, 0, goal],
  reward: [[gtid, count]],
  desc: { en, de },
}))
