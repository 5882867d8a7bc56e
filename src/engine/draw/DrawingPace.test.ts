/*
 * Feeds DrawingPace simulated frames through a stub drawer that logs its calls, so each expected
 * string shows how far a frame got before it was skipped.
 */
import { expect, it, vi } from "vitest"
import { frame } from "../frame"
import type { Drawer } from "./Drawer"
import { DrawingPace } from "./DrawingPace"

it("spreads a new screen over several frames, but shows it after a limited time", () => {
  const age = vi.spyOn(frame, "workTime", "get")
  let done = ""
  let met = 0
  let isPainted = true
  const pace = new DrawingPace({
    applyChanges() {
      done = "taken"
      return met
    },
    paint(milliseconds: number) {
      done += `, painted for ${milliseconds.toFixed()}`
      return isPainted
    },
    render() {
      done += ", shown"
    },
  } as unknown as Drawer)
  const draw = (work: number, nodes: number) => {
    age.mockReturnValue(work)
    met = nodes
    done = ""
    pace.draw()
    return done
  }
  const usual = "taken, painted for 8, shown"
  const [waits, whole] = ["taken, painted for 14", "taken, painted for 14, shown"]
  // Brings the average work close to 4 ms. Starting from 0, the first frame would lose about 4 ms
  // of its painting time.
  for (let i = 0; i < 30; i++) draw(4, 0)
  expect([draw(4, 3), draw(60, 0), draw(4, 300), draw(4, 0), draw(4, 0)]).toEqual([usual, "", waits, whole, usual])
  isPainted = false
  expect([draw(4, 0), draw(4, 300), draw(4, 0)]).toEqual([usual, "taken, painted for 8", waits])
  isPainted = true
  expect(draw(4, 0)).toBe(whole)

  const slow = Array.from({ length: 60 }, () => draw(60, 0))
  // Eight frames exceed the average by more than 16 ms and are skipped; the ninth hits the limit
  // and paints for the minimum.
  expect(slow.indexOf("taken, painted for 2, shown")).toBe(8)
  expect(slow.slice(40).filter(steps => !steps.includes("shown"))).toEqual([])

  isPainted = false
  frame.dt = 0.1
  const opening = Array.from({ length: 10 }, () => draw(60, 300))
  // At 100 ms per frame, the wait reaches 300 ms in the fourth frame, past the limit of 250.
  expect(opening.findIndex(steps => steps.includes("shown"))).toBe(3)
  frame.dt = 0
  age.mockRestore()
})
