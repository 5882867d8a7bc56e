import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

const [ticket, sprig, pebble] = [1040, 1042, 1043]
const [blossom, joy, moon, circle, night] = [1045, 1046, 1047, 1048, 1049]

export default eventTasks([
  [390101, TaskKind.OpenBoxes, 50, ticket, 1, "Open 50 treasure boxes", "Öffne 50 Schatzkisten"],
  [390102, TaskKind.DefeatMonsters, 100, sprig, 2, "Defeat 100 monsters", "Besiege 100 Monster"],
  [390103, TaskKind.ArenaFights, 3, ticket, 1, "Fight 3 times in the arena", "Kämpfe 3-mal in der Arena"],
  [390104, TaskKind.DailyTasks, 4, sprig, 3, "Finish 4 daily tasks", "Schaffe 4 Tagesaufgaben"],
  [390105, TaskKind.Minutes, 30, pebble, 3, "Stay for 30 minutes", "Bleib 30 Minuten"],
  [390106, TaskKind.Recharge, 500, ticket, 5, "Buy something for 5", "Kaufe etwas für 5"],
  [410101, TaskKind.SellPieces, 30, blossom, 1, "Sell 30 pieces of equipment", "Verkaufe 30 Ausrüstungsteile"],
  [410102, TaskKind.Summon, 5, joy, 1, "Summon 5 times", "Beschwöre 5-mal"],
  [410103, TaskKind.DigBlocks, 20, moon, 1, "Dig up 20 blocks", "Grabe 20 Blöcke aus"],
  [410104, TaskKind.WinTrials, 3, circle, 1, "Win 3 trials", "Gewinne 3 Prüfungen"],
  [410106, TaskKind.MoonCards, 5, ticket, 2, "Hold all five cards", "Halte alle fünf Karten"],
  [410105, TaskKind.ArenaFights, 10, night, 1, "Fight 10 times in the arena", "Kämpfe 10-mal in der Arena"],
  [430101, TaskKind.Shares, 1, pebble, 5, "Tell a friend about the moon", "Erzähl jemandem vom Mond"],
  [430102, TaskKind.Shares, 3, ticket, 1, "Tell three friends about the moon", "Erzähl drei Freunden vom Mond"],
])
