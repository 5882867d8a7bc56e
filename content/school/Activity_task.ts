import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

const [ticket, clip, star] = [1034, 1035, 1036]

export default eventTasks([
  [320101, TaskKind.OpenBoxes, 40, ticket, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
  [320102, TaskKind.Summon, 5, star, 2, "Summon 5 times", "Beschwöre 5-mal"],
  [320103, TaskKind.WinTrials, 3, ticket, 1, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [320104, TaskKind.DigBlocks, 30, clip, 10, "Dig up 30 blocks", "Grabe 30 Blöcke aus"],
  [320105, TaskKind.Minutes, 30, star, 3, "Sit still for 30 minutes", "Sitz 30 Minuten still"],
])
