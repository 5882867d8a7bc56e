/*
 * Checks the frame budgets, coroutines, timers, the instantiation queue and the shrinking of pools
 * against a clock that moves only when a test changes `now`. `setUp` runs once before the tests,
 * which then share globals such as `ftime` and `nodeInstantiate` as well as the clock. So a test
 * that depends on a budget first moves the clock on and begins a new frame, while coroutines and
 * timers get their time as the argument of `update`.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import { poolMgr } from "../base/poolMgr"
import { TimerGroup } from "../base/TimerGroup"
import { workClock } from "../base/workClock"
import { PrefabAsset } from "../engine/assets/Asset"
import { CoroutineGroup } from "./CoroutineGroup"
import { setUp } from "./setUp"

let now = 0
workClock.now = () => now
// Some tests throw on purpose, so the console is silenced.
vi.spyOn(console, "error").mockImplementation(() => {})
vi.spyOn(console, "warn").mockImplementation(() => {})
setUp()

describe("frame budgets", () => {
  // The time a batch gets depends on how late in the frame it begins: `ResManager` may go on after
  // 14 ms if it began at 10 ms, but not after 9.9 ms if it began at 30 ms. At 45 ms it still gets
  // 1 ms.
  it.each([
    // milliseconds of the frame, of the batch, kind, result
    [0, 14.9, "NodeInstantiate", false],
    [0, 15, "NodeInstantiate", true],
    [30, 9.9, "ResManager", true],
    [10, 14, "ResManager", false],
    [45, 0.9, "ResManager", false],
    [45, 1, "ResManager", true],
  ] as const)("after %dms of the frame and %dms of the batch, %s is spent: %s", (before, used, kind, spent) => {
    now += 1000
    ftime.onBeginFrame()
    now += before
    ftime.beginFTime(ftime[kind])
    now += used
    expect(ftime.checkPass(ftime[kind])).toBe(spent)
  })

  it("never stops a batch of an unknown kind", () => {
    ftime.beginFTime(99)
    now += 1000
    expect(ftime.checkPass(99)).toBe(false)
  })
})

describe("coroutines", () => {
  const group = new CoroutineGroup()
  let log: string[] = []
  beforeEach(() => {
    group.clear()
    log = []
  })

  // The first update logs "a" and reaches the wait, the next two cover its 0.2 s, and "b" follows
  // in the fourth. Another yielded value only pauses until the next update, but "break" ends the
  // coroutine.
  it("starts to count a wait in the step after its `yield`", () => {
    function* run() {
      log.push("a")
      yield group.wait(0.2)
      log.push("b")
      yield "anything"
      log.push("c")
      yield "break"
      log.push("never")
    }
    group.start(run())
    const steps: string[] = []
    for (let i = 0; i < 7; i++) {
      group.update(0.1)
      steps.push(log.join(""))
    }
    expect(steps).toEqual(["a", "a", "a", "ab", "abc", "abc", "abc"])
    expect(group.length).toBe(0)
  })

  it("refuses to start a generator twice, and runs one that a step starts in the same update", () => {
    const inner = (function* () {
      log.push("inner")
      yield
    })()
    const start = () => group.start(inner)
    group.start(
      // biome-ignore lint/correctness/useYield: ends with its first step
      (function* () {
        // Both results are logged before "inner", because `start` only queues the generator and
        // doesn't run its first step.
        log.push(start() ? "started" : "refused", start() ? "started" : "refused")
      })(),
    )
    group.update(0)
    expect(log).toEqual(["started", "refused", "inner"])
  })

  it("removes stopped and failed coroutines, and continues the others", () => {
    const forever = function* (name: string) {
      for (;;) {
        log.push(name)
        yield
      }
    }
    const stopped = group.start(forever("stopped"))
    group.start(
      // biome-ignore lint/correctness/useYield: fails first
      (function* () {
        throw new Error("boom")
      })(),
    )
    group.start(forever("grouped"), "guide")
    group.start(forever("left"))
    group.update(0)
    group.stop(stopped)
    group.stopGroup("guide")
    group.update(0)
    expect(log).toEqual(["stopped", "grouped", "left", "left"])
    expect(group.length).toBe(1)
  })

  // The wait of 5 s is taken but not yielded, so no update may count it down, even if it reuses
  // the object of the finished wait.
  it("frees a wait object only once, so that another coroutine can reuse it", () => {
    let another = group.wait(0)
    group.start(
      (function* () {
        yield group.wait(0)
        another = group.wait(5)
        for (;;) yield
      })(),
    )
    for (let i = 0; i < 4; i++) group.update(1)
    expect(another._currenTime).toBe(5)
  })
})

describe("timers", () => {
  // The first update adds no time, so update n stands at n * 0.1 s. A timer of 0.25 s is due at
  // 0.25, 0.5 and 0.75 s and fires in updates 3, 5 and 8: the excess carries over, otherwise it
  // would be 3, 6 and 9. A loop of 0 fires once, -1 has no end.
  it.each([
    // duration, loop, updates of 0.1 s in which the timer fires
    [0.25, 3, [3, 5, 8]],
    [0.2, 1, [2]],
    [0.2, 0, [2]],
    [0, -1, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
    [Number.NaN, -1, []],
  ])("fires every %d s, %i times, in updates %j", (duration, loop, expected) => {
    const group = new TimerGroup("test")
    const fired: number[] = []
    let update = 0
    expect(group.start(duration, loop, () => fired.push(update))).toBe(1)
    for (; update < 10; update++) group.update(0.1)
    expect(fired).toEqual(expected)
  })

  it("continues after an error in a callback, and removes stopped timers", () => {
    const group = new TimerGroup("test")
    const fn = vi.fn(() => {
      // The first call throws and the second stops its own timer, so the remaining updates must
      // not call it again.
      if (fn.mock.calls.length === 1) throw new Error("boom")
      group.stop(id)
    })
    const id = group.start(1, -1, fn)
    const removed = vi.fn()
    for (let i = 0; i < 5; i++) group.update(1, removed)
    expect(fn).toHaveBeenCalledTimes(2)
    expect(removed).toHaveBeenCalledOnce()
    expect(group.get(id)).toBeUndefined()
  })

  it("updates a timer in the same pass if a callback has started it", () => {
    const group = new TimerGroup("test")
    const late = vi.fn()
    group.start(0, 1, () => group.start(0, 1, late))
    group.update(0.1)
    expect(late).toHaveBeenCalledOnce()
  })
})

describe("the instantiation queue", () => {
  const prefab = new PrefabAsset("box", { name: "Box" })
  beforeEach(() => {
    nodeInstantiate.clear()
    now += 1000
    ftime.onBeginFrame()
  })

  // Each callback takes 8 ms of a 15 ms budget, so the frame ends after two, at 16 ms, although
  // the second one throws. Request 4, made by the first callback, runs in the next frame after
  // request 3.
  it("keeps its budget, defers requests from callbacks to the next frame, and continues after an error", () => {
    const made: number[] = []
    const note = (id: number) => {
      made.push(id)
      now += 8
      if (id === 1) nodeInstantiate.instantiateAsync(prefab, note)
      if (id === 2) throw new Error("boom")
    }
    for (let i = 0; i < 3; i++) nodeInstantiate.instantiateAsync(prefab, note)
    nodeInstantiate.update()
    expect(made).toEqual([1, 2])
    now += 100
    ftime.onBeginFrame()
    nodeInstantiate.update()
    expect(made).toEqual([1, 2, 3, 4])
  })

  it("ignores removed requests and missing prefabs", () => {
    const fn = vi.fn()
    const id = nodeInstantiate.instantiateAsync(prefab, fn)!
    expect([nodeInstantiate.remove(id), nodeInstantiate.remove(id)]).toEqual([true, false])
    nodeInstantiate.update()
    expect(fn).not.toHaveBeenCalled()
    expect(nodeInstantiate.instantiate(null)).toBeUndefined()
    expect(nodeInstantiate.instantiateAsync(undefined)).toBeUndefined()
    expect(nodeInstantiate.instantiate(prefab).name).toBe("Box")
  })
})

it("shrinks pools after more than five seconds", () => {
  const shrink = vi.spyOn(poolMgr, "tryShrink")
  // Five updates of 1 s reach exactly five seconds, which is not enough yet. The sixth exceeds
  // them.
  for (let i = 0; i < 5; i++) poolMgr.update(1)
  expect(shrink).not.toHaveBeenCalled()
  poolMgr.update(1)
  expect(shrink).toHaveBeenCalledOnce()
})
