/** Slots of the talent tree. Each of its three branches has ten of them. */
export const SLOTS = Array.from({ length: 30 }, (_, i) => i + 1)
const PER_BRANCH = 10
/** Distance between two rows. */
export const PITCH = 196
/** Distance from the upper edge to the first row. */
export const TREE_TOP = 82
const COLUMN = 208

/** Row of each slot of a branch, and its side: -1 left, 0 middle, 1 right. */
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

/** Numbers of the slots that follow each slot of a branch. */
const followers = [[2, 3], [4], [4], [5], [6, 7], [8], [8], [9], [10], []]

export function rowOfSlot(slot: number): number {
  return rows[(slot - 1) % PER_BRANCH]![0]
}

/** Returns the position relative to the middle of the tree's upper edge. */
export function placeOfSlot(slot: number): { x: number; y: number } {
  const branch = Math.floor((slot - 1) / PER_BRANCH)
  const [row, side] = rows[(slot - 1) % PER_BRANCH]!
  return { x: (branch - 1) * COLUMN + side * 50, y: -TREE_TOP - row * PITCH }
}

/** Returns the slots that follow a slot. */
export function linksOf(slot: number): number[] {
  const first = slot - ((slot - 1) % PER_BRANCH) - 1
  return followers[(slot - 1) % PER_BRANCH]!.map(number => first + number)
}
