import { Goods } from "../../build/generated/goods"

/** Where it hides and what it is, where it floats there, and the clue. Each screen hides one. */
const hidden: [view: string, picture: string, at: [anchor: number, x: number, y: number], en: string, de: string][] = [
  ["MineView", "earth-worm", [0, 300, 300], "It loves whoever digs.", "Er mag alle, die graben."],
  [
    "RankView",
    "paper-frog",
    [0, -310, 500],
    "It wants to jump highest of all.",
    "Er will am höchsten von allen springen.",
  ],
  [
    "PetMainView",
    "dragonfly",
    [0, 310, -300],
    "It buzzes where tame beasts sleep.",
    "Sie surrt, wo zahme Tiere schlafen.",
  ],
]

export default hidden.map(([system_view, picture, coordinate, en, de], i) => ({
  id: 11201 + i,
  type: 112,
  group_id: 1,
  rank_num: i + 1,
  clue: { en, de },
  system_view,
  picture,
  coordinate,
  open_time: 1 + 2 * i,
  clue_reward: [
    [Goods.WaterLily, 20],
    [Goods.Dewdrop, 3],
    [Goods.FatFly, 1],
  ],
}))
