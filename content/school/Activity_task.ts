import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** These tasks last as long as the festival. */
export default eventTasks([
  [320101, TaskKind.OpenBoxes, 2000, Goods.HallPass, 6, "Open 2000 treasure boxes", "Öffne 2000 Schatzkisten"],
  [320102, TaskKind.Summon, 20, Goods.PraiseStar, 5, "Summon 20 times", "Beschwöre 20-mal"],
  [320103, TaskKind.WinTrials, 20, Goods.HallPass, 9, "Win 20 trials", "Gewinne 20 Prüfungen"],
  [320104, TaskKind.DigBlocks, 150, Goods.PaperClip, 40, "Dig up 150 blocks", "Grabe 150 Blöcke aus"],
  [320105, TaskKind.Minutes, 60, Goods.PraiseStar, 5, "Sit still for an hour", "Sitz eine Stunde still"],
  [320106, TaskKind.OpenBoxes, 10000, Goods.HallPass, 15, "Open 10000 treasure boxes", "Öffne 10000 Schatzkisten"],
  [320107, TaskKind.Summon, 100, Goods.PraiseStar, 10, "Summon 100 times", "Beschwöre 100-mal"],
  [320108, TaskKind.WinTrials, 100, Goods.HallPass, 18, "Win 100 trials", "Gewinne 100 Prüfungen"],
  [320109, TaskKind.DigBlocks, 800, Goods.PaperClip, 80, "Dig up 800 blocks", "Grabe 800 Blöcke aus"],
  [320110, TaskKind.Minutes, 420, Goods.PraiseStar, 15, "Sit still for seven hours", "Sitz sieben Stunden still"],
  [320111, TaskKind.OpenBoxes, 25000, Goods.HallPass, 30, "Open 25000 treasure boxes", "Öffne 25000 Schatzkisten"],
])
