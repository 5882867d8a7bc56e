import { Goods } from "../../build/generated/goods"

const [START, CHANCE, PRISON, POLICE, WHEEL, TAX, GIFTS, CITY] = [1, 2, 3, 4, 5, 6, 7, 8]

/** The cells of the dice board in their order: kind, names, and the coins that a city pays at level 1. */
const cells: readonly [type: number, en: string, de: string, gain?: number][] = [
  [START, "Start", "Start"],
  [CITY, "Mill", "Mühle", 6],
  [CITY, "Bakery", "Bäckerei", 7],
  [CHANCE, "Luck", "Glück"],
  [CITY, "Forge", "Schmiede", 8],
  [PRISON, "Prison", "Kerker"],
  [CITY, "Inn", "Gasthaus", 9],
  [CITY, "Tailor", "Schneider", 10],
  [WHEEL, "Wheel", "Glücksrad"],
  [CITY, "Toy shop", "Spielzeug", 11],
  [GIFTS, "Gifts", "Geschenke"],
  [CITY, "Library", "Bücherei", 12],
  [TAX, "Tax", "Steuer"],
  [CHANCE, "Bad luck", "Pech"],
  [CITY, "Theatre", "Theater", 13],
  [POLICE, "Police", "Polizei"],
  [CITY, "Market", "Markt", 14],
  [WHEEL, "Wheel", "Glücksrad"],
  [CITY, "Harbour", "Hafen", 15],
  [CITY, "Town hall", "Rathaus", 16],
]
const levels = [1, 2, 3, 4, 5]

export default cells.map(([type, en, de, gain = 0], i) => ({
  id: i + 1,
  name: { en, de },
  type,
  city_lvl_reward: gain ? levels.map(level => [level, [Goods.TownCoin, gain * level]]) : [],
}))
