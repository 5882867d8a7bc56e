/*
 * Turns a compact list of daily tasks into table rows. Each tuple gives the texts, target and
 * reward of one task, while its kind also picks the guide through `guideTo`.
 */
import { Goods } from "../../build/generated/goods"
import { OpenFunction } from "../../src/config/contract/functions"
import { guideTo } from "./guides"
import { TaskKind as Kind } from "./kinds"

const { FUNC_COIN_CHAPTER, FUNC_DRAW, FUNC_MINE } = OpenFunction

/** Kind, target, activity points, reward, required function, English and German text. */
const tasks: [Kind, number, number, number, number, number, string, string][] = [
  [Kind.OpenBoxes, 20, 20, Goods.Diamond, 20, 0, "Open 20 treasure boxes", "Öffne 20 Schatzkisten"],
  [Kind.DefeatMonsters, 100, 15, Goods.Diamond, 15, 0, "Defeat 100 monsters", "Besiege 100 Monster"],
  [Kind.SellPieces, 15, 10, Goods.Box, 5, 0, "Sell 15 spare pieces", "Verkauf 15 alte Teile"],
  [Kind.Rest, 2, 10, Goods.Diamond, 15, 0, "Take rest rewards twice", "Hol 2-mal den Rastlohn"],
  [Kind.Minutes, 15, 15, Goods.Box, 8, 0, "Travel for 15 minutes", "Reise 15 Minuten lang"],
  [Kind.Summon, 3, 10, Goods.Diamond, 20, FUNC_DRAW, "Summon 3 times", "Beschwöre 3-mal"],
  [Kind.DigBlocks, 20, 10, Goods.Box, 8, FUNC_MINE, "Mine 20 blocks", "Zerschlag 20 Blöcke"],
  [Kind.WinTrials, 2, 15, Goods.Diamond, 20, FUNC_COIN_CHAPTER, "Win 2 trials", "Bestehe 2 Prüfungen"],
]

/**
 * The id is the place in `tasks`, so a row inserted in the middle renumbers those after it. The
 * first tuple becomes id 1 with the condition [3, 0, 20] and the guide 2001. `Kind.Minutes`
 * belongs to no way in `guides.ts`, so that task gets the guide 0.
 */
export default tasks.map(([kind, target, value, gtid, num, open_func, en, de], i) => ({
  id: i + 1,
  desc: { en, de },
  guide: guideTo(kind),
  condition: [kind, 0, target],
  reward: [[gtid, num]],
  value,
  open_func,
}))
