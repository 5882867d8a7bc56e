/** The rules of the bead game, without a picture. Cells count from the upper left, row by row. */

export const SIDE = 6
export const CELLS = SIDE * SIDE

/** Cells that lie in three or more of a kind, in a row or a column. */
export function runsOf(beads: readonly number[]): number[] {
  const found = new Set<number>()
  for (const [cell, bead] of beads.entries())
    for (const [step, fits] of [
      [1, (cell % SIDE) + 2 < SIDE],
      [SIDE, cell + 2 * SIDE < CELLS],
    ] as const) {
      const run = [cell, cell + step, cell + 2 * step]
      if (fits && run.every(other => beads[other] === bead)) for (const other of run) found.add(other)
    }
  return [...found].sort((a, b) => a - b)
}

/** Whom a bead of each column hits, from 0; once that one is beaten the inner columns turn to its neighbour. */
const targets = [
  [0, 0],
  [0, 1],
  [1, 1],
  [2, 2],
  [3, 2],
  [3, 3],
] as const

export function targetOf(cell: number, isBeaten: (monster: number) => boolean): number {
  const [first, second] = targets[cell % SIDE]!
  return isBeaten(first) ? second : first
}

export interface Wave {
  readonly cleared: readonly number[]
  readonly beads: readonly number[]
  /** What lies in each cell came from there; cells from 36 on lie below the board. */
  readonly from: readonly number[]
}

/** Cleared cells are filled from below: what is left rises, and new beads follow. */
export function clear(
  beads: readonly number[],
  cleared: readonly number[],
  draw: (excluded: readonly number[]) => number,
): Wave {
  const fresh = new Map<number, number>()
  for (let row = 0; row < SIDE; row++)
    for (let column = 0; column < SIDE; column++) {
      if (cleared.filter(cell => cell % SIDE === column).length <= row) continue
      const cell = CELLS + row * SIDE + column
      // Three of a kind never come in together.
      const twins = [1, SIDE].flatMap(step => {
        const [near, far] = [fresh.get(cell - step), fresh.get(cell - 2 * step)]
        return near !== undefined && near === far ? [near] : []
      })
      fresh.set(cell, draw(twins))
    }
  const from = beads.map(() => 0)
  for (let column = 0; column < SIDE; column++) {
    const left = beads.flatMap((_, cell) => (cell % SIDE === column && !cleared.includes(cell) ? [cell] : []))
    const coming = [...fresh.keys()].filter(cell => cell % SIDE === column)
    for (const [row, cell] of [...left, ...coming].entries()) from[row * SIDE + column] = cell
  }
  return { cleared, from, beads: from.map(cell => fresh.get(cell) ?? beads[cell]!) }
}
