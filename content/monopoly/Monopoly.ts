import { Goods } from "../../build/generated/goods"

/** The cells of the dice board, from the start round to it again: kind, names, picture, and what a house earns at first. */
const [START, CHANCE, PRISON, POLICE, WHEEL, TAX, GIFTS, CITY] = [1, 2, 3, 4, 5, 6, 7, 8]

const cells: readonly [type: number, en: string, de: string, icon: string, gain?: number][] = [
  [START, "Start", "Start", "start"],
  [CITY, "Mill", "Mühle", "house", 6],
  [CITY, "Bakery", "Bäckerei", "house", 7],
  [CHANCE, "Luck", "Glück", "luck"],
  [CITY, "Forge", "Schmiede", "house", 8],
  [PRISON, "Prison", "Kerker", "prison"],
  [CITY, "Inn", "Gasthaus", "house", 9],
  [CITY, "Tailor", "Schneider", "house", 10],
  [WHEEL, "Wheel", "Glücksrad", "wheel"],
  [CITY, "Toy shop", "Spielzeug", "house", 11],
  [GIFTS, "Gifts", "Geschenke", "gifts"],
  [CITY, "Library", "Bücherei", "house", 12],
  [TAX, "Tax", "Steuer", "tax"],
  [CHANCE, "Bad luck", "Pech", "bad"],
  [CITY, "Theatre", "Theater", "house", 13],
  [POLICE, "Police", "Polizei", "police"],
  [CITY, "Market", "Markt", "house", 14],
  [WHEEL, "Wheel", "Glücksrad", "wheel"],
  [CITY, "Harbour", "Hafen", "house", 15],
  [CITY, "Town hall", "Rathaus", "house", 16],
]
const levels = [1, 2, 3, 4, 5]

export default cells.map(([type, en, de, icon, gain = 0], i) => ({
  id: i + 1,
  name: { en, de },
  type,
  icon,
  city_lvl_reward: gain ? levels.map(level => [level, [Goods.TownCoin, gain * level]]) : [],
}))
