import { lands } from "./regions"

/** Point 1 is a boss's place; the others lie beyond the right edge, where waves come from. 7 to 9 begin the three lanes. */
const points = [
  [1, 535, 0],
  [2, 780, 30],
  [3, 790, -35],
  [4, 810, 0],
  [5, 785, -65],
  [6, 815, 60],
  [7, 760, -60],
  [8, 760, 0],
  [9, 760, 60],
]

export default lands.map(({ map, path, color }) => ({ id: map, path, points, color, move: 1 }))
