/*
 * Drives ScrollView with simulated touches, wheel turns and frames, and checks offsets and the
 * order of events. The helpers build on each other: a prefab describes a window and its content,
 * `show` puts it into the scene, `drag` and `run` advance the frames, and `log` records what nodes
 * emit. Offsets after a drag follow from the 14 unit threshold: the move that passes it only
 * starts the drag, and later moves shift the content.
 */
import { beforeEach, expect, test } from "vitest"
import { event } from "../../base/event"
import { buildScene } from "../buildScene"
import { input } from "../input"
import { type Node, NodeEvent, updateComponents } from "../Node"
import { nodePlatform } from "../node/nodePlatform"
import { instantiate, type PrefabNode } from "../Prefab"
import { setPlatform } from "../platform"
import { findInScene } from "../scene"
import { ScrollView } from "./ScrollView"

setPlatform(nodePlatform())
beforeEach(() => {
  buildScene()
})

/** A window with a fifth of its content's height, both anchored at the top left. */
const view = (name: string, more: object, children: PrefabNode[], width = 400): PrefabNode => {
  // With this anchor and the position -200, 50, the window covers its 400 by 100 node, and the
  // content's offset starts at 0.
  const corner = { anchorX: 0, anchorY: 1 }
  const content = { name: "content", ...corner, width, height: 500, children }
  return {
    name,
    width: 400,
    height: 100,
    components: [{ type: "ScrollView", ...more }],
    children: [{ name: "view", ...corner, x: -200, y: 50, width: 400, height: 100, children: [content] }],
  }
}

function show(prefab: PrefabNode): ScrollView {
  const node = instantiate(prefab)
  findInScene("UIRoot/NormalView")!.addChild(node)
  return node.get(ScrollView)!
}

/**
 * Leaves the touch down, so the caller must end it. The frame after each move turns the distance
 * into the speed that carries the content on after the release.
 */
function drag(points: [number, number][]): void {
  input.touchStart(0, ...points[0]!)
  for (const point of points.slice(1)) {
    input.touchMove(0, ...point)
    updateComponents(1 / 60)
  }
}

function run(frames: number): void {
  for (let i = 0; i < frames; i++) updateComponents(1 / 60)
}

function log(node: Node): string[] {
  // The returned array stays live: events emitted after the call are still added to it.
  const heard: string[] = []
  const events = ["click", "scroll-began", "touch-up", "scroll-ended", "bounce-top", "scroll-to-bottom"]
  for (const name of events) node.on(event(name), () => heard.push(name))
  return heard
}

test("a drag cancels the press, follows the touch, and slows down after the release", () => {
  const scroll = show(
    view("list", {}, [{ name: "row", x: 200, y: -250, width: 400, height: 500, components: [{ type: "Button" }] }]),
  )
  const row = log(scroll.content!.find("row")!)
  const list = log(scroll.node)
  expect(scroll.offset).toEqual({ x: 0, y: 0 })
  drag([
    [0, 0],
    [0, 5],
    [0, 20],
    [0, 50],
    [0, 80],
  ])
  // The move to 20 starts the drag without scrolling, then 50 and 80 add 30 each.
  expect(scroll.offsetY).toBe(60)
  input.touchEnd(0, 0, 80)
  run(10)
  expect(scroll.offsetY).toBeGreaterThan(100)
  run(200)
  expect(scroll.isAutoScrolling).toBe(false)
  expect(scroll.offsetY).toBeLessThanOrEqual(400)
  expect([row, list[0], list[1], list.at(-1)]).toEqual([[], "scroll-began", "touch-up", "scroll-ended"])
  input.touchStart(0, 0, 0)
  input.touchEnd(0, 0, 3)
  // A movement of 3 stays below the threshold, so the list doesn't claim the touch and the button
  // gets its click.
  expect(row).toEqual(["click"])
})

test("returns from past its top and emits the bounce event", () => {
  const scroll = show(view("list", {}, []))
  scroll.node.on(NodeEvent.TouchStart, () => {})
  const heard = log(scroll.node)
  drag([
    [0, 0],
    [0, -20],
    [0, -60],
  ])
  // The drag starts at -20. The next 40 units lead past the top, where half counts: (-40 + 0) / 2
  // = -20.
  expect(scroll.offsetY).toBe(-20)
  input.touchEnd(0, 0, -60)
  run(100)
  expect(scroll.offsetY).toBeCloseTo(0)
  expect(heard).toEqual(["scroll-began", "touch-up", "bounce-top", "scroll-ended"])
})

test("scrolls to an offset in the given time, and emits one event at the bottom", () => {
  const scroll = show(view("list", {}, []))
  const heard = log(scroll.node)
  scroll.scrollToBottom(0.5)
  expect(scroll.isAutoScrolling).toBe(true)
  // 40 frames are about 0.67 seconds, enough for the animation of 0.5.
  run(40)
  expect(scroll.offsetY).toBe(400)
  expect(heard).toEqual(["scroll-to-bottom", "scroll-ended"])
  scroll.content!.height = 300
  // The largest offset is now 300 - 100 = 200. Below, a content of 50 is shorter than the window
  // and stays at its top.
  expect(scroll.offsetY).toBeCloseTo(200)
  scroll.content!.height = 50
  expect(scroll.offsetY).toBe(0)
})

test("a horizontal list leaves vertical drags to the list around it", () => {
  const inner = { ...view("inner", { horizontal: true, vertical: false }, [], 800), x: 200, y: -50 }
  const outer = show(view("outer", {}, [inner]))
  const strip = outer.content!.find("inner")!.get(ScrollView)!
  drag([
    [0, 0],
    [-2, 30],
    [-10, 60],
  ])
  input.touchEnd(0, -10, 60)
  expect([outer.offsetY > 0, strip.offsetX]).toEqual([true, 0])
  // Also stops the coasting left by the first drag, which would otherwise move the outer list
  // during the next one.
  outer.scrollToTop()
  drag([
    [0, 0],
    [-30, 2],
    [-60, 10],
  ])
  input.touchEnd(0, -60, 10)
  expect([outer.offsetY, strip.offsetX]).toEqual([0, 30])
  // The same applies to the wheel if the inner list doesn't handle it.
  strip.wheel = false
  input.wheel(0, 0, 0, 40)
  expect([outer.offsetY, strip.offsetX]).toEqual([40, 30])
})

test("forwards drags that it can't follow to its outer scroll view", () => {
  const other = show({ ...view("other", {}, []), y: 300 })
  const strip = show(view("strip", { horizontal: true, vertical: false }, [], 800))
  // The two lists are siblings, so drags reach the other one only through `outer`.
  strip.outer = other
  for (const [x, y] of [
    [-2, 60],
    [-60, 2],
  ] as const) {
    drag([
      [0, 0],
      [x / 2, y / 2],
      [x, y],
    ])
    input.touchEnd(0, x, y)
  }
  expect([other.offsetY > 0, strip.offsetX]).toEqual([true, 30])
})

test("a wider window keeps a vertically scrolling content in its centre", () => {
  const { content } = show({
    ...view("tree", {}, []),
    children: [{ name: "view", width: 400, height: 100, children: [{ name: "content", width: 400, height: 500 }] }],
  })
  content!.parent!.setSize(600, 100)
  expect(content!.x).toBe(0)
})

test("a window that changes its height keeps its first row", () => {
  const content = { name: "content", width: 400, height: 500, y: 50, anchorY: 1 }
  const scroll = show({
    ...view("list", {}, []),
    children: [{ name: "view", width: 400, height: 100, children: [content] }],
  })
  scroll.scrollToOffset({ x: 0, y: 30 })
  for (const height of [200, 60]) {
    scroll.content!.parent!.setSize(400, height)
    // The content moves by half of each height change, the difference of the anchors: its y goes
    // from 80 to 130, then to 60.
    expect(scroll.offsetY).toBe(30)
  }
})
