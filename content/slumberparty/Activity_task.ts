import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** These tasks last as long as the festival. */
export default eventTasks([
  [20040101, TaskKind.OpenBoxes, 100, Goods.BedtimeStory, 2, "Open 100 treasure boxes", "Öffne 100 Schatzkisten"],
  [20040102, TaskKind.Summon, 20, Goods.Pillow, 20, "Summon 20 times", "Beschwöre 20-mal"],
  [20040103, TaskKind.WinTrials, 10, Goods.BedtimeStory, 3, "Win 10 trials", "Gewinne 10 Prüfungen"],
  [20040104, TaskKind.Minutes, 60, Goods.Pillow, 20, "Stay up for an hour", "Bleib eine Stunde auf"],
  [20040105, TaskKind.OpenBoxes, 400, Goods.BedtimeStory, 5, "Open 400 treasure boxes", "Öffne 400 Schatzkisten"],
  [20040106, TaskKind.Summon, 80, Goods.Pillow, 50, "Summon 80 times", "Beschwöre 80-mal"],
  [20040107, TaskKind.WinTrials, 40, Goods.BedtimeStory, 6, "Win 40 trials", "Gewinne 40 Prüfungen"],
  [20040108, TaskKind.Minutes, 300, Goods.Pillow, 80, "Stay up for five hours", "Bleib fünf Stunden auf"],
  [20040109, TaskKind.OpenBoxes, 1200, Goods.BedtimeStory, 10, "Open 1200 treasure boxes", "Öffne 1200 Schatzkisten"],
])
