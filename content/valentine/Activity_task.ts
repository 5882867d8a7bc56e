import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** Tasks that last for the whole festival. */
export default eventTasks([
  [230101, TaskKind.OpenBoxes, 2000, Goods.GardenRose, 8, "Open 2000 treasure boxes", "Öffne 2000 Schatzkisten"],
  [230102, TaskKind.Summon, 20, Goods.GardenRose, 8, "Summon 20 times", "Beschwöre 20-mal"],
  [230103, TaskKind.WinTrials, 20, Goods.GardenRose, 8, "Win 20 trials", "Gewinne 20 Prüfungen"],
  [230104, TaskKind.Minutes, 60, Goods.GardenRose, 10, "Stroll for an hour", "Spaziere eine Stunde"],
  [230105, TaskKind.OpenBoxes, 10000, Goods.GardenRose, 15, "Open 10000 treasure boxes", "Öffne 10000 Schatzkisten"],
  [230106, TaskKind.Summon, 100, Goods.Bouquet, 1, "Summon 100 times", "Beschwöre 100-mal"],
  [230107, TaskKind.WinTrials, 100, Goods.Bouquet, 1, "Win 100 trials", "Gewinne 100 Prüfungen"],
  [230108, TaskKind.Minutes, 420, Goods.Bouquet, 2, "Stroll for seven hours", "Spaziere sieben Stunden"],
  [230109, TaskKind.OpenBoxes, 25000, Goods.Bouquet, 2, "Open 25000 treasure boxes", "Öffne 25000 Schatzkisten"],
])
