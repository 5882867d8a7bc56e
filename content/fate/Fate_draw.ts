import { cardOf, goodsOf, suits } from "./cards"

/** The probability of each card in 1/10000, by quality. */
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
    // Guaranteed when the blessing bar is full.
    is_guaranteed: Number(quality >= 4),
  })),
)
