import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** Tasks that last for the whole festival. */
export default eventTasks([
  [230101, TaskKind.OpenBoxes, 100, Goods.GardenRose, 8, "Open 100 treasure boxes", "Öffne 100 Schatzkisten"],
  [230102, TaskKind.Summon, 20, Goods.GardenRose, 8, "Summon 20 times", "Beschwöre 20-mal"],
  [230103, TaskKind.WinTrials, 10, Goods.GardenRose, 8, "Win 10 trials", "Gewinne 10 Prüfungen"],
  [230104, TaskKind.Minutes, 60, Goods.GardenRose, 10, "Stroll for an hour", "Spaziere eine Stunde"],
  [230105, TaskKind.OpenBoxes, 400, Goods.GardenRose, 15, "Open 400 treasure boxes", "Öffne 400 Schatzkisten"],
  [230106, TaskKind.Summon, 80, Goods.Bouquet, 1, "Summon 80 times", "Beschwöre 80-mal"],
  [230107, TaskKind.WinTrials, 40, Goods.Bouquet, 1, "Win 40 trials", "Gewinne 40 Prüfungen"],
  [230108, TaskKind.Minutes, 300, Goods.Bouquet, 2, "Stroll for five hours", "Spaziere fünf Stunden"],
  [230109, TaskKind.OpenBoxes, 1200, Goods.Bouquet, 2, "Open 1200 treasure boxes", "Öffne 1200 Schatzkisten"],
])
