/**
 * The solutions of the festival's pipe puzzles. B and R are blue and red sources.
 * b, r and y are blue, red and yellow lamps. Lamps that both colours reach must be yellow.
 */
const drawings = [
  ["B─┐....", "..│....", "..└─┐..", "....│..", "....└─b", ".......", "......."],
  ["B─┬─b..", "..│....", "b─┘.R─┐", "......│", ".r──┬─┘", "....│..", "....r.."],
  ["B──┬──R", "...│...", ".y─┤...", "...│...", "...y...", "B─┐....", "..└───b"],
  ["B─┐.R─┐", "..│...│", "b─┤.r─┤", "..│...│", ".┌┘.┌─┘", ".│..│..", ".b..r.."],
  ["B─┬─┬─R", "..│.│..", "y─┘.└─y", ".......", "R─┬─┐..", "..│.└─r", "..r...."],
  ["b─┐.B─┐", "..├───┘", "..└─┐..", "R─┐.└─b", "..├─┐..", "..│.└─r", "..└───r"],
  ["B─┐.R─┐", "b─┘...│", "B─┐.r─┘", "..├─┬─R", "y─┘.├─y", "....│..", "....└─y"],
]

/** The pipe that each character draws: its type of picture, and the quarter turns clockwise. */
const shapes: Readonly<Record<string, readonly [type: number, turns: number]>> = {
  "─": [2, 0],
  "│": [2, 1],
  "└": [3, 0],
  "┌": [3, 1],
  "┐": [3, 2],
  "┘": [3, 3],
  "┬": [4, 0],
  "┤": [4, 1],
  "┴": [4, 2],
  "├": [4, 3],
}
/** The arms of each type of picture before it is turned: right, down, left, up. */
const arms: Readonly<Record<number, readonly number[]>> = {
  0: [0, 0, 0, 0],
  1: [1, 0, 0, 0],
  2: [1, 0, 1, 0],
  3: [1, 0, 0, 1],
  4: [1, 1, 1, 0],
}
/** The characters of `drawings` by the number of their source or lamp. */
const fittings = ".BRbry"

interface Cell {
  type: number
  turns: number
  fitting: number
}

const armsOf = ({ type, turns }: Cell) => [0, 1, 2, 3].map(side => arms[type]![(side - turns + 4) % 4]!)

/** All possible cells. Each is a row of `Connect_pipe_grid`. */
const kinds: Cell[] = [
  { type: 0, turns: 0, fitting: 0 },
  ...[2, 3, 4].flatMap(type => [0, 1, 2, 3].map(turns => ({ type, turns, fitting: 0 }))),
  ...[1, 2, 3, 4, 5].flatMap(fitting => [0, 1, 2, 3].map(turns => ({ type: 1, turns, fitting }))),
]
const idOf = (cell: Cell) =>
  1 +
  kinds.findIndex(({ type, turns, fitting }) => type === cell.type && turns === cell.turns && fitting === cell.fitting)

export const grid = kinds.map((cell, i) => ({
  id: i + 1,
  path_way: armsOf(cell),
  type: cell.type,
  rotate: cell.turns * 90,
  identifier: cell.fitting,
}))

/** Reads a drawing. The arm of a source or lamp points to the pipe that leads to it. */
function cellsOf(lines: readonly string[]): Cell[] {
  const pipeAt = (x: number, y: number): Cell | undefined => {
    const [type, turns] = shapes[lines[y]?.[x] ?? ""] ?? []
    return type ? { type, turns: turns!, fitting: 0 } : undefined
  }
  return lines.flatMap((line, y) =>
    [...line].map((character, x): Cell => {
      const pipe = pipeAt(x, y)
      if (pipe) return pipe
      const fitting = fittings.indexOf(character)
      if (!fitting) return { type: 0, turns: 0, fitting }
      const beside = [pipeAt(x + 1, y), pipeAt(x, y + 1), pipeAt(x - 1, y), pipeAt(x, y - 1)]
      const turns = beside.findIndex((other, side) => other && armsOf(other)[(side + 2) % 4])
      if (turns < 0) throw new Error(`no pipe leads to ${character} in "${line}"`)
      return { type: 1, turns, fitting }
    }),
  )
}

/** The solved puzzles, in the format of `template`. */
export const solutions = drawings.map(lines => cellsOf(lines).map(idOf))

/** The rows of `Connect_pipe_chapter`. At the start, the cells are turned away from the solution. */
export const levels = drawings.map((lines, n) => ({
  id: n + 1,
  template: cellsOf(lines).map((cell, i) => idOf(cell.type ? { ...cell, turns: (cell.turns + i + n) % 4 } : cell)),
  open_day: n + 1,
}))
