/*
 * Defines the five tasks of the event as compact rows: id, kind, count, reward, amount and the two
 * texts.
 */
import { Goods } from "../../build/generated/goods"
import { eventTasks } from "../activities/eventTasks"
import { TaskKind } from "../tasks/kinds"

/**
 * The count also stands in both texts as plain words. Changing 40 boxes to 50 therefore takes
 * three edits in the row.
 */
export default eventTasks([
  [40040101, TaskKind.OpenBoxes, 40, Goods.Flashlight, 1, "Open 40 treasure boxes", "Öffne 40 Schatzkisten"],
  [40040102, TaskKind.DigBlocks, 30, Goods.WrappedSweet, 10, "Dig up 30 blocks", "Grabe 30 Blöcke aus"],
  [40040103, TaskKind.DefeatMonsters, 200, Goods.Footprint, 2, "Defeat 200 monsters", "Besiege 200 Monster"],
  [40040104, TaskKind.ArenaFights, 3, Goods.Flashlight, 1, "Fight 3 times in the arena", "Kämpfe 3-mal in der Arena"],
  [40040105, TaskKind.Minutes, 20, Goods.WrappedSweet, 10, "Stay for 20 minutes", "Bleib 20 Minuten"],
])
