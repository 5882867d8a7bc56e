/*
 * Checks the layout of small research trees. Each case lists sciences with their parents and the
 * expected places as `id:row`, by ascending id.
 */
import { expect, test } from "vitest"
import { testTables } from "../../../battle/testing/testTables"
import { firstRowsOf, layOutTree } from "./treeLayout"

/**
 * `display` lists the parents; a science without any is the root.
 */
const science = (id: number, ...display: number[]) => ({ id, level: 1, type: 1, display })

test.each([
  [
    "places children below their parents",
    [science(1), science(2, 1), science(3, 1), science(4, 2, 3)],
    "1:1 2:2 3:2 4:3",
  ],
  [
    "places a leaf below its last parent",
    [science(1), science(2, 1), science(3, 2), science(4, 1, 3)],
    "1:1 2:2 3:3 4:2",
  ],
  ["leaves out unreachable sciences", [science(1), science(2, 1), science(3, 9)], "1:1 2:2"],
  ["ends in a cycle", [science(1), science(2, 1, 3), science(3, 2)], "1:1 2:2 3:3"],
  ["leaves out a root without children", [science(1)], ""],
])("%s", (_, rows, places) => {
  // Science 7 names 1 as its parent but belongs to tree 2, so it would appear in the places if
  // `firstRowsOf` ignored the type.
  const table = testTables({ Science: [...rows, { ...science(7, 1), type: 2 }] }).Science
  const entries = [...layOutTree(firstRowsOf(table.rows, 1)).values()]
  expect(entries.map(({ id, index }) => `${id}:${index}`).join(" ")).toBe(places)
})
