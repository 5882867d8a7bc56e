import { cardOf, goodsOf, suits } from "./cards"

/** Of 10000 for each card, by quality. */
const weights: readonly (readonly [quality: number, weight: number])[] = [
  [2, 1000],
  [3, 200],
  [4, 45],
  [5, 5],
]

export default weights.flatMap(([quality, weight]) =>
  suits.map((_, i) => ({
    id: cardOf(quality, i + 1),
    type: 1,
    reward: [goodsOf(cardOf(quality, i + 1)), 1],
    weights: weight,
    // A full blessing brings one of these.
    is_guaranteed: Number(quality >= 4),
  })),
)
