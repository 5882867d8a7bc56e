import { tidy } from "../curve"

const [COIN, DIAMOND] = [201, 2]
/** Realms, robbers and guards. */
const lists = [1, 2, 3]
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
      [COIN, tidy(4000 * 0.7 ** i)],
      [DIAMOND, tidy(300 * 0.7 ** i)],
    ],
  })),
)
