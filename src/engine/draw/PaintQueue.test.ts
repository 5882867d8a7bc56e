/*
 * Runs PaintQueue against a fake clock that advances only within painting steps, so the order of
 * steps in each frame is exact.
 */
import { afterEach, expect, it, vi } from "vitest"
import { type Painting, PaintQueue } from "./PaintQueue"

let now = 0
vi.spyOn(performance, "now").mockImplementation(() => now)
afterEach(() => {
  now = 0
})

it("paints within each frame's time limit, and continues tasks in turns in later frames", () => {
  const done: string[] = []
  const queue = new PaintQueue()
  function* picture(name: string, ...steps: number[]): Painting {
    for (const [i, time] of steps.entries()) {
      // No yield follows the last step, so the queue drops the task in that same turn.
      if (i) yield
      now += time
      done.push(name + i)
    }
    // A finished task may add another one.
    if (name === "b") queue.add(picture("c", 1))
  }
  const frame = (milliseconds: number) => {
    queue.paint(milliseconds)
    return done.splice(0).join(" ")
  }
  queue.add(picture("first", 500, 500))
  expect(frame(Number.POSITIVE_INFINITY)).toBe("first0 first1")

  queue.add(picture("a", 3, 3, 3, 3))
  queue.add(picture("b", 1))
  queue.add(picture("d", 20, 1))
  // The first frame ends at 24 ms. In the second, d is held back at 4 ms because its last step
  // took 20.
  expect([frame(8), frame(8), frame(8)]).toEqual(["a0 b0 d0", "a1 c0", "d1 a2 a3"])

  queue.add(picture("e", 20, 1))
  queue.addLetters(() => done.push("letters"))
  expect([frame(1), frame(8)]).toEqual(["letters e0", "e1"])
})
