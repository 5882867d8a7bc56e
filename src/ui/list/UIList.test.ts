/*
 * Runs a `UIList` of simple text rows on a test stage and checks which rows exist, where they lie
 * and what they show. A fresh view is opened before each test, and its list builds `Row` objects
 * from the prefab's single row node. The rows append their callbacks to the shared `calls` array,
 * so tests clear it after their setup and then compare its contents and order. Data is assigned
 * synchronously, so many results can be read at once; tests await `frames` where scrolling takes
 * time, a layout has to run or rows are spread over frames.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest"
import { update } from "../../base/update"
import { workClock } from "../../base/workClock"
import { viewRequests } from "../../core/viewRequests"
import { Layout } from "../../engine/components/Layout"
import { ScrollView } from "../../engine/components/ScrollView"
import { input, tap } from "../../engine/input"
import { Node } from "../../engine/Node"
import type { PrefabNode } from "../../engine/Prefab"
import { stage } from "../../engine/stage"
import { frames, prefabs, startUi } from "../testing/uiStage"
import { BaseView } from "../view/BaseView"
import { ListItem } from "./ListItem"
import { SelectedType, SlideType, type UIList } from "./UIList"

declare global {
  interface TestViews {
    ListView: unknown[]
  }
}

/**
 * Log of row callbacks in the order they ran: "new" for each initialised node, "3 t3" for a
 * rendering of index 3, and "3 chosen" or "3 tapped" for selection and taps.
 */
let calls: string[] = []

class Row extends ListItem<string, ListView> {
  override onInit(): void {
    calls.push("new")
    if (this.view.fault) throw new Error("onInit failed")
    // The list reads `adaptiveSize` right after the row is initialised, and only once per node. So
    // `view.adaptive` must be set before the first data is assigned.
    this.adaptiveSize = this.view.adaptive
  }
  override onRender(text: string, index: number): void {
    calls.push(`${index} ${text}`)
    if (text === "broken") throw new Error("onRender failed")
    // Changes the height inside `onRender`, while the list is still filling rows. The list then
    // notes the change and places all rows once its loop has ended.
    if (text === "tall") this.node.height = 250
    if (text === "low again") this.node.height = 100
    if (!text.startsWith("laid out")) return
    // Nodes are reused for other rows, so the child and the layout are added only once per node.
    // Here the row's height comes from its layout and not from `onRender` itself.
    if (!this.node.children.length) {
      this.node.addChild(new Node("text"))
      update(this.node.add(Layout), { kind: "vertical", resizeMode: "container" })
    }
    this.node.children[0]!.height = text === "laid out low" ? 100 : 250
  }
  override onSelected(selected: boolean): void {
    if (selected) calls.push(`${this.listId} chosen`)
  }
  override onItemClick(): void {
    calls.push(`${this.listId} tapped`)
  }
}

class ListView extends BaseView {
  override url = "test/list"
  adaptive = false
  fault = false
  list!: UIList<Row>
  override onInit(): void {
    this.list = this.addUIList(this.need("scroll", ScrollView), Row, true, 0)
  }
}

/**
 * With these sizes, row n starts at 5 + 110 * n. The window is 500 high, so rows 0 to 4 are
 * visible at the start: row 4 starts at 445, row 5 at 555. The expected numbers in the tests
 * follow from this.
 */
const scroll: PrefabNode = {
  name: "scroll",
  width: 400,
  height: 500,
  components: [{ type: "ScrollView" }],
  children: [
    {
      name: "view",
      width: 400,
      height: 500,
      components: [{ type: "Mask" }],
      children: [
        {
          name: "content",
          width: 400,
          height: 100,
          y: 250,
          anchorY: 1,
          components: [{ type: "Layout", kind: "vertical", spacingY: 10, paddingTop: 5, paddingBottom: 5 }],
          children: [{ name: "row", width: 400, height: 100 }],
        },
      ],
    },
  ],
}

let view: ListView
let list: UIList<Row>
const texts = (count: number) => Array.from({ length: count }, (_, i) => `t${i}`)
/**
 * `items` has the order in which rows were created, which differs from the list order after
 * scrolling back. The comparator is needed because the default sort compares numbers as text.
 */
const shown = () => list.items.map(row => row.listId).sort((a, b) => a - b)

beforeAll(() => {
  prefabs["test/list"] = { name: "list", width: 720, height: 1280, children: [scroll] }
  startUi()
  ModuleInclude.ListView = ListView
})

beforeEach(async () => {
  uiMgr.getView("ListView")?.destroy()
  view = uiMgr.openView("ListView") as ListView
  await frames(3)
  list = view.list
  // Cleared last, so that nothing logged while the view opens counts in a test.
  calls = []
})

test("a list of a thousand rows only creates the visible ones and reuses their nodes", async () => {
  list.datas = texts(1000)
  expect(shown()).toEqual([0, 1, 2, 3, 4])
  expect(list.content.children).toHaveLength(5)
  for (let id = 0; id < 900; id += 3) {
    list.scrollTo(id, 0)
    expect(list.getItemByListId(id)!.data).toBe(`t${id}`)
  }
  expect(calls.filter(text => text === "new").length).toBeLessThan(8)
  expect(list.content.children.length).toBeLessThan(8)
  list.scrollView.scrollToTop()
  expect(shown()).toEqual([0, 1, 2, 3, 4])
})

test("scrolling renders only the rows that become visible", async () => {
  list.datas = texts(100)
  calls = []
  list.scrollTo(2, 0.3)
  await frames(5)
  expect(calls.filter(text => text !== "new")).toEqual(["5 t5", "6 t6"])
  expect(list.getDisplayRange()).toMatchObject({ top: { id: 1 }, bottom: { id: 6 } })
  calls = []
  // Row 70 doesn't exist at this scroll position, so it is skipped without an error.
  list.updateItem([3, 70])
  expect(calls).toEqual(["3 t3"])
})

test("an error in onRender doesn't stop other rows; null keeps the rows; closing the view removes them", async () => {
  list.datas = ["a", "broken", "c"]
  expect(shown()).toEqual([0, 1, 2])
  list.datas = null
  expect(shown()).toEqual([0, 1, 2])
  list.datas = texts(50)
  list.scrollTo(30, 0)
  uiMgr.close("ListView")
  await frames()
  expect(list.content.children).toHaveLength(0)
  // The next opening shows the start of the list.
  expect(list.scrollView.offsetY).toBe(0)
})

test("an error in onInit doesn't stop other rows", async () => {
  view.fault = true
  list.datas = texts(2)
  await frames()
  view.fault = false
  list.datas = texts(3)
  await frames()
  // The two rows whose `onInit` failed keep their nodes and are only rendered again. Just the
  // third row needs a new node.
  expect(calls.slice(-4)).toEqual(["0 t0", "1 t1", "new", "2 t2"])
})

test("with frameMaxNum 2, three rows are created per frame", async () => {
  list.frameRenderTime = list.frameMaxNum = 2
  list.datas = texts(9)
  // The limit is checked before each row with `done > frameMaxNum`, so 0, 1 and 2 finished rows
  // let another one through. The remaining two of the five visible rows follow in the next frame.
  expect(shown()).toHaveLength(3)
  await frames()
  expect(shown()).toHaveLength(5)
  list.datas = texts(2)
  expect(shown()).toEqual([0, 1])

  // In a frame without time left, the first rows wait for the next frame, but old rows are removed at once.
  await frames(2)
  const clock = vi.spyOn(workClock, "now").mockReturnValue(100)
  // Emptying the list works without time left because the removed rows wait in the spare list, and
  // `update` only postpones its work if there are no spare rows either.
  list.datas = []
  expect(list.content.children).toHaveLength(0)
  list.datas = texts(2)
  expect(shown()).toEqual([])
  await frames()
  expect(shown()).toEqual([0, 1])
  clock.mockRestore()
})

test("rows with adaptiveSize move the rows behind them when their height changes", () => {
  view.adaptive = true
  list.datas = ["a", "tall", "c", "d", "e"]
  expect(shown()).toEqual([0, 1, 2, 3])
  // Row 1 covers 115 to 365, so row 2 starts 10 further down at 375. Positions are negative
  // because y grows upwards from the top of the content.
  expect(list.getItemPos(2)).toMatchObject({ top: -375, bottom: -475 })
  expect(list.content.height).toBe(5 + 4 * 100 + 250 + 40 + 5)
  list.datas = ["a", "low again", "c", "d", "e"]
  expect(list.getItemPos(2)).toMatchObject({ top: -225, bottom: -325 })
})

test("rows with adaptiveSize get their place by their height after they have left the window", async () => {
  view.adaptive = true
  list.datas = ["tall", ...texts(20)]
  list.scrollTo(15, 0)
  // Row 0 doesn't exist now, so the list still expects its old height of 250. Only rendering it
  // after scrolling back reveals the new height of 100, which puts row 1 at 115.
  list.datas = ["low again", ...texts(20)]
  list.scrollTo(0, 0)
  expect(list.getItemPos(1)).toMatchObject({ top: -115 })

  list.clearData()
  await frames()
  // Two rows per frame. The layouts of the first two push the third one out of the window before it is measured.
  list.frameRenderTime = list.frameMaxNum = 1
  list.datas = Array(3).fill("laid out")
  await frames(2)
  list.scrollTo(2, 0)
  await frames(2)
  expect(list.content.height).toBe(5 + 3 * 250 + 2 * 10 + 5)
})

test("a row that its layout makes too short for the window gets the right height when it is reused", async () => {
  view.adaptive = true
  list.frameRenderTime = list.frameMaxNum = 9
  list.datas = Array(4).fill("laid out")
  await frames(3)
  list.scrollView.scrollToOffset({ x: 0, y: 200 })
  await frames(2)
  // At offset 200, the shrunken row 0 ends at 105 and leaves the window, while row 3 moves up to
  // 635 and enters it. The node of row 0 can then serve row 3, and must not keep its height of
  // 100.
  list.datas = ["laid out low", "laid out", "laid out", "laid out"]
  await frames(2)
  expect(list.items.map(({ listId, node }) => [listId, node.height])).toEqual([1, 2, 3].map(id => [id, 250]))
})

test("inBottomFunc runs when the last row is visible", () => {
  let ends = 0
  list.inBottomFunc = () => ends++
  list.datas = texts(20)
  expect(ends).toBe(0)
  list.scrollTo(99, 0)
  expect(ends).toBe(1)
  expect(list.getIsShowBottomItem()).toBe(true)
})

test("nextPage is called once near the end, and again after the length has changed or the client has reconnected", () => {
  let requests = 0
  let isLast = false
  // Counts only requests that report a further page. With `isLast` set it returns false and leaves
  // the count alone.
  const request = () => !isLast && !!++requests
  list.nextPage = request
  list.prefetchDistance = 200
  list.datas = texts(20)
  expect(requests).toBe(0)
  // At offset 1430, 270 of the content's 2200 are still hidden below the window. That is more than
  // the prefetch distance of 200, so the first request comes from the scroll to the end in the
  // next line.
  list.scrollTo(13, 0)
  for (const row of [99, 10, 99]) list.scrollTo(row, 0)
  list.updateAll()
  expect(requests).toBe(1)
  list.datas = texts(21)
  expect(requests).toBe(2)
  // A shorter list counts as a new start and may request again. The second assignment has the same
  // length and doesn't.
  list.datas = texts(3)
  list.datas = texts(3)
  expect(requests).toBe(3)
  list.nextPage = request
  list.updateAll()
  expect(requests).toBe(4)
  // After a reconnect, the reply may be lost.
  viewRequests.reconnects++
  list.updateAll()
  expect(requests).toBe(5)
  isLast = true
  // The request returns false, which the list doesn't remember as a request for this length. So
  // the next update asks again although there are still four elements.
  list.datas = texts(4)
  isLast = false
  list.updateAll()
  expect(requests).toBe(6)
})

test("with SINGLE, a tap selects one row, which stays selected while it is scrolled out of view", () => {
  list.selectedMode = SelectedType.SINGLE
  list.datas = texts(50)
  calls = []
  tap(list.getItemByListId(2)!.node)
  tap(list.getItemByListId(2)!.node)
  // The second tap changes no selection, so `onSelected` isn't logged again, but `onItemClick`
  // still runs.
  expect(calls).toEqual(["2 chosen", "2 tapped", "2 tapped"])
  list.selectedId = 3
  expect(list.items.filter(row => row.selected).map(row => row.listId)).toEqual([3])
  list.scrollTo(30, 0)
  expect(list.items.some(row => row.selected)).toBe(false)
  list.scrollTo(0, 0)
  expect(list.getItemByListId(3)!.selected).toBe(true)
})

test("with MULT, taps and code select and deselect several rows", () => {
  list.selectedMode = SelectedType.MULT
  list.datas = texts(9)
  tap(list.getItemByListId(1)!.node)
  tap(list.getItemByListId(2)!.node)
  tap(list.getItemByListId(1)!.node)
  expect(list.getMultSelected()).toEqual([2])
  list.setMultSelected([4, 8], true)
  expect(list.getMultSelected()).toEqual([2, 4, 8])
  // Without the second argument, the given row replaces the whole selection. Row 5 starts at 555,
  // below the window, so no existing row is selected. Deselecting it then leaves nothing, which
  // shows that 2, 4 and 8 were dropped.
  list.setMultSelected(5)
  expect(list.items.filter(row => row.selected).map(row => row.listId)).toEqual([])
  list.setMultSelected([5], false)
  expect(list.getMultSelected()).toEqual([])
})

// Without a ratio, row 3 stops at 3 * 110 = 330. With 0.5, its start at 335 lies half a window,
// 250, below the window's start, which gives 85. Ids outside the list end at its limits: 0, or the
// content's 11000 minus the window's 500.
test.each([
  [3, undefined, 330],
  [3, 0.5, 85],
  [-4, undefined, 0],
  [999, undefined, 10500],
])("scrollTo(%i, 0.5, %s) scrolls to the offset %i", async (id, ratio, offset) => {
  list.datas = texts(100)
  list.scrollTo(id, 0.5, ratio)
  await frames(7)
  expect(list.scrollView.offsetY).toBeCloseTo(offset)
})

/** Drags the list. */
async function drag(y: number, steps = 5): Promise<void> {
  input.touchStart(1, 0, 0)
  for (let i = 1; i <= steps; i++) {
    input.touchMove(1, 0, (y * i) / steps)
    await frames(1, 0.02)
  }
  input.touchEnd(1, 0, y)
}

test("with ADHERING, a released list stops with a row at its start", async () => {
  stage.setWindow(720, 1280)
  list.slideMode = SlideType.ADHERING
  list.datas = texts(100)
  // Pulls the list beyond its start; it has to come back to row 0.
  await drag(-290)
  await frames(10)
  expect(list.scrollView.offsetY).toBeCloseTo(0)
  await drag(360)
  // Offset 360 is 30 past the stop of row 3 at 330 and 80 before that of row 4 at 440.
  expect(list.nearestListId).toBe(3)
  await frames(10)
  expect(list.scrollView.offsetY).toBeCloseTo(330)
})

test("a cyclic list can be scrolled without end in both directions", async () => {
  list.cyclic = true
  list.datas = texts(5)
  expect(list.getItemByListId(0)!.data).toBe("t0")
  await drag(-60)
  // Five rows make a period of 550. Dragging to -60 moves the list on by one period, to about 490,
  // where row 7 is visible and shows element 7 % 5 = 2.
  expect(list.scrollView.offsetY).toBeGreaterThan(400)
  expect(list.getItemByListId(7)!.data).toBe("t2")
  await drag(400)
  await drag(400)
  // Each time the offset exceeds 550, one period is subtracted, so it stays within the first
  // period however far the list is dragged.
  expect(list.scrollView.offsetY).toBeLessThan(550)
  expect(shown().length).toBeGreaterThan(4)
})
