import { cardOf, goodsOf, suits } from "./cards"

/** The probability of each card in 1/10000, by quality. */
const weights: readonly (readonly [quality: number, weight: number])[] = [
  [2, 1000],
  [3, 200],
  [4, 45],
  [5, 5],
]

export default weights.flatMap(([quality, weight]) =>
  suits.map(({ id }) => ({
    id: cardOf(quality, id),
    type: 1,
    reward: [goodsOf(cardOf(quality, id)), 1],
    weights: weight,
    // Guaranteed when the blessing bar is full.
    is_guaranteed: Number(quality >= 4),
  })),
)
