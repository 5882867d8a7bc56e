/*
 * Checks the lifecycle of components, the steps of a frame, cloning, coordinates and the order of
 * children. Each test gets a new scene, and `layer` is a node in it: what is added there comes to
 * life, while the result of `instantiate` stays silent until then. `Probe` components write their
 * calls to `heard`; `take` returns and empties it, so each check covers what happened since the
 * last one. The tests advance frames by hand with `frame.step`.
 */
import { beforeEach, expect, test, vi } from "vitest"
import { buildScene } from "./buildScene"
import { Component, registerComponent } from "./Component"
import { Label } from "./components/Label"
import { onUncaught } from "./errors"
import { FrameEvent, frame } from "./frame"
import { Node, NodeEvent } from "./Node"
import { nodePlatform } from "./node/nodePlatform"
import { cloneNode, instantiate } from "./Prefab"
import { setPlatform } from "./platform"
import { findInScene } from "./scene"

let heard: string[]

/** Records the calls of its lifecycle methods. */
class Probe extends Component {
  mark = ""
  override onLoad() {
    heard.push(`${this.mark}load`)
  }
  override onEnable() {
    heard.push(`${this.mark}enable`)
  }
  override start() {
    heard.push(`${this.mark}start`)
  }
  override update() {
    heard.push(`${this.mark}update`)
  }
  override onDisable() {
    heard.push(`${this.mark}disable`)
  }
  override onDestroy() {
    heard.push(`${this.mark}destroy`)
  }
}
declare module "./Component" {
  interface ComponentNames {
    Probe: Probe
  }
}
// `mark` is a plain field outside `values`, so `cloneNode` copies it because it is listed here.
registerComponent("Probe", Probe, ["mark"])

const probe = (name: string, mark: string, active?: false) => ({
  name,
  active,
  components: [{ type: "Probe", mark } as const],
})
const take = () => heard.splice(0).join(" ")

let layer: Node

beforeEach(() => {
  setPlatform(nodePlatform())
  buildScene()
  heard = []
  layer = findInScene("UIRoot/NormalView")!
})

test("runs the lifecycle methods of components in order, parents first", () => {
  const window = instantiate({ ...probe("a", "a:"), children: [probe("b", "b:"), probe("c", "c:", false)] })
  expect(take()).toBe("")
  layer.addChild(window)
  expect(take()).toBe("a:load a:enable b:load b:enable")
  // `start` waits for the first frame and runs right before the same component's update: a has
  // already updated when b starts.
  frame.step(0.1)
  expect(take()).toBe("a:start a:update b:start b:update")
  window.find("c")!.active = true
  window.find("b")!.active = false
  expect(take()).toBe("c:load c:enable b:disable")
  window.get(Probe)!.enabled = false
  frame.step(0.1)
  // Only c still updates, since a is disabled itself and b's node is inactive. c starts now
  // because it was activated after the first frame.
  expect(take()).toBe("a:disable c:start c:update")
  window.removeFromParent()
  expect([take(), window.isValid]).toEqual(["c:disable", true])
  layer.addChild(window)
  expect(take()).toBe("c:enable")
  // Children are destroyed before their parent, the reverse of loading. a and b are told too,
  // although neither was running.
  window.destroy()
  expect([take(), window.find("b")!.isValid]).toEqual(["c:disable b:destroy c:destroy a:destroy", false])
})

test("an error in one component doesn't stop the others or the frame", () => {
  const errors = vi.fn()
  onUncaught(errors)
  class Broken extends Component {
    override update() {
      throw new Error("broken")
    }
  }
  layer.add(Broken)
  layer.add(Probe)
  frame.step(0.1)
  onUncaught(null)
  expect(errors.mock.calls[0]![1]).toBe("Broken.update of NormalView")
  expect(take()).toBe("load enable start update")
})

test("runs the steps of a frame in order", () => {
  const steps: string[] = []
  // Listeners are added in reverse, so the order checked below must come from the frame.
  const order = [FrameEvent.End, FrameEvent.AfterDraw, FrameEvent.Begin]
  for (const event of order) frame.on(event, () => steps.push(event), steps)
  frame.draw = () => steps.push("draw")
  layer.add(Probe)
  const { count } = frame
  frame.step(0.5)
  frame.draw = null
  expect([steps, frame.dt, frame.count - count]).toEqual([["begin-frame", "draw", "after-draw", "end-frame"], 0.5, 1])
})

test("cloneNode copies everything except listeners", () => {
  const row = instantiate({
    name: "row",
    width: 50,
    active: false,
    angle: 30,
    components: [{ type: "Probe", mark: "x" }],
    children: [{ name: "txtName", components: [{ type: "Label", text: "old", bold: true }] }],
  })
  row.on(NodeEvent.Click, () => heard.push("click"))
  // Differs from the prefab's "old", so the copy must take the present state of the node.
  row.find("txtName")!.get(Label)!.text = "new"
  const copy = cloneNode(row)
  copy.emit(NodeEvent.Click)
  expect(heard).toEqual([])
  expect(copy).toMatchObject({ name: "row", width: 50, active: false, angle: 30 })
  expect(copy.get(Probe)!.mark).toBe("x")
  expect(copy.find("txtName")!.get(Label)).toMatchObject({ text: "new", bold: true, fontSize: 24 })
})

test("converts points between spaces with rotation, scale and mirroring", () => {
  const outer = instantiate({
    name: "a",
    x: 100,
    y: 50,
    angle: 90,
    scaleX: 2,
    scaleY: 2,
    children: [{ name: "b", x: 10 }],
  })
  const inner = outer.find("b")!
  inner.flipX = true
  // Flipping turns (5, 1) into (-5, 1), and b's own x moves it to (5, 1). The outer node then
  // doubles it to (10, 2), turns it to (-2, 10) and moves it to (98, 60). Rounding removes the
  // small errors of the rotation.
  const point = inner.toWorld({ x: 5, y: 1 })
  expect([point.x, point.y].map(Math.round)).toEqual([98, 60])
  const back = inner.toLocal(point)
  expect([back.x, back.y].map(Math.round)).toEqual([5, 1])
})

test("addChildInPlace keeps the place on the screen, and sortChildren sorts", () => {
  const a = instantiate({ name: "a", x: 100, scaleX: 2, scaleY: 2, angle: 90, children: [{ name: "c", x: 10, y: 5 }] })
  const b = instantiate({ name: "b", y: -50, children: [{ name: "z" }] })
  const c = a.find("c")!
  // This is about (88, 22): (11, 6) in a, doubled, turned by 90 degrees and moved by 100. b
  // neither turns nor scales, so c must make up for both itself to stay there.
  const before = c.toWorld({ x: 1, y: 1 })
  b.addChildInPlace(c)
  const after = c.toWorld({ x: 1, y: 1 })
  expect([after.x, after.y].map(Math.round)).toEqual([before.x, before.y].map(Math.round))
  b.sortChildren((one, other) => one.name.localeCompare(other.name))
  expect(b.children.map(child => child.name)).toEqual(["c", "z"])
})

test("siblingIndex changes the order of children, also past the end", () => {
  const names = () => layer.children.map(child => child.name).join("")
  for (const name of "abc") layer.addChild(new Node(name))
  layer.children[0]!.siblingIndex = 99
  expect(names()).toBe("bca")
  // The index counts without the moved node: taking a out of "bca" leaves "bc", and position 1 in
  // that gives "bac".
  layer.children[2]!.siblingIndex = 1
  expect([names(), layer.children[1]!.siblingIndex]).toEqual(["bac", 1])
  expect([layer.find("a/b"), layer.find("")]).toEqual([null, layer])
})
