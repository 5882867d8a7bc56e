import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"
import { tasks } from "./tasks"

const [candle, sweet, seed] = [1058, 1059, 1060]

export default [
  ...tasks,
  ...eventTasks([
    [540101, TaskKind.DefeatMonsters, 120, sweet, 10, "Defeat 120 monsters", "Besiege 120 Monster"],
    [540102, TaskKind.OpenBoxes, 40, candle, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
    [540103, TaskKind.WinTrials, 3, seed, 2, "Win 3 trials", "Gewinne 3 Prüfungen"],
    [540104, TaskKind.Summon, 5, candle, 1, "Summon 5 times", "Beschwöre 5-mal"],
    [540105, TaskKind.Minutes, 20, sweet, 10, "Stay for 20 minutes", "Bleib 20 Minuten"],
  ]),
]
