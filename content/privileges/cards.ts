import { Goods } from "../../build/generated/goods"
import { ChapterType } from "../../src/battle/enums"
import { OpenFunction } from "../../src/config/contract/functions"
import { PrivilegeCardEffect } from "../../src/config/contract/privileges"
import type { Both } from "../both"

const keys = PrivilegeCardEffect.SCRIPT
const fastBoxes = PrivilegeCardEffect.LAMSPEED
const tickets = PrivilegeCardEffect.CHALLENGE
const raids = PrivilegeCardEffect.STEALVALUE
const loot = PrivilegeCardEffect.STEALINCOME
const ads = PrivilegeCardEffect.ADTIMES
const autoMine = PrivilegeCardEffect.AUTO_MINE

/** An effect of `PrivilegeCardEffect`, its sub type (0: all), and its value. */
export type CardEffect = [effect: number, about: number, value: number]

interface Card {
  id: number
  bundle: number
  price: number
  /** Duration in days. 0: permanent. */
  days: number
  name: Both
  about: Both
  picture: string
  function?: OpenFunction
  /** The daily reward. */
  daily: [gtid: number, count: number][]
  effects: CardEffect[]
}

/** Returns the diamonds that are worth a price. Each card gives them at once. */
export const diamondsFor = (price: number) => 60 * price

/**
 * The privilege cards, in the order of the shop. `PrivilegeCardView.prefab.tsx` describes their effects. Those on the wing
 * trials depend on the card and have no values.
 */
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
    effects: [
      [fastBoxes, 0, 1],
      [tickets, 0, 5],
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
    effects: [
      [keys, ChapterType.Coin, 2],
      [keys, ChapterType.Diamond, 2],
      [ads, 0, 1],
    ],
  },
  {
    id: 3,
    bundle: 20003,
    price: 5,
    days: 30,
    function: OpenFunction.FUNC_FARM,
    name: ["Farmer's card", "Bauernkarte"],
    about: ["For those with soil under their nails", "Für alle mit Erde unter den Nägeln"],
    picture: "wheat",
    daily: [[Goods.Diamond, 50]],
    effects: [
      [raids, 0, 1],
      [loot, 0, 20],
    ],
  },
  {
    id: 4,
    bundle: 20004,
    price: 3,
    days: 30,
    function: OpenFunction.FUNC_MINE,
    name: ["Miner's card", "Bergmannskarte"],
    about: ["The pickaxe swings by itself", "Die Spitzhacke schwingt von selbst"],
    picture: "mining",
    daily: [[Goods.Pickaxe, 20]],
    effects: [[autoMine, 0, 1]],
  },
  {
    id: 5,
    bundle: 20005,
    price: 5,
    days: 30,
    function: OpenFunction.FUNC_BACK,
    name: ["Feather card", "Federkarte"],
    about: ["For those who want to fly higher", "Für alle, die höher hinaus wollen"],
    picture: "feathered-wing",
    daily: [],
    effects: [],
  },
]
