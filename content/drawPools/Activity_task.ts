import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"
import { pools, TICKET } from "./pools"

const diamond = 2

export default pools.flatMap(({ type }) => {
  const id = type * 10000
  return eventTasks([
    [id + 1, TaskKind.Minutes, 30, TICKET, 1, "Stay for 30 minutes", "Bleib 30 Minuten"],
    [id + 2, TaskKind.OpenBoxes, 200, TICKET, 2, "Open 200 treasure boxes", "Öffne 200 Schatzkisten"],
    [id + 3, TaskKind.DefeatMonsters, 500, TICKET, 2, "Defeat 500 monsters", "Besiege 500 Monster"],
    [id + 4, TaskKind.DailyTasks, 15, TICKET, 3, "Finish 15 daily tasks", "Schaffe 15 Tagesaufgaben"],
    [id + 5, TaskKind.Summon, 20, diamond, 200, "Summon 20 times", "Beschwöre 20-mal"],
    [id + 6, TaskKind.Recharge, 1000, TICKET, 5, "Buy something for 10", "Kaufe etwas für 10"],
  ])
})
