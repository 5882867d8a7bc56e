/**
 * The puzzles of the blossom festival as they are solved. B and R are sources, b, r and y lamps of blue, red and both. Where
 * both colours meet, every lamp is y.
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

/** Arms to the right, below, to the left and above; with the kind of picture and its quarter turns clockwise. */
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
/** The arms of each kind of picture before it is turned. */
const arms: Readonly<Record<number, readonly number[]>> = {
  0: [0, 0, 0, 0],
  1: [1, 0, 0, 0],
  2: [1, 0, 1, 0],
  3: [1, 0, 0, 1],
  4: [1, 1, 1, 0],
}
const fittings = ".BRbry"

interface Cell {
  type: number
  turns: number
  fitting: number
}

const armsOf = ({ type, turns }: Cell) => [0, 1, 2, 3].map(side => arms[type]![(side - turns + 4) % 4]!)

/** All kinds of cell that there are. */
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

/** Sources and lamps turn to the pipe beside them. */
function cellsOf(lines: readonly string[]): Cell[] {
  const pipeAt = (x: number, y: number): Cell | undefined => {
    const [type, turns] = shapes[lines[y]?.[x] ?? ""] ?? []
    return type ? { type, turns: turns!, fitting: 0 } : undefined
  }
  return lines.flatMap((line, y) =>
    [...line].map((sign, x): Cell => {
      const pipe = pipeAt(x, y)
      if (pipe) return pipe
      const fitting = fittings.indexOf(sign)
      if (!fitting) return { type: 0, turns: 0, fitting }
      const beside = [pipeAt(x + 1, y), pipeAt(x, y + 1), pipeAt(x - 1, y), pipeAt(x, y - 1)]
      const turns = beside.findIndex((other, side) => other && armsOf(other)[(side + 2) % 4])
      if (turns < 0) throw new Error(`nothing leads to ${sign} of "${line}"`)
      return { type: 1, turns, fitting }
    }),
  )
}

export const solutions = drawings.map(lines => cellsOf(lines).map(idOf))

/** At the start every cell is turned away, each a little further than the one before. */
export const levels = drawings.map((lines, n) => ({
  id: n + 1,
  template: cellsOf(lines).map((cell, i) => idOf(cell.type ? { ...cell, turns: (cell.turns + i + n) % 4 } : cell)),
  open_day: n + 1,
}))
