import type { Place } from "./PickaxeBoard"

// Positions in the shaft, from top to bottom: the board with the pickaxes, the rows of ore, the boss, the chests.
// y grows upwards.

/** Width of a column, and height of a row of the board. */
export const COLUMN = 130
/** Height of a row of ore. */
export const ORE_ROW = 120
export const ORE_ROWS = 20
/** The space for the buttons between the board and the ore. */
const BUTTONS = 160

export const columnX = (column: number): number => COLUMN * (column - 2)
export const boardY = (row: number): number => -COLUMN * row
export const oreY = (boardRows: number, row: number): number =>
  boardY(boardRows - 0.5) - BUTTONS - ORE_ROW * (row + 0.5)

/** The cell in which a piece is dropped, `dx` and `dy` from the centre of its own cell. */
export function cellAt({ row, column }: Place, dx: number, dy: number): Place {
  return { row: row - cellsIn(dy), column: column + cellsIn(dx) }
}

function cellsIn(distance: number): number {
  const length = Math.abs(distance)
  return length < COLUMN / 2 ? 0 : Math.sign(distance) * Math.ceil(length / COLUMN - 0.5)
}
