import { beforeAll, beforeEach, expect, test, vi } from "vitest"
import { workClock } from "../../base/workClock"
import { viewRequests } from "../../core/viewRequests"
import { ScrollView } from "../../engine/components/ScrollView"
import { input, tap } from "../../engine/input"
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

let said: string[] = []

class Row extends ListItem<string, ListView> {
  override onInit(): void {
    said.push("new")
    if (this.view.fault) throw new Error("a row can't begin")
    this.adaptiveSize = this.view.adaptive
  }
  override onRender(text: string, index: number): void {
    said.push(`${index} ${text}`)
    if (text === "broken") throw new Error("a row went wrong")
    if (text === "tall") this.node.height = 250
    if (text === "low again") this.node.height = 100
  }
  override onSelected(selected: boolean): void {
    if (selected) said.push(`${this.listId} chosen`)
  }
  override onItemClick(): void {
    said.push(`${this.listId} tapped`)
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
  said = []
})

test("a thousand rows are as many nodes as can be seen, used again and again", async () => {
  list.datas = texts(1000)
  expect(shown()).toEqual([0, 1, 2, 3, 4])
  expect(list.content.children).toHaveLength(5)
  for (let id = 0; id < 900; id += 3) {
    list.scrollTo(id, 0)
    expect(list.getItemByListId(id)!.data).toBe(`t${id}`)
  }
  expect(said.filter(text => text === "new").length).toBeLessThan(8)
  expect(list.content.children.length).toBeLessThan(8)
  list.scrollView.scrollToTop()
  expect(shown()).toEqual([0, 1, 2, 3, 4])
})

test("scrolling fills only the rows that come in", async () => {
  list.datas = texts(100)
  said = []
  list.scrollTo(2, 0.3)
  await frames(5)
  expect(said.filter(text => text !== "new")).toEqual(["5 t5", "6 t6"])
  expect(list.getDisplayRange()).toMatchObject({ top: { id: 1 }, bottom: { id: 6 } })
  said = []
  list.updateItem([3, 70])
  expect(said).toEqual(["3 t3"])
})

test("a row that fails doesn't stop the others; null keeps them; closing gives them back", async () => {
  list.datas = ["a", "broken", "c"]
  expect(shown()).toEqual([0, 1, 2])
  list.datas = null
  expect(shown()).toEqual([0, 1, 2])
  list.datas = texts(50)
  list.scrollTo(30, 0)
  uiMgr.close("ListView")
  await frames()
  expect(list.content.children).toHaveLength(0)
  // Whoever opens it again sees its beginning.
  expect(list.scrollView.offsetY).toBe(0)
})

test("a row that can't begin stops no other, now or later", async () => {
  view.fault = true
  list.datas = texts(2)
  await frames()
  view.fault = false
  list.datas = texts(3)
  await frames()
  expect(said.slice(-4)).toEqual(["0 t0", "1 t1", "new", "2 t2"])
})

test("with a budget three rows come a frame", async () => {
  list.frameRenderTime = list.frameMaxNum = 2
  list.datas = texts(9)
  expect(shown()).toHaveLength(3)
  await frames()
  expect(shown()).toHaveLength(5)
  list.datas = texts(2)
  expect(shown()).toEqual([0, 1])

  // A frame that is late already leaves the first rows to the next one, but none of those before.
  await frames(2)
  const clock = vi.spyOn(workClock, "now").mockReturnValue(100)
  list.datas = []
  expect(list.content.children).toHaveLength(0)
  list.datas = texts(2)
  expect(shown()).toEqual([])
  await frames()
  expect(shown()).toEqual([0, 1])
  clock.mockRestore()
})

test("rows may be longer than others, also of their own accord", () => {
  view.adaptive = true
  list.datas = ["a", "tall", "c", "d", "e"]
  expect(shown()).toEqual([0, 1, 2, 3])
  expect(list.getItemPos(2)).toMatchObject({ top: -375, bottom: -475 })
  expect(list.content.height).toBe(5 + 4 * 100 + 250 + 40 + 5)
  list.datas = ["a", "low again", "c", "d", "e"]
  expect(list.getItemPos(2)).toMatchObject({ top: -225, bottom: -325 })
})

test("the end is told while it can be seen", () => {
  let ends = 0
  list.inBottomFunc = () => ends++
  list.datas = texts(20)
  expect(ends).toBe(0)
  list.scrollTo(99, 0)
  expect(ends).toBe(1)
  expect(list.getIsShowBottomItem()).toBe(true)
})

test("the next page is asked for once, and again when the list has grown or begins anew", () => {
  let asked = 0
  let isLast = false
  const ask = () => !isLast && !!++asked
  list.nextPage = ask
  list.ahead = 200
  list.datas = texts(20)
  expect(asked).toBe(0)
  list.scrollTo(13, 0)
  for (const row of [99, 10, 99]) list.scrollTo(row, 0)
  list.updateAll()
  expect(asked).toBe(1)
  list.datas = texts(21)
  expect(asked).toBe(2)
  list.datas = texts(3)
  list.datas = texts(3)
  expect(asked).toBe(3)
  list.nextPage = ask
  list.updateAll()
  expect(asked).toBe(4)
  // The line was broken, and the answer may be lost.
  viewRequests.reconnects++
  list.updateAll()
  expect(asked).toBe(5)
  isLast = true
  list.datas = texts(4)
  isLast = false
  list.updateAll()
  expect(asked).toBe(6)
})

test("one row is chosen by a tap, and stays so when it scrolls away", () => {
  list.selectedMode = SelectedType.SINGLE
  list.datas = texts(50)
  said = []
  tap(list.getItemByListId(2)!.node)
  tap(list.getItemByListId(2)!.node)
  expect(said).toEqual(["2 chosen", "2 tapped", "2 tapped"])
  list.selectedId = 3
  expect(list.items.filter(row => row.selected).map(row => row.listId)).toEqual([3])
  list.scrollTo(30, 0)
  expect(list.items.some(row => row.selected)).toBe(false)
  list.scrollTo(0, 0)
  expect(list.getItemByListId(3)!.selected).toBe(true)
})

test("several rows are chosen by taps or by code", () => {
  list.selectedMode = SelectedType.MULT
  list.datas = texts(9)
  tap(list.getItemByListId(1)!.node)
  tap(list.getItemByListId(2)!.node)
  tap(list.getItemByListId(1)!.node)
  expect(list.getMultSelected()).toEqual([2])
  list.setMultSelected([4, 8], true)
  expect(list.getMultSelected()).toEqual([2, 4, 8])
  list.setMultSelected(5)
  expect(list.items.filter(row => row.selected).map(row => row.listId)).toEqual([])
  list.setMultSelected([5], false)
  expect(list.getMultSelected()).toEqual([])
})

test.each([
  [3, undefined, 330],
  [3, 0.5, 85],
  [-4, undefined, 0],
  [999, undefined, 10500],
])("scrollTo(%i, 0.5, %s) ends at %i", async (id, ratio, offset) => {
  list.datas = texts(100)
  list.scrollTo(id, 0.5, ratio)
  await frames(7)
  expect(list.scrollView.offsetY).toBeCloseTo(offset)
})

/** Moves a finger over the list, in steps. */
async function drag(y: number, steps = 5): Promise<void> {
  input.touchStart(1, 0, 0)
  for (let i = 1; i <= steps; i++) {
    input.touchMove(1, 0, (y * i) / steps)
    await frames(1, 0.02)
  }
  input.touchEnd(1, 0, y)
}

test("an adhering list comes to rest with a row at its beginning", async () => {
  stage.setWindow(720, 1280)
  list.slideMode = SlideType.ADHERING
  list.datas = texts(100)
  await drag(-290)
  await frames(10)
  expect(list.scrollView.offsetY).toBeCloseTo(0)
  await drag(360)
  expect(list.nearestListId).toBe(3)
  await frames(10)
  expect(list.scrollView.offsetY).toBeCloseTo(330)
})

test("an endless list goes round both ways", async () => {
  list.cyclic = true
  list.datas = texts(5)
  expect(list.getItemByListId(0)!.data).toBe("t0")
  await drag(-60)
  expect(list.scrollView.offsetY).toBeGreaterThan(400)
  expect(list.getItemByListId(7)!.data).toBe("t2")
  await drag(400)
  await drag(400)
  expect(list.scrollView.offsetY).toBeLessThan(550)
  expect(shown().length).toBeGreaterThan(4)
})
