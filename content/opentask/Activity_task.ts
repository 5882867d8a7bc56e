/*
 * Lists ten tasks with their goals and rewards, and leaves the shape of the rows to `eventTasks`.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/**
 * Ids are written out here, so they do not depend on the position. A kind may return with a higher
 * goal, as `Level` does with 10, 40 and 65. The goal also stands in both texts, so all three must
 * change together.
 */
export default eventTasks([
  [10101, TaskKind.Level, 10, Goods.Diamond, 50, "Reach level 10", "Erreiche Stufe 10"],
  [10102, TaskKind.OpenBoxes, 50, Goods.Box, 20, "Open 50 treasure boxes", "Öffne 50 Schatzkisten"],
  [10103, TaskKind.Summon, 10, Goods.Scroll, 5, "Summon 10 times", "Beschwöre 10-mal"],
  [10104, TaskKind.DigBlocks, 50, Goods.Hourglass, 5, "Dig up 50 blocks", "Grabe 50 Blöcke aus"],
  [10105, TaskKind.Level, 40, Goods.Diamond, 100, "Reach level 40", "Erreiche Stufe 40"],
  [10106, TaskKind.ArenaFights, 10, Goods.Whistle, 5, "Fight 10 times in the arena", "Kämpfe 10-mal in der Arena"],
  [10107, TaskKind.WinTrials, 10, Goods.Box, 30, "Win 10 trials", "Gewinne 10 Prüfungen"],
  [10108, TaskKind.OpenBoxes, 5000, Goods.Box, 60, "Open 5000 treasure boxes", "Öffne 5000 Schatzkisten"],
  [10109, TaskKind.DailyTasks, 40, Goods.Oats, 20, "Do 40 daily tasks", "Erledige 40 Tagesaufgaben"],
  [10110, TaskKind.Level, 65, Goods.Diamond, 300, "Reach level 65", "Erreiche Stufe 65"],
])
