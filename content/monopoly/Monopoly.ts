/*
 * Turns the list of 20 cells into rows for the dice board. The position in the list decides the
 * id, so moving a cell renumbers it and its neighbours.
 */
import { Goods } from "../../build/generated/goods"
import { CellKind } from "../../src/config/contract/eventGames"

/** The cells of the dice board in their order: kind, names, and the coins that a city pays at level 1. */
const cells: readonly [type: CellKind, en: string, de: string, gain?: number][] = [
  [CellKind.Start, "Start", "Start"],
  [CellKind.City, "Mill", "Mühle", 6],
  [CellKind.City, "Bakery", "Bäckerei", 7],
  [CellKind.Chance, "Luck", "Glück"],
  [CellKind.City, "Forge", "Schmiede", 8],
  [CellKind.Prison, "Prison", "Kerker"],
  [CellKind.City, "Inn", "Gasthaus", 9],
  [CellKind.City, "Tailor", "Schneider", 10],
  [CellKind.Roulette, "Wheel", "Glücksrad"],
  [CellKind.City, "Toy shop", "Spielzeug", 11],
  [CellKind.GiftShop, "Gifts", "Geschenke"],
  [CellKind.City, "Library", "Bücherei", 12],
  [CellKind.Tax, "Tax", "Steuer"],
  [CellKind.Chance, "Bad luck", "Pech"],
  [CellKind.City, "Theatre", "Theater", 13],
  [CellKind.Police, "Police", "Polizei"],
  [CellKind.City, "Market", "Markt", 14],
  [CellKind.Roulette, "Wheel", "Glücksrad"],
  [CellKind.City, "Harbour", "Hafen", 15],
  [CellKind.City, "Town hall", "Rathaus", 16],
]
const levels = [1, 2, 3, 4, 5]

/**
 * A cell without `gain` falls back to 0 and gets an empty reward list. For a city the coins grow
 * in step with its level: the Mill pays 6 at level 1 and 30 at level 5.
 */
export default cells.map(([type, en, de, gain = 0], i) => ({
  id: i + 1,
  name: { en, de },
  type,
  city_lvl_reward: gain ? levels.map(level => [level, [Goods.TownCoin, gain * level]]) : [],
}))
