/*
 * Checks how little the main loop does when little happens. One test runs frames by hand and
 * records which nodes `takeChanges` reports; the other starts the loop and plays clock, timers and
 * display itself. Both work on the shared `frame`, so they put back the fields that they have set.
 */
import { expect, test } from "vitest"
import { buildScene } from "./buildScene"
import { takeChanges } from "./changes"
import { ScrollView } from "./components/ScrollView"
import { frame } from "./frame"
import { input } from "./input"
import { nodePlatform } from "./node/nodePlatform"
import { instantiate, type PrefabNode } from "./Prefab"
import { setPlatform } from "./platform"
import { findInScene } from "./scene"

const corner = { anchorX: 0, anchorY: 1, width: 600 }
const row = (i: number): PrefabNode => ({
  name: `row${i}`,
  width: 600,
  height: 90,
  components: [{ type: "Button" }],
  children: [{ name: "txtName", components: [{ type: "Label", text: `Row ${i}` }] }],
})

test("a thousand rows cause no work at rest, and one changed node when scrolled", () => {
  setPlatform(nodePlatform())
  buildScene()
  const list = instantiate({
    name: "list",
    width: 600,
    height: 800,
    components: [{ type: "ScrollView" }],
    children: [
      {
        name: "view",
        ...corner,
        x: -300,
        y: 400,
        height: 800,
        components: [{ type: "Mask" }],
        children: [
          {
            name: "content",
            ...corner,
            components: [{ type: "Layout", kind: "vertical", resizeMode: "container", spacingY: 10 }],
            children: Array.from({ length: 1000 }, (_, i) => row(i)),
          },
        ],
      },
    ],
  })
  findInScene("UIRoot/NormalView")!.addChild(list)
  const drawn: string[] = []
  frame.draw = () => takeChanges(node => drawn.push(node.name))
  frame.step(0.016)
  const scroll = list.get(ScrollView)!
  // 1000 rows of 90 and 999 gaps of 10 make 99990, less the 800 that the view shows.
  expect(scroll.maxOffset.y).toBe(1000 * 100 - 10 - 800)

  // The first frame reports the newly built nodes, which don't count as work at rest.
  drawn.length = 0
  const before = process.memoryUsage().heapUsed
  for (let i = 0; i < 2000; i++) frame.step(0.016)
  expect(drawn).toEqual([])
  expect((process.memoryUsage().heapUsed - before) / 2000).toBeLessThan(1000)

  // The drag begins before the counting, so that its first frame isn't measured.
  input.touchStart(0, 0, 0)
  input.touchMove(0, 0, 40)
  frame.step(0.016)
  drawn.length = 0
  for (let y = 50; y < 250; y += 10) {
    input.touchMove(0, 0, y)
    frame.step(0.016)
  }
  expect(new Set(drawn)).toEqual(new Set(["content"]))
  // The 20 moves go from 40 to 240. The first move to 40 adds nothing to the offset.
  expect(scroll.offsetY).toBe(200)
  frame.draw = null
})

/** Milliseconds from the start of the loop to the display's first frame. */
test.each([0, 5, 10, 14])("at half the display's rate, requests only the frames that it runs (%s ms)", first => {
  let now = 0
  const timers: { due: number; call: () => void }[] = []
  const requests: (() => void)[] = []
  setPlatform({
    ...nodePlatform(),
    now: () => now,
    setTimer: (call, ms) => timers.push({ due: now + ms, call }),
    requestFrame: call => void requests.push(call),
  })
  const before = frame.count
  let requested = 0
  frame.rate = 30
  frame.start()
  for (let shown = 0; shown < 60; shown++) {
    now = first + (shown * 1000) / 60
    // With `first` at 0, the frame at 0 sets a timer for 29 ms. The display's frame at 16.7 ms
    // then finds no request, and the one at 33.3 ms runs.
    while (timers[0] && timers[0].due < now) timers.shift()!.call()
    // The queue is emptied before the call, because `run` may request the next frame at once.
    const [run] = requests.splice(0)
    if (!run) continue
    requested++
    run()
  }
  frame.stop()
  frame.rate = 60
  expect([frame.count - before, requested]).toEqual([30, 30])
})
