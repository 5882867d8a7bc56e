import { Goods } from "../../build/generated/goods"
import { tidy } from "../curve"

/** The rank lists: servers, robbers and defenders. */
const lists = [1, 2, 3]
/** Ranges of ranks; 0 for no end. */
const bands = [
  [1, 1],
  [2, 3],
  [4, 10],
  [11, 30],
  [31, 0],
]

export default lists.flatMap(type =>
  bands.map((rank, i) => ({
    id: 10 * type + i,
    type,
    rank,
    reward: [
      [Goods.ParkingCoin, tidy(4000 * 0.7 ** i)],
      [Goods.Diamond, tidy(300 * 0.7 ** i)],
    ],
  })),
)
