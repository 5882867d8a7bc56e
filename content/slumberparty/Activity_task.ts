import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

const [ticket, pillow] = [1028, 1030]

export default eventTasks([
  [20040101, TaskKind.OpenBoxes, 40, ticket, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
  [20040102, TaskKind.Summon, 5, pillow, 10, "Summon 5 times", "Beschwöre 5-mal"],
  [20040103, TaskKind.WinTrials, 3, ticket, 1, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [20040104, TaskKind.Minutes, 20, pillow, 10, "Stay up for 20 minutes", "Bleib 20 Minuten auf"],
])
