/*
 * Lists the daily and weekly tasks of a pass, free and paid, as tuples that `passTasks` turns into
 * rows numbered 1 to 8.
 */
import { Renewal } from "../../src/config/contract/malls"
import { PAID_TASK } from "../../src/config/contract/tracks"
import { TaskKind as Kind } from "../tasks/kinds"
import { passTasks } from "./passTasks"

const free = 1
const paid = PAID_TASK
const daily = Renewal.Daily
const weekly = Renewal.Weekly

/**
 * After the kind come the target and the experience: 30 boxes give 20. The target is repeated in
 * both texts, so these have to change with it.
 */
export default passTasks([
  [free, daily, Kind.OpenBoxes, 30, 20, ["Open 30 treasure boxes", "Öffne 30 Schatzkisten"]],
  [free, daily, Kind.DefeatMonsters, 150, 20, ["Defeat 150 monsters", "Besiege 150 Monster"]],
  [free, daily, Kind.WinTrials, 2, 20, ["Win 2 trials", "Bestehe 2 Prüfungen"]],
  [free, daily, Kind.Minutes, 20, 20, ["Stay on the road for 20 minutes", "Bleib 20 Minuten auf dem Weg"]],
  [paid, daily, Kind.Summon, 5, 30, ["Summon 5 times", "Beschwöre 5-mal"]],
  [free, weekly, Kind.DailyTasks, 25, 100, ["Finish 25 daily tasks", "Schaff 25 Tagesaufgaben"]],
  [free, weekly, Kind.DigBlocks, 150, 80, ["Break 150 blocks in the mine", "Zerschlag 150 Blöcke in der Mine"]],
  [paid, weekly, Kind.OpenBoxes, 400, 150, ["Open 400 treasure boxes", "Öffne 400 Schatzkisten"]],
])
