/** Change of both scales at each check in which two fish touch. */
export const DevourSpeed = 0.013
/** The player must be larger than this to win. */
export const MaxRadius = 160.5 * 0.9
/** The game is lost at this radius. */
export const MinRadius = 28.89
/** In seconds. */
export const LimitTime = 30
/** The area in which the player can move. */
export const MoveRange = { Top: 700, Bottom: -640, Left: -700, Right: 700 }
/** Numbers of the fish with crowns. Eating one of them wins the game if the player is large enough. */
export const kings: readonly number[] = [3, 6, 17]

/** Height of a fish at scale 1. */
export const BODY = 321
/** The player's scale at the start. */
export const PLAYER_SCALE = 0.45
/** Distance between neighbouring fish at the start. */
const SPACING = 250
/** Scales of the small fish around the player. */
const sizes = [0.2, 0.3, 0.24, 0.36, 0.28, 0.32]
/** Numbers and scales of the outer ring: the kings and medium fish. */
const outer: readonly (readonly [number: number, size: number])[] = [
  [3, 0.9],
  [16, 0.6],
  [6, 0.9],
  [15, 0.6],
  [17, 0.9],
  [18, 0.6],
]

/** All fish except the player, by number, with their position and scale. */
export const food = rings().sort((a, b) => a.number - b.number)

function rings() {
  const positionAt = (turn: number, radius: number) => {
    const angle = ((turn + 0.5) * Math.PI) / 3
    return { x: Math.round(Math.cos(angle) * radius), y: Math.round(Math.sin(angle) * radius) }
  }
  const free = Array.from({ length: 18 }, (_, i) => i + 1).filter(number => !outer.some(([taken]) => taken === number))
  return [
    ...outer.map(([number, size], i) => ({ number, size, ...positionAt(i, 2 * SPACING) })),
    ...sizes.map((size, i) => ({ number: free[i]!, size, ...positionAt(i, SPACING) })),
    ...sizes.map((size, i) => ({
      number: free[i + 6]!,
      size: size + 0.04,
      ...positionAt(i + 0.5, Math.sqrt(3) * SPACING),
    })),
  ]
}
