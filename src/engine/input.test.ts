/*
 * Plays touches on small scenes and checks which nodes hear them and how the components react.
 * Touches enter through `input` by position, or through `tap` and `typeInto` by node or path, and
 * the tests compare the events that the nodes have emitted. Before each test the scene is built
 * anew and `quickTaps` is reset, since both outlive a test. Tests about quick taps also replace
 * the platform's clock, so that they set the time between taps themselves.
 */
import { beforeEach, expect, test } from "vitest"
import { event } from "../base/event"
import { buildScene } from "./buildScene"
import { EditBox } from "./components/EditBox"
import { frame } from "./frame"
import { input, type Touch, tap, typeInto } from "./input"
import { type Node, NodeEvent, updateComponents } from "./Node"
import { nodePlatform } from "./node/nodePlatform"
import { instantiate, type PrefabNode } from "./Prefab"
import { setPlatform } from "./platform"
import { quickTaps } from "./quickTaps"
import { findInScene } from "./scene"

setPlatform(nodePlatform())
let screen: Node

beforeEach(() => {
  quickTaps.reset()
  buildScene()
  screen = findInScene("UIRoot/NormalView")!
})

/**
 * Nodes shown later lie in front of earlier ones, which the tests use to cover one node with
 * another.
 */
function show(prefab: PrefabNode): Node {
  const node = instantiate(prefab)
  screen.addChild(node)
  return node
}

/**
 * `more` is spread last, so its `components` replace the button's whole list instead of adding to
 * it.
 */
const button = (name: string, x: number, more: Partial<PrefabNode> = {}): PrefabNode => ({
  name,
  x,
  width: 100,
  height: 60,
  components: [{ type: "Button" }],
  ...more,
})

/**
 * Start and end come without a frame between them. `time` is the time of the touch itself, which
 * may be earlier than the platform's clock.
 */
function tapAt(x: number, y: number, time?: number): void {
  input.touchStart(0, x, y, time)
  input.touchEnd(0, x, y, time)
}

/**
 * The returned array keeps growing as events arrive, so a test can read it later or empty it
 * between steps.
 */
function log(node: Node, events = ["touch-start", "touch-move", "touch-end", "touch-cancel", "click"]): string[] {
  const heard: string[] = []
  for (const name of events) node.on(event(name), () => heard.push(name))
  return heard
}

test("a tap clicks the topmost button at its position on the screen", () => {
  const window = show({ name: "Window", x: 50, scaleX: 2, scaleY: 2, children: [button("a", 100), button("b", 130)] })
  const a = log(window.find("a")!, ["click"])
  const b = log(window.find("b")!, ["click"])
  // The window's offset and scale turn 290 on the screen into 120 in the window. There a covers 50
  // to 150 and b covers 80 to 180, so the later child b gets the touch. A pressed button moves
  // down by 5.
  input.touchStart(0, 50 + 2 * 120, 0)
  expect(window.find("b")!.y).toBe(-5)
  input.touchEnd(0, 50 + 2 * 120, 0)
  expect([a, b, window.find("b")!.y]).toEqual([[], ["click"], 0])
  // The centre of a, at 100, also lies within b, so `tap` throws instead of clicking the wrong
  // node.
  expect(() => tap("UIRoot/NormalView/Window/a")).toThrow("reaches UIRoot/NormalView/Window/b")
  expect(() => tap("UIRoot/NormalView/Window/c")).toThrow("Window has a, b")
  window.find("b")!.active = false
  expect(() => tap(window.find("b")!)).toThrow("b is hidden")
  tap("UIRoot/NormalView/Window/a")
  expect(a).toEqual(["click"])
})

test("a button also reacts on its label outside its box", () => {
  const name = {
    name: "txtName",
    y: -45,
    width: 200,
    height: 30,
    components: [{ type: "Label" as const, text: "Tasks", overflow: "shrink" as const }],
  }
  const clicks = log(show(button("tasks", 400, { children: [name] })), ["click"])
  // The label's box spans 300 to 500 by -60 to -30, right below the button. The first point lies
  // under that box. The second is inside it but far from its centre, where the short text stands.
  // One click is expected from the three taps.
  const taps = [
    [400, -75],
    [480, -45],
    [400, -45],
  ] as const
  for (const [x, y] of taps) tapAt(x, y)
  expect(clicks).toEqual(["click"])
})

test("a button reacts to only one tap per frame", () => {
  const clicks = log(show(button("buy", 200)), ["click"])
  const twice = () => {
    tapAt(200, 0)
    tapAt(200, 0)
  }
  twice()
  expect(clicks).toEqual(["click"])
  // Raising the count stands for a new frame without running one.
  frame.count++
  twice()
  expect(clicks).toEqual(["click", "click"])
})

test("a quick second tap doesn't hit what the first has opened, even if a busy device delivers it late", () => {
  let time = 0
  setPlatform({ ...nodePlatform(), now: () => time })
  quickTaps.reset()
  const clicks: string[] = []
  show(button("ask", 0)).on(NodeEvent.Click, () => {
    const question = show(button("question", 0))
    question.on(NodeEvent.Click, () => clicks.push("question"))
    // Simulates 900 ms of slow work in the handler. The second tap then arrives when the clock
    // shows 900, but carries the time 200. The new frame count makes sure that the limit of one
    // tap per frame isn't what blocks it.
    time += 900
    frame.count++
    quickTaps.markChanged(question)
  })
  tapAt(0, 0, 0)
  tapAt(0, 0, 200)
  expect(clicks).toEqual([])
  time = 3000
  tapAt(0, 0, 3000)
  expect(clicks).toEqual(["question"])
})

test("quick taps are ignored only if the row shows another subject, not after each refresh", () => {
  let time = 0
  setPlatform({ ...nodePlatform(), now: () => time })
  const row = show(button("row", 0))
  const clicks = log(row, ["click"])
  const tapTen = (about: (tap: number) => unknown) => {
    quickTaps.reset()
    for (let i = 0; i < 10; i++) {
      time += 200
      frame.count++
      tapAt(0, 0)
      // The subject is set after the tap, as if the tap's handler had refreshed the row.
      quickTaps.setSubject(row, about(i))
    }
    return clicks.splice(0).length
  }
  expect(tapTen(() => "Ida")).toBe(10)
  // The first tap has changed the person in the row.
  expect(tapTen(() => "Ben")).toBe(6)
})

test("a button without listeners leaves taps to its row, and blocks them for nodes behind it", () => {
  const behind = log(show(button("behind", 0, { width: 600, height: 600 })), ["click"])
  const picture = button("picture", 0)
  const row = show(button("row", 0, { width: 300, children: [picture] }))
  const alone = show(button("alone", 250))
  const clicks = log(row, ["click"])
  input.touchStart(0, 0, 0)
  // The picture has no listener, so the row is pressed in its place.
  expect([row.find("picture")!.y, row.y]).toEqual([0, -5])
  input.touchEnd(0, 0, 0)
  tap(alone)
  // The button `alone` has no listening row around it, yet the tap on it doesn't get through to
  // `behind`.
  expect([clicks, behind]).toEqual([["click"], []])
})

test("quick taps don't hit a node that was below a clicked node that has disappeared", () => {
  let time = 0
  setPlatform({ ...nodePlatform(), now: () => time })
  const below = log(show(button("below", 0)), ["click"])
  const lid = show(button("lid", 0))
  lid.on(NodeEvent.Click, () => {
    lid.active = false
  })
  const taps = [0, 200, 400, 600, 800].map(at => {
    time = at
    frame.step(0.2)
    tapAt(0, 0)
    return below.length
  })
  expect(taps).toEqual([0, 0, 0, 0, 0])
  // The clock still shows 800, so only the place differs: 40 to the side, but still within
  // `below`.
  tapAt(40, 0)
  expect(below).toEqual(["click"])
})

test("quick taps don't hit a node that they have activated, but hit one that was only refreshed", () => {
  let time = 0
  setPlatform({ ...nodePlatform(), now: () => time })
  const cover = show(button("cover", 0, { active: false }))
  const row = show(button("row", 0))
  // Brings the cover in front of the row, which was added after it.
  cover.siblingIndex = -1
  const clicks = log(cover, ["click"])
  const filled = log(row, ["click"])
  const tapFive = (answer: () => void) => {
    quickTaps.reset()
    // Keeps the runs apart, so that taps of one don't count as quick after those of the run
    // before.
    time += 2000
    for (let i = 0; i < 5; i++) {
      time += 200
      frame.step(0.2)
      tapAt(0, 0)
      answer()
    }
  }
  tapFive(() => {
    row.active = false
    row.active = true
  })
  expect(filled).toHaveLength(5)
  tapFive(() => {
    cover.active = true
  })
  expect(clicks).toEqual([])
  // The cover is still active from the second run, but now nothing has changed just before the
  // taps.
  tapFive(() => {})
  expect(clicks).toHaveLength(5)
})

test("a touch that is released outside is cancelled and doesn't click", () => {
  const node = show(button("a", 0))
  const heard = log(node)
  input.touchStart(0, 0, 0)
  input.touchMove(0, 300, 0)
  // The button is released as soon as the touch leaves it, before the touch ends.
  expect(node.y).toBe(0)
  input.touchEnd(0, 300, 0)
  expect(heard).toEqual(["touch-start", "touch-move", "touch-cancel"])
})

test("a touch goes to all ancestors until it is stopped, and to nodes behind only after passBelow", () => {
  const back = show({ name: "back", width: 700, height: 700 })
  const panel = show({ name: "panel", width: 400, height: 400, children: [{ name: "spot", width: 100, height: 100 }] })
  const spot = panel.find("spot")!
  const heard: string[] = []
  for (const node of [back, panel, spot]) node.on(NodeEvent.TouchStart, () => heard.push(node.name))
  input.touchStart(0, 0, 0)
  expect(heard.splice(0)).toEqual(["spot", "panel"])
  const pass = (touch: Touch) => touch.passBelow()
  panel.on(NodeEvent.TouchStart, pass)
  input.touchStart(0, 0, 0)
  expect(heard.splice(0)).toEqual(["spot", "panel", "back"])
  spot.on(NodeEvent.TouchStart, (touch: Touch) => touch.stop())
  input.touchStart(0, 0, 0)
  // The panel doesn't hear the stopped touch, so its `passBelow` isn't called and `back` hears
  // nothing either.
  expect(heard).toEqual(["spot"])
})

test("masks, BlockInput and disabled buttons block taps", () => {
  const below = log(show(button("below", 0)), ["click"])
  const clip = show({
    name: "clip",
    x: 100,
    width: 100,
    height: 100,
    components: [{ type: "Mask" }],
    children: [button("wide", 0, { width: 400 })],
  })
  // The button spans -100 to 300, but the mask shows only 50 to 150. A tap at 0 therefore passes
  // it and reaches `below`.
  const wide = log(clip.find("wide")!, ["click"])
  tap("UIRoot/NormalView/below")
  expect([below.length, wide.length]).toEqual([1, 0])
  show({ name: "lid", width: 300, height: 300, components: [{ type: "BlockInput" }] })
  tapAt(0, 0)
  expect(below.length).toBe(1)
  // A transparent node doesn't block taps, even with `BlockInput`.
  findInScene("UIRoot/NormalView/lid")!.opacity = 0
  tap("UIRoot/NormalView/below")
  expect(below.length).toBe(2)
  findInScene("UIRoot/NormalView/lid")!.opacity = 1
  const off = show(button("off", 0, { components: [{ type: "Button", interactable: false }] }))
  const clicks = log(off, ["click"])
  tap(off)
  expect([clicks, below.length]).toEqual([[], 2])
})

test("toggles of a group switch each other off", () => {
  const toggle = (name: string, x: number): PrefabNode => ({
    ...button(name, x),
    components: [{ type: "Toggle", isOn: name === "a" }],
    children: [{ name: "checkmark" }],
  })
  const group = show({
    name: "group",
    width: 400,
    height: 100,
    components: [{ type: "ToggleGroup" }],
    children: [toggle("a", -100), toggle("b", 100)],
  })
  const shown = () => group.children.map(child => child.find("checkmark")!.active)
  const heard = log(group.find("b")!, ["toggle"])
  expect(shown()).toEqual([true, false])
  tap(group.find("b")!)
  // The second tap hits a toggle that is already on. In a group it stays on and emits no further
  // event.
  tap(group.find("b")!)
  expect(shown()).toEqual([false, true])
  expect(heard).toEqual(["toggle"])
})

test("a slider follows the touch, also past its ends", () => {
  const node = show({
    name: "slider",
    width: 200,
    height: 40,
    components: [{ type: "Slider" }],
    children: [{ name: "Handle" }],
  })
  const values: number[] = []
  node.on(NodeEvent.Slide, slider => values.push(slider.progress))
  input.touchStart(0, 0, 0)
  // The position 50 is 150 from the left end of 200, which gives 0.75. The height of 100 is
  // outside the slider but doesn't matter once the touch has begun. At 500 the value stops at 1.
  input.touchMove(0, 50, 100)
  input.touchMove(0, 500, 0)
  input.touchEnd(0, 500, 0)
  expect(values).toEqual([0.5, 0.75, 1])
  expect(node.find("Handle")!.x).toBe(100)
})

test("an edit box accepts text up to its maximum length and emits its events", () => {
  const node = show({ name: "box", width: 200, height: 60, components: [{ type: "EditBox", maxLength: 4 }] })
  const heard = log(node, ["editing-did-began", "text-changed", "editing-did-ended"])
  typeInto("UIRoot/NormalView/box", "abc😀")
  // The emoji takes two UTF-16 units, so the text has five. Cutting at four would leave half a
  // character, and it is dropped whole.
  expect(node.get(EditBox)!.text).toBe("abc")
  expect(heard).toEqual(["editing-did-began", "text-changed", "editing-did-ended"])
})

test("a link in a rich text emits its parameter; other taps reach the node behind", () => {
  const text = { type: "RichText", text: "read the <on click='Go' param='2'>terms</on>", fontSize: 30 } as const
  const row = show(button("row", 0, { width: 600, children: [{ name: "text", components: [text] }] }))
  const links: unknown[] = []
  row.find("text")!.on(NodeEvent.Link, (...values) => links.push(values))
  const clicks = log(row, ["click"])
  const { width } = row.find("text")!
  // The first tap hits the last word, which is the link, and the second hits the first word. The
  // row gets a click from both.
  for (const x of [width / 2 - 10, -width / 2 + 10]) tapAt(x, 0)
  expect(links).toEqual([["2", "Go"]])
  expect(clicks.length).toBe(2)
})

test("a motion returns its node to its place and keeps changes by other code", () => {
  const node = show({ name: "window", y: 10, scaleX: 2, scaleY: 2, components: [{ type: "Clip", playOnLoad: true }] })
  updateComponents(0.05)
  expect(node.y).toBeGreaterThan(10)
  // Changes the node in the middle of the motion. The motion must take back only its own offset,
  // so the node ends at 10 + 5 instead of 10.
  node.y += 5
  for (let i = 0; i < 10; i++) updateComponents(0.05)
  expect([node.y, node.scaleX, node.opacity]).toEqual([15, 2, 1])
})

test("a progress bar grows from its start within the inset", () => {
  const bar = (more: object) =>
    show({
      name: "bar",
      width: 200,
      height: 20,
      components: [{ type: "ProgressBar", inset: 5, ...more }],
      children: [{ name: "bar", height: 10 }],
    }).find("bar")!
  // The inset leaves 190 of 200, and half of it is 95. The bar starts at -95, so its centre is at
  // -47.5. In reverse it starts at the other end, and a progress of 7 counts as 1.
  expect(bar({ progress: 0.5 })).toMatchObject({ width: 95, x: -47.5 })
  expect(bar({ progress: 0.5, reverse: true })).toMatchObject({ width: 95, x: 47.5 })
  expect(bar({ progress: 7 })).toMatchObject({ width: 190, x: 0 })
})
