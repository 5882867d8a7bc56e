/** The rules of the match-3 game. Cells are numbered from 0, row by row from the upper left. */

/** The number of rows and of columns. */
export const SIDE = 6
export const CELLS = SIDE * SIDE

/** Returns the cells that belong to horizontal or vertical runs of three or more equal beads, in ascending order. */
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

/** For each column, the monster that its beads hit, and the monster that they hit after the first is defeated. */
const targets = [
  [0, 0],
  [0, 1],
  [1, 1],
  [2, 2],
  [3, 2],
  [3, 3],
] as const

/** Returns the index of the monster that a bead from this cell hits. */
export function targetOf(cell: number, isBeaten: (monster: number) => boolean): number {
  const [first, second] = targets[cell % SIDE]!
  return isBeaten(first) ? second : first
}

/** The board after a refill. */
export interface Wave {
  /** The bead in each cell. */
  readonly beads: readonly number[]
  /** The cell from which each bead rises to its new cell. Cells from 36 on are below the board. */
  readonly from: readonly number[]
}

/**
 * Refills cleared cells from below: in each column the remaining beads rise, and new beads follow. `draw` returns a
 * random bead that isn't one of `excluded`.
 */
export function refill(
  beads: readonly number[],
  cleared: readonly number[],
  draw: (excluded: readonly number[]) => number,
): Wave {
  /** New beads, by their cell below the board. */
  const fresh = new Map<number, number>()
  for (let row = 0; row < SIDE; row++)
    for (let column = 0; column < SIDE; column++) {
      // A column gets as many new beads as it has cleared cells.
      if (cleared.filter(cell => cell % SIDE === column).length <= row) continue
      const cell = CELLS + row * SIDE + column
      // New beads never form a run among themselves.
      const excluded = [1, SIDE].flatMap(step => {
        const [near, far] = [fresh.get(cell - step), fresh.get(cell - 2 * step)]
        return near !== undefined && near === far ? [near] : []
      })
      fresh.set(cell, draw(excluded))
    }
  const from = beads.map(() => 0)
  for (let column = 0; column < SIDE; column++) {
    const remaining = beads.flatMap((_, cell) => (cell % SIDE === column && !cleared.includes(cell) ? [cell] : []))
    const added = [...fresh.keys()].filter(cell => cell % SIDE === column)
    for (const [row, cell] of [...remaining, ...added].entries()) from[row * SIDE + column] = cell
  }
  return { from, beads: from.map(cell => fresh.get(cell) ?? beads[cell]!) }
}
