import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/** These tasks last as long as the festival. */
export default eventTasks([
  [20040101, TaskKind.OpenBoxes, 2000, Goods.BedtimeStory, 6, "Open 2000 treasure boxes", "Öffne 2000 Schatzkisten"],
  [20040102, TaskKind.Summon, 20, Goods.Pillow, 20, "Summon 20 times", "Beschwöre 20-mal"],
  [20040103, TaskKind.WinTrials, 20, Goods.BedtimeStory, 9, "Win 20 trials", "Gewinne 20 Prüfungen"],
  [20040104, TaskKind.Minutes, 60, Goods.Pillow, 20, "Stay up for an hour", "Bleib eine Stunde auf"],
  [
    20040105,
    TaskKind.OpenBoxes,
    10000,
    Goods.BedtimeStory,
    15,
    "Open 10000 treasure boxes",
    "Öffne 10000 Schatzkisten",
  ],
  [20040106, TaskKind.Summon, 100, Goods.Pillow, 50, "Summon 100 times", "Beschwöre 100-mal"],
  [20040107, TaskKind.WinTrials, 100, Goods.BedtimeStory, 18, "Win 100 trials", "Gewinne 100 Prüfungen"],
  [20040108, TaskKind.Minutes, 420, Goods.Pillow, 80, "Stay up for seven hours", "Bleib sieben Stunden auf"],
  [
    20040109,
    TaskKind.OpenBoxes,
    25000,
    Goods.BedtimeStory,
    30,
    "Open 25000 treasure boxes",
    "Öffne 25000 Schatzkisten",
  ],
])
