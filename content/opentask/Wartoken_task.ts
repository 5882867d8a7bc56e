/*
 * Lists the daily tasks of a pass, four free and one paid, as tuples that `passTasks` turns into
 * table rows.
 */
import { Renewal } from "../../src/config/contract/malls"
import { PAID_TASK } from "../../src/config/contract/tracks"
import { passTasks } from "../passes/passTasks"
import { TaskKind as Kind } from "../tasks/kinds"

const free = 1
const paid = PAID_TASK
const daily = Renewal.Daily

/**
 * Task ids come from the position, so inserting or moving a row renumbers the ones behind it.
 */
export default passTasks([
  [free, daily, Kind.OpenBoxes, 20, 30, ["Open 20 treasure boxes", "Öffne 20 Schatzkisten"]],
  [free, daily, Kind.DefeatMonsters, 100, 30, ["Defeat 100 monsters", "Besiege 100 Monster"]],
  [free, daily, Kind.Minutes, 15, 20, ["Stay on the road for 15 minutes", "Bleib 15 Minuten auf dem Weg"]],
  [free, daily, Kind.WinTrials, 1, 30, ["Win a trial", "Bestehe eine Prüfung"]],
  [paid, daily, Kind.DailyTasks, 5, 40, ["Finish 5 daily tasks", "Schaff 5 Tagesaufgaben"]],
])
