import { getOrAdd } from "../../../base/getOrAdd"
import type { Row } from "../../../config/Tables"

type Science = Row<"Science">

/** Position of a science in the drawing of its tree. */
export interface ScienceEntry {
  /** The row, 1 for the root. */
  index: number
  /** Its lowest level. */
  level: number
  id: number
  /** Ids of the sciences in the next row to which lines lead. */
  childId: readonly number[]
}

/** More sciences than any tree has. Ends the walk if the rows form a cycle. */
const MAX_VISITS = 80

/** Returns the row of the lowest level of each science of a tree, by ascending id. */
export function firstRowsOf(rows: readonly Science[], type: number): Map<number, Science> {
  const first = new Map<number, Science>()
  for (const row of rows.filter(row => row.type === type).sort((a, b) => a.id - b.id || a.level - b.level))
    if (!first.has(row.id)) first.set(row.id, row)
  return first
}

/**
 * Lays out a tree from its root downwards, by ascending id. A science with children is placed where the walk first reaches
 * it, a leaf below its last parent. Sciences that the walk doesn't reach are left out.
 */
export function layOutTree(sciences: ReadonlyMap<number, Science>): Map<number, ScienceEntry> {
  let root = 0
  const children = new Map<number, number[]>()
  for (const { id, display } of sciences.values()) {
    if (!display.length) root = id
    for (const parent of display) {
      getOrAdd(children, parent, () => []).push(id)
    }
  }

  const placed = new Map<number, ScienceEntry>()
  let visits = 0
  const visit = (id: number, index: number) => {
    if (++visits > MAX_VISITS) return
    const childId = children.get(id)!
    placed.set(id, { index, level: sciences.get(id)?.level ?? 1, id, childId })
    for (const child of childId) {
      if (!children.has(child)) placed.set(child, { index: index + 1, level: 1, id: child, childId: [] })
      else if (!placed.has(child)) visit(child, index + 1)
    }
  }
  if (children.has(root)) visit(root, 1)
  return new Map([...placed].sort(([a], [b]) => a - b))
}
