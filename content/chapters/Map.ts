import { lands } from "./regions"

/** Point 1 is for bosses, the others are for waves. Points 7 to 9 are the starts of the three lanes. */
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
