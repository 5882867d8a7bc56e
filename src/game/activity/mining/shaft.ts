import type { Place } from "./PickaxeBoard"

/** Where things lie in the shaft: below the board of pickaxes the rows of ore, then the boss and the chests. y grows upwards. */
export const [COLUMN, ORE_ROW] = [130, 120]
export const ORE_ROWS = 20
/** What stands between board and ore: its buttons. */
const FRAME = 160

export const columnX = (column: number): number => COLUMN * (column - 2)
export const boardY = (row: number): number => -COLUMN * row
export const oreY = (boardRows: number, row: number): number => boardY(boardRows - 0.5) - FRAME - ORE_ROW * (row + 0.5)

/** The cell in which a piece is let go, by how far that is from its own place. */
export function cellAt({ row, column }: Place, dx: number, dy: number): Place {
  return { row: row - steps(dy), column: column + steps(dx) }
}

function steps(distance: number): number {
  const far = Math.abs(distance)
  return far < COLUMN / 2 ? 0 : Math.sign(distance) * Math.ceil(far / COLUMN - 0.5)
}
