/** How much both change in size with each pass in which they touch. */
export const DevourSpeed = 0.013
/** Bigger than the first the player can win; smaller than the second the game is over. */
export const MaxRadius = 160.5 * 0.9
export const MinRadius = 28.89
/** Seconds. */
export const LimitTime = 30
export const MoveRange = { Top: 700, Bottom: -640, Left: -700, Right: 700 }
/** Whoever has eaten one of them, and is big enough, has won. They wear crowns. */
export const kings: readonly number[] = [3, 6, 17]

/** As high as every fish is at full size. */
export const BODY = 321
export const PLAYER = 0.45
/** Between neighbours. */
const APART = 250
/** Two rings round the player: small fry first, then three that can wait, and the kings. */
const sizes = [0.2, 0.3, 0.24, 0.36, 0.28, 0.32]
const outer: readonly (readonly [number: number, size: number])[] = [
  [3, 0.9],
  [16, 0.6],
  [6, 0.9],
  [15, 0.6],
  [17, 0.9],
  [18, 0.6],
]

/** All the others: their numbers, their places and sizes. */
export const food = rings().sort((a, b) => a.number - b.number)

function rings() {
  const at = (turn: number, far: number) => {
    const angle = ((turn + 0.5) * Math.PI) / 3
    return { x: Math.round(Math.cos(angle) * far), y: Math.round(Math.sin(angle) * far) }
  }
  const free = Array.from({ length: 18 }, (_, i) => i + 1).filter(number => !outer.some(([taken]) => taken === number))
  return [
    ...outer.map(([number, size], i) => ({ number, size, ...at(i, 2 * APART) })),
    ...sizes.map((size, i) => ({ number: free[i]!, size, ...at(i, APART) })),
    ...sizes.map((size, i) => ({ number: free[i + 6]!, size: size + 0.04, ...at(i + 0.5, Math.sqrt(3) * APART) })),
  ]
}
