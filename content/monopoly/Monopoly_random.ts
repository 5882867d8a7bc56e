/*
 * Describes what can happen on the dice board and holds the prizes of the wheel. Events 2 and 5
 * share kind 4 and differ in id and text, so the kind alone does not identify an event.
 */
import { Goods } from "../../build/generated/goods"

/**
 * The same goods appear more than once with other amounts, so a prize is told apart by its
 * position. Event 6 wraps each pair in a list of its own: the first becomes `[[Goods.TownCoin,
 * 30]]`.
 */
const prizes = [
  [Goods.TownCoin, 30],
  [Goods.Box, 5],
  [Goods.LuckySprig, 1],
  [Goods.TownCoin, 80],
  [Goods.Hourglass, 2],
  [Goods.Diamond, 30],
  [Goods.TownCoin, 50],
  [Goods.Scroll, 1],
  [Goods.LuckySprig, 2],
  [Goods.TownCoin, 120],
  [Goods.Box, 12],
  [Goods.Diamond, 80],
]

/** The random events of the dice board. `type` holds the kind and, for the wheel, the prizes. */
export default [
  {
    id: 1,
    type: [1],
    desc: {
      en: "A purse lies on the road, and nobody misses it.",
      de: "Ein Beutel liegt am Weg, und niemand vermisst ihn.",
    },
  },
  {
    id: 2,
    type: [4],
    desc: { en: "A raven liked your coins better than you did.", de: "Ein Rabe mochte deine Münzen lieber als du." },
  },
  {
    id: 3,
    type: [6],
    desc: {
      en: "You stay here for two throws. The porridge is good.",
      de: "Du sitzt zwei Würfe lang. Der Brei ist gut.",
    },
  },
  {
    id: 4,
    type: [8],
    desc: {
      en: "A six within three throws sets you free. Otherwise you pay a fine.",
      de: "Eine Sechs in drei Würfen, und du bist frei. Sonst gibt es eine Strafe.",
    },
  },
  {
    id: 5,
    type: [4],
    desc: {
      en: "A tenth for the town. It builds new streets with it.",
      de: "Ein Zehntel für die Stadt. Sie baut damit neue Straßen.",
    },
  },
  {
    id: 6,
    type: [7, prizes.map(prize => [prize])],
    desc: { en: "Turn the wheel!", de: "Dreh das Rad!" },
  },
]
