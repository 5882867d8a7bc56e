/*
 * Gives each draw pool its own six tasks, five rewarded with carnival tickets and one with
 * diamonds.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"
import { pools } from "./pools"

export default pools.flatMap(({ type }) => {
  // A pool of type 47 would get the task ids 470001 to 470006, so pools of different types do not
  // overlap.
  const id = type * 10000
  // The recharge target is in cents: 1000 matches the US$10 in the text.
  return eventTasks([
    [id + 1, TaskKind.Minutes, 30, Goods.CarnivalTicket, 1, "Stay for 30 minutes", "Bleib 30 Minuten"],
    [id + 2, TaskKind.OpenBoxes, 200, Goods.CarnivalTicket, 2, "Open 200 treasure boxes", "Öffne 200 Schatzkisten"],
    [id + 3, TaskKind.DefeatMonsters, 500, Goods.CarnivalTicket, 2, "Defeat 500 monsters", "Besiege 500 Monster"],
    [id + 4, TaskKind.DailyTasks, 8, Goods.CarnivalTicket, 3, "Finish 8 daily tasks", "Schaffe 8 Tagesaufgaben"],
    [id + 5, TaskKind.Summon, 20, Goods.Diamond, 200, "Summon 20 times", "Beschwöre 20-mal"],
    [id + 6, TaskKind.Recharge, 1000, Goods.CarnivalTicket, 5, "Spend US$10", "Gib 10 US$ aus"],
  ])
})
