import type { ScienceEntry } from "./treeLayout"

/** Slots are this far apart. */
export const SLOT_WIDTH = 120
const LINE = 14

/** Where the sciences of a row stand, by how many there are. */
const slots: readonly (readonly number[])[] = [[], [0], [-1, 1], [-2, 0, 2]]

export function slotOf(id: number, row: readonly ScienceEntry[]): number {
  return slots[row.length]?.[row.findIndex(entry => entry.id === id)] ?? 0
}

interface Line {
  width: number
  mirrored: boolean
  /** Above others that go the same way. */
  rise: number
}

/** The lines from a science to those below it. Of several to one side, the longest run above the others. */
export function linesTo(entry: ScienceEntry, row: readonly ScienceEntry[], next: readonly ScienceEntry[]): Line[] {
  const from = slotOf(entry.id, row)
  const ways = entry.childId.map(id => slotOf(id, next) - from)
  return ways.map(way => {
    const sameSide = ways.filter(other => Math.sign(other) === Math.sign(way)).map(Math.abs)
    const isLongest = way !== 0 && sameSide.length > 1 && Math.abs(way) === Math.max(...sameSide)
    return {
      width: Math.abs(way) * SLOT_WIDTH + LINE - (isLongest ? 20 : 0),
      mirrored: way < 0,
      rise: isLongest ? 10 : 0,
    }
  })
}
