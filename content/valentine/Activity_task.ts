import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

const [rose, bouquet] = [1118, 1119]

export default eventTasks([
  [230101, TaskKind.OpenBoxes, 40, rose, 3, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
  [230102, TaskKind.Summon, 5, rose, 2, "Summon 5 times", "Beschwöre 5-mal"],
  [230103, TaskKind.WinTrials, 3, rose, 3, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [230104, TaskKind.Minutes, 30, bouquet, 1, "Stroll for 30 minutes", "Spaziere 30 Minuten"],
])
