import type { ScienceEntry } from "./treeLayout"

/** Distance between two slots. */
export const SLOT_WIDTH = 120
const LINE = 14

/** Slots of the sciences in a row, by their number. */
const slots: readonly (readonly number[])[] = [[], [0], [-1, 1], [-2, 0, 2]]

export function slotOf(id: number, row: readonly ScienceEntry[]): number {
  return slots[row.length]?.[row.findIndex(entry => entry.id === id)] ?? 0
}

interface Line {
  width: number
  mirrored: boolean
  /** Distance by which the line is raised above the other lines. */
  rise: number
}

/** Returns the lines from a science to its children. The longest of several lines to one side is raised. */
export function linesTo(entry: ScienceEntry, row: readonly ScienceEntry[], next: readonly ScienceEntry[]): Line[] {
  const from = slotOf(entry.id, row)
  const distances = entry.childId.map(id => slotOf(id, next) - from)
  return distances.map(distance => {
    const sameSide = distances.filter(other => Math.sign(other) === Math.sign(distance)).map(Math.abs)
    const isLongest = distance !== 0 && sameSide.length > 1 && Math.abs(distance) === Math.max(...sameSide)
    return {
      width: Math.abs(distance) * SLOT_WIDTH + LINE - (isLongest ? 20 : 0),
      mirrored: distance < 0,
      rise: isLongest ? 10 : 0,
    }
  })
}
