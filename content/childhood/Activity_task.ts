/*
 * Defines five tasks of the Childhood event, with their targets, rewards and texts, and lets
 * `eventTasks` build the rows.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/**
 * The target is repeated in both texts, so changing 40 boxes to 50 means editing three places in
 * the tuple.
 */
export default eventTasks([
  [480101, TaskKind.OpenBoxes, 40, Goods.BalloonTicket, 3, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
  [480102, TaskKind.DigBlocks, 30, Goods.Marble, 10, "Dig up 30 blocks", "Grabe 30 Blöcke aus"],
  [480103, TaskKind.Summon, 5, Goods.PaperStar, 2, "Summon 5 times", "Beschwöre 5-mal"],
  [480104, TaskKind.WinTrials, 3, Goods.BalloonTicket, 3, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [480105, TaskKind.Minutes, 20, Goods.Marble, 10, "Stay for 20 minutes", "Bleib 20 Minuten"],
])
