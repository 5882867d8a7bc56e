/*
 * Joins the star tasks of the match-3 game with five everyday tasks of the Halloween festival.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"
import { tasks } from "./tasks"

/**
 * Activity_task_group lists the ids 540101 to 540105 by hand, so a task added or renumbered here
 * must be changed there too.
 */
export default [
  ...tasks,
  ...eventTasks([
    [540101, TaskKind.DefeatMonsters, 120, Goods.MidnightSweet, 10, "Defeat 120 monsters", "Besiege 120 Monster"],
    [540102, TaskKind.OpenBoxes, 40, Goods.CandleStub, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
    [540103, TaskKind.WinTrials, 3, Goods.PumpkinSeed, 2, "Win 3 trials", "Gewinne 3 Prüfungen"],
    [540104, TaskKind.Summon, 5, Goods.CandleStub, 1, "Summon 5 times", "Beschwöre 5-mal"],
    [540105, TaskKind.Minutes, 20, Goods.MidnightSweet, 10, "Stay for 20 minutes", "Bleib 20 Minuten"],
  ]),
]
