import { lands } from "./regions"

/** Point 1 is a boss's place; the others lie beyond the right edge, where waves come from. */
const points = [
  [1, 560, 0],
  [2, 740, 40],
  [3, 760, -30],
  [4, 790, 10],
  [5, 740, -70],
  [6, 800, 70],
]

export default lands.map(({ map, path, color }) => ({ id: map, path, points, color, move: 1 }))
