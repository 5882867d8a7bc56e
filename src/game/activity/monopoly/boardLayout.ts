import { CELLS } from "./MonopolyDefine"

/** The board is a ring of cells round a square, six to each side. */
export const CELL = 116
const SIDE = 6

/** From the middle of the board: the start lies at the lower left, and the way leads up. */
export function placeOf(pos: number): { x: number; y: number } {
  const way = (pos - 1 + CELLS) % CELLS
  const [side, step] = [Math.floor(way / (SIDE - 1)), way % (SIDE - 1)]
  const half = ((SIDE - 1) / 2) * CELL
  const [x, y] = [
    [-half, -half + step * CELL],
    [-half + step * CELL, half],
    [half, half - step * CELL],
    [half - step * CELL, -half],
  ][side]!
  return { x: x!, y: y! }
}
