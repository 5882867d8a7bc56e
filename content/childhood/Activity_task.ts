import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

const [ticket, marble, star] = [1055, 1056, 1057]

export default eventTasks([
  [480101, TaskKind.OpenBoxes, 40, ticket, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
  [480102, TaskKind.DigBlocks, 30, marble, 10, "Dig up 30 blocks", "Grabe 30 Blöcke aus"],
  [480103, TaskKind.Summon, 5, star, 2, "Summon 5 times", "Beschwöre 5-mal"],
  [480104, TaskKind.WinTrials, 3, ticket, 1, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [480105, TaskKind.Minutes, 20, marble, 10, "Stay for 20 minutes", "Bleib 20 Minuten"],
])
