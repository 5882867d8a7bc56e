/** Every thread of talents has ten places, one below the other; it parts in two and comes together again, twice. */
export const SLOTS = Array.from({ length: 30 }, (_, i) => i + 1)
const EACH = 10
/** Between two rows, and from the upper edge to the first. */
export const PITCH = 196
export const TREE_TOP = 82
const COLUMN = 208

/** Row and side of each place of a thread. */
const rows: readonly (readonly [row: number, side: number])[] = [
  [0, 0],
  [1, -1],
  [1, 1],
  [2, 0],
  [3, 0],
  [4, -1],
  [4, 1],
  [5, 0],
  [6, 0],
  [7, 0],
]

/** Places of a thread that follow each. */
const followers = [[2, 3], [4], [4], [5], [6, 7], [8], [8], [9], [10], []]

export function rowOfSlot(slot: number): number {
  return rows[(slot - 1) % EACH]![0]
}

/** From the middle of the tree's upper edge. */
export function placeOfSlot(slot: number): { x: number; y: number } {
  const thread = Math.floor((slot - 1) / EACH)
  const [row, side] = rows[(slot - 1) % EACH]!
  return { x: (thread - 1) * COLUMN + side * 50, y: -TREE_TOP - row * PITCH }
}

export function linksOf(slot: number): number[] {
  const first = slot - ((slot - 1) % EACH) - 1
  return followers[(slot - 1) % EACH]!.map(place => first + place)
}
