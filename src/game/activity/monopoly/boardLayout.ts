import { CELL_COUNT } from "../../../config/contract/eventGames"

/** The width and height of a cell, in pixels. */
export const CELL_SIZE = 116
/** The number of cells on each side of the square board, with both corners. */
const SIDE = 6

/** Returns the position of a cell relative to the centre. Cell 1 is at the lower left, the next ones lie above it. */
export function positionOf(pos: number): { x: number; y: number } {
  const index = (pos - 1 + CELL_COUNT) % CELL_COUNT
  const [side, step] = [Math.floor(index / (SIDE - 1)), index % (SIDE - 1)]
  const half = ((SIDE - 1) / 2) * CELL_SIZE
  const [x, y] = [
    [-half, -half + step * CELL_SIZE],
    [-half + step * CELL_SIZE, half],
    [half, half - step * CELL_SIZE],
    [half - step * CELL_SIZE, -half],
  ][side]!
  return { x: x!, y: y! }
}
