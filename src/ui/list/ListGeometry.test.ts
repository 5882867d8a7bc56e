/*
 * Checks how ListGeometry computes content length, visible range, columns and row positions. Each
 * case goes through listOf, which sizes the nodes, sets the layout, creates the geometry and
 * measures it before anything is queried. The expected numbers follow from cells of 100 x 100 and
 * a window of 500.
 */
import { expect, test } from "vitest"
import { Layout, type LayoutValues } from "../../engine/components/Layout"
import { Node } from "../../engine/Node"
import { ListGeometry } from "./ListGeometry"

interface Given extends Partial<LayoutValues> {
  count: number
  own?: Record<number, number>
  wide?: number
  cyclic?: boolean
  lackCenter?: boolean
  lackSlide?: boolean
}

const pads = { paddingTop: 5, paddingRight: 5, paddingBottom: 5, paddingLeft: 5 }

/** Creates a list with rows of 100 x 100 in a window with a length of 500. */
function listOf({ count, own = {}, wide = 500, cyclic, lackCenter, lackSlide, ...layout }: Given): ListGeometry {
  const content = new Node("content")
  const template = new Node("row")
  content.setSize(wide, wide)
  // Positions are relative to the content's origin, so the anchor has to lie on the edge where the
  // list starts.
  content.setAnchor(
    layout.horizontalDirection === "rightToLeft" ? 1 : 0,
    layout.verticalDirection === "bottomToTop" ? 0 : 1,
  )
  template.setSize(100, 100)
  // The constructor derives direction and `perLine` at once, so the layout values and node sizes
  // must be in place by now.
  const list = new ListGeometry(
    Object.assign(content.add(Layout), { kind: "vertical", ...layout }),
    content,
    template,
    true,
  )
  // Object keys arrive as strings, but rows are looked up by number.
  for (const [id, size] of Object.entries(own)) list.customSize.set(Number(id), size)
  Object.assign(list, { count, windowLength: 500, cyclic: !!cyclic, lackCenter: !!lackCenter, lackSlide: !!lackSlide })
  list.measure()
  return list
}

// `shown` is the first visible row and the one after the last. Scrolled to 550 with padding 5 and
// a pitch of 110, that is floor(545 / 110) = 4 and ceil(1045 / 110) = 10. The cyclic list has a
// period of 550 and needs two copies, hence 1100.
test.each<[string, Given, { length: number; shown: [number, number]; at?: number }]>([
  ["100 rows with gaps", { count: 100, spacingY: 10, ...pads }, { length: 11000, shown: [0, 5] }],
  ["100 rows, scrolled down", { count: 100, spacingY: 10, ...pads }, { length: 11000, shown: [4, 10], at: 550 }],
  ["a short list", { count: 3 }, { length: 499.9, shown: [0, 3] }],
  ["a short list that can be dragged", { count: 3, lackSlide: true }, { length: 500, shown: [0, 3] }],
  ["a centred short list", { count: 3, lackCenter: true, lackSlide: true }, { length: 499.9, shown: [0, 3] }],
  ["a row with its own length", { count: 5, spacingY: 10, own: { 2: 200 } }, { length: 640, shown: [0, 4] }],
  ["a row with length 0", { count: 9, own: { 1: 0 } }, { length: 800, shown: [0, 7] }],
  ["a grid", { count: 10, kind: "grid", spacingX: 10, spacingY: 10 }, { length: 499.9, shown: [0, 10] }],
  ["a cyclic list", { count: 5, spacingY: 10, ...pads, cyclic: true }, { length: 1100, shown: [0, 5] }],
  [
    "the second period of a cyclic list",
    { count: 5, spacingY: 10, ...pads, cyclic: true },
    { length: 1100, shown: [4, 10], at: 500 },
  ],
])("%s", (_, given, { length, shown: [first, end], at = 0 }) => {
  const list = listOf(given)
  // Compares to two decimals, which still tells 499.9 (can't be dragged) from 500.
  expect(list.contentLength).toBeCloseTo(length)
  expect([list.firstFrom(at), list.endBefore(at + 500)]).toEqual([first, end])
})

// The custom length makes `measure` build the table of starts, so `startOf` has to cope with 0 /
// 0.
test("an empty list with custom lengths starts behind its padding", () => {
  expect(listOf({ count: 0, own: { 2: 200 }, ...pads }).posOf(0)).toMatchObject({ top: -5, bottom: -105 })
})

test("a grid has as many columns as fit", () => {
  expect(listOf({ count: 10, kind: "grid", spacingX: 10 }).perLine).toBe(4)
})

// Row 2 is 10 shorter, so row 3 starts at 110 + 110 + 100 = 320 and its centre is at 370.
test.each<[string, Partial<LayoutValues>, object]>([
  ["down", {}, { x: 0, y: -370, top: -320, bottom: -420 }],
  ["up", { verticalDirection: "bottomToTop" }, { x: 0, y: 370, top: 420, bottom: 320 }],
  ["to the right", { kind: "horizontal" }, { x: 370, y: 0, left: 320, right: 420 }],
  [
    "to the left",
    { kind: "horizontal", horizontalDirection: "rightToLeft" },
    { x: -370, y: 0, left: -420, right: -320 },
  ],
])("the position of a row in a list that runs %s", (_, layout, place) => {
  const gaps = { spacingX: 10, spacingY: 10 }
  expect(listOf({ count: 9, ...gaps, own: { 2: 90 }, ...layout }).posOf(3)).toEqual({ id: 3, ...place })
})

// With four cells per line, cell 5 is the second of the second line: 5 + 110 + 50 = 165 on both
// axes, so only the signs differ.
test.each<[string, Partial<LayoutValues>, object]>([
  ["lines go down", {}, { x: 165, y: -165 }],
  [
    "lines go up, from the right",
    { verticalDirection: "bottomToTop", horizontalDirection: "rightToLeft" },
    { x: -165, y: 165 },
  ],
  ["columns go to the right", { startAxis: "vertical" }, { x: 165, y: -165 }],
  ["columns go to the left", { startAxis: "vertical", horizontalDirection: "rightToLeft" }, { x: -165, y: -165 }],
])("the position of a cell in a grid whose %s", (_, layout, place) => {
  const list = listOf({ count: 20, kind: "grid", spacingX: 10, spacingY: 10, ...pads, ...layout })
  expect(list.posOf(5)).toMatchObject(place)
})
