import { Goods } from "../../build/generated/goods"
import type { Both } from "../both"

const [keys, fastBoxes, tickets, raids, loot, ads, autoMine] = [2, 3, 4, 5, 6, 8, 9]
const [mint, quarry, wings] = [2, 3, 29]

/** An effect of `PrivilegeCardEffect`, its sub type (0: all), its value, and its description. */
export type CardEffect = [effect: number, about: number, value: number, text: Both]

interface Card {
  id: number
  bundle: number
  price: number
  /** Duration in days. 0: permanent. */
  days: number
  name: Both
  about: Both
  picture: string
  function?: number
  /** The daily reward, and its description. */
  daily: [gtid: number, count: number][]
  dailyText?: Both
  effects: CardEffect[]
}

/** Returns the diamonds that are worth a price. Each card gives them at once. */
export const diamondsFor = (price: number) => 60 * price

/** The privilege cards, in the order of the shop. */
export const cards: Card[] = [
  {
    id: 1,
    bundle: 20001,
    price: 5,
    days: 30,
    name: ["Card of the month", "Monatskarte"],
    about: ["A little more of everything, for thirty days", "Dreißig Tage lang von allem etwas mehr"],
    picture: "calendar",
    daily: [
      [Goods.Diamond, 60],
      [Goods.Box, 10],
    ],
    dailyText: ["60 diamonds and 10 boxes each day", "Jeden Tag 60 Diamanten und 10 Kisten"],
    effects: [
      [fastBoxes, 0, 1, ["Boxes open twice as fast", "Kisten öffnen sich doppelt so schnell"]],
      [tickets, 0, 5, ["5 more arena tickets", "5 Arenakarten mehr"]],
    ],
  },
  {
    id: 2,
    bundle: 20002,
    price: 15,
    days: 0,
    name: ["Card for life", "Karte fürs Leben"],
    about: ["Bought once, good for ever", "Einmal gekauft, für immer gültig"],
    picture: "infinity",
    daily: [
      [Goods.Diamond, 80],
      [Goods.Hourglass, 3],
    ],
    dailyText: ["80 diamonds and 3 hourglasses each day", "Jeden Tag 80 Diamanten und 3 Sanduhren"],
    effects: [
      [keys, mint, 2, ["2 more keys to the Old Mint", "2 Schlüssel mehr für die Alte Münze"]],
      [keys, quarry, 2, ["2 more keys to the Glass Quarry", "2 Schlüssel mehr für den Glasbruch"]],
      [ads, 0, 1, ["Every daily extra once more", "Jedes tägliche Extra einmal öfter"]],
      [keys, wings, 1, ["1 more start in the wing trials", "1 Versuch mehr in den Flügelprüfungen"]],
    ],
  },
  {
    id: 3,
    bundle: 20003,
    price: 5,
    days: 30,
    function: 41,
    name: ["Farmer's card", "Bauernkarte"],
    about: ["For those with soil under their nails", "Für alle mit Erde unter den Nägeln"],
    picture: "wheat",
    daily: [[Goods.Diamond, 50]],
    dailyText: ["50 diamonds each day", "Jeden Tag 50 Diamanten"],
    effects: [
      [raids, 0, 1, ["1 more raid at a time", "1 Beutezug mehr zugleich"]],
      [loot, 0, 20, ["20% more loot from raids", "20 % mehr Beute"]],
    ],
  },
  {
    id: 4,
    bundle: 20004,
    price: 3,
    days: 30,
    function: 83,
    name: ["Miner's card", "Bergmannskarte"],
    about: ["The pickaxe swings by itself", "Die Spitzhacke schwingt von selbst"],
    picture: "mining",
    daily: [[Goods.Pickaxe, 20]],
    dailyText: ["20 pickaxes each day", "Jeden Tag 20 Spitzhacken"],
    effects: [[autoMine, 0, 1, ["The mine digs by itself", "Die Mine gräbt von selbst"]]],
  },
  {
    id: 5,
    bundle: 20005,
    price: 5,
    days: 30,
    function: 81,
    name: ["Feather card", "Federkarte"],
    about: ["For those who want to fly higher", "Für alle, die höher hinaus wollen"],
    picture: "feathered-wing",
    daily: [],
    effects: [[keys, wings, 2, ["2 more starts in the wing trials", "2 Versuche mehr in den Flügelprüfungen"]]],
  },
]
