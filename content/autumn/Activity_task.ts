/*
 * Lists the tasks of the autumn event as rows of id, kind of task, target, goods, amount and the
 * text in two languages, and lets the shared helper turn them into the exported table. The ids
 * fall into three ranges, which start at 390101, 410101 and 430101.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/**
 * Most targets are repeated by hand in both texts, so change all three together. The recharge
 * target is 100 times the number in its text: 500 stands for US$5. A kind can occur more than
 * once, as arena fights do with targets 3 and 5, so only the id tells such rows apart.
 */
export default eventTasks([
  [390101, TaskKind.OpenBoxes, 50, Goods.LanternTicket, 1, "Open 50 treasure boxes", "Öffne 50 Schatzkisten"],
  [390102, TaskKind.DefeatMonsters, 100, Goods.LuckySprig, 2, "Defeat 100 monsters", "Besiege 100 Monster"],
  [390103, TaskKind.ArenaFights, 3, Goods.LanternTicket, 1, "Fight 3 times in the arena", "Kämpfe 3-mal in der Arena"],
  [390104, TaskKind.DailyTasks, 4, Goods.LuckySprig, 3, "Finish 4 daily tasks", "Schaffe 4 Tagesaufgaben"],
  [390105, TaskKind.Minutes, 30, Goods.MoonPebble, 3, "Stay for 30 minutes", "Bleib 30 Minuten"],
  [390106, TaskKind.Recharge, 500, Goods.LanternTicket, 5, "Spend US$5", "Gib 5 US$ aus"],
  [
    410101,
    TaskKind.SellPieces,
    30,
    Goods.BlossomCard,
    1,
    "Sell 30 pieces of equipment",
    "Verkaufe 30 Ausrüstungsteile",
  ],
  [410102, TaskKind.Summon, 5, Goods.JoyCard, 1, "Summon 5 times", "Beschwöre 5-mal"],
  [410103, TaskKind.DigBlocks, 20, Goods.MoonCard, 1, "Dig up 20 blocks", "Grabe 20 Blöcke aus"],
  [410104, TaskKind.WinTrials, 3, Goods.CircleCard, 1, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [410105, TaskKind.ArenaFights, 5, Goods.NightCard, 1, "Fight 5 times in the arena", "Kämpfe 5-mal in der Arena"],
  [410106, TaskKind.MoonCards, 5, Goods.LanternTicket, 2, "Hold all five cards", "Halte alle fünf Karten"],
  [430101, TaskKind.Shares, 1, Goods.MoonPebble, 5, "Tell a friend about the moon", "Erzähl jemandem vom Mond"],
  [430102, TaskKind.Shares, 3, Goods.LanternTicket, 1, "Tell 3 friends about the moon", "Erzähl 3 Freunden vom Mond"],
])
