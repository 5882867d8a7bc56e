import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** These tasks last as long as the festival. */
export default eventTasks([
  [320101, TaskKind.OpenBoxes, 100, Goods.HallPass, 2, "Open 100 treasure boxes", "Öffne 100 Schatzkisten"],
  [320102, TaskKind.Summon, 20, Goods.PraiseStar, 5, "Summon 20 times", "Beschwöre 20-mal"],
  [320103, TaskKind.WinTrials, 10, Goods.HallPass, 3, "Win 10 trials", "Gewinne 10 Prüfungen"],
  [320104, TaskKind.DigBlocks, 150, Goods.PaperClip, 40, "Dig up 150 blocks", "Grabe 150 Blöcke aus"],
  [320105, TaskKind.Minutes, 60, Goods.PraiseStar, 5, "Sit still for an hour", "Sitz eine Stunde still"],
  [320106, TaskKind.OpenBoxes, 400, Goods.HallPass, 5, "Open 400 treasure boxes", "Öffne 400 Schatzkisten"],
  [320107, TaskKind.Summon, 80, Goods.PraiseStar, 10, "Summon 80 times", "Beschwöre 80-mal"],
  [320108, TaskKind.WinTrials, 40, Goods.HallPass, 6, "Win 40 trials", "Gewinne 40 Prüfungen"],
  [320109, TaskKind.DigBlocks, 500, Goods.PaperClip, 80, "Dig up 500 blocks", "Grabe 500 Blöcke aus"],
  [320110, TaskKind.Minutes, 300, Goods.PraiseStar, 15, "Sit still for five hours", "Sitz fünf Stunden still"],
  [320111, TaskKind.OpenBoxes, 1200, Goods.HallPass, 10, "Open 1200 treasure boxes", "Öffne 1200 Schatzkisten"],
])
