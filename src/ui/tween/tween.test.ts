/*
 * Drives tweens through a group with fixed time steps and compares the values they report, then
 * checks the easing curves at their ends. A tween reports before it adds the step to its time, so
 * the first playing update gives the start value. Without an end delay, the end callback runs in
 * the same update as the last value.
 */
import { expect, test } from "vitest"
import { EasingMethod, easingFn } from "./EasingMethod"
import type { Tween } from "./Tween"
import { TweenGroup } from "./TweenGroup"

/**
 * Runs a tween from 0 to 100 in 1 s with steps of 0.25 s. Returns the reported values, and "end" for the end callback.
 */
function report(setUp: (tween: Tween) => Tween, updates: number): (number | string)[] {
  const group = new TweenGroup("test")
  const values: (number | string)[] = []
  setUp(group.to(0, 100, 1, (_, value) => values.push(value)).call(() => values.push("end"))).start()
  for (let i = 0; i < updates; i++) group.update(0.25)
  return values
}

// Twelve updates are more than two passes of five need. The delay of 2.25 s uses up nine of them,
// which leaves three values.
test.each([
  { what: "once", setUp: (t: Tween) => t, values: [0, 25, 50, 75, 100, "end"] },
  { what: "twice", setUp: (t: Tween) => t.loop(2), values: [0, 25, 50, 75, 100, 0, 25, 50, 75, 100, "end"] },
  { what: "after a delay", setUp: (t: Tween) => t.delay(2.25), values: [0, 25, 50] },
  { what: "in no time", setUp: (t: Tween) => t.changeValues(0, 100, 0), values: [100, "end"] },
])("a tween reports its values $what", ({ setUp, values }) => {
  expect(report(setUp, 12)).toEqual(values)
})

test("a callback can restart a tween at its end value", () => {
  const group = new TweenGroup("test")
  const values: number[] = []
  const tween = group.to(0, 100, 0.5, (_, value) => {
    values.push(value)
    // The restart sets the time to 0, but the same update still adds its step, so the next value
    // is 50, not 0.
    if (values.length === 3) tween.restart()
  })
  tween.start()
  for (let i = 0; i < 8; i++) group.update(0.25)
  expect(values).toEqual([0, 50, 100, 50, 100])
})

test("a group removes a tween that wasn't started before its next update", () => {
  const group = new TweenGroup("test")
  const values: number[] = []
  const tween = group.to(0, 1, 1, (_, value) => values.push(value))
  // The tween is still stopped here, so the group drops it and the later start reports nothing.
  group.update(0.1)
  tween.start()
  group.update(0.1)
  expect(values).toEqual([])
})

test("all curves except CONSTANT go from 0 to 1", () => {
  for (let method = EasingMethod.LINEAR; method <= EasingMethod.FADE; method++) {
    if (method === EasingMethod.CONSTANT) continue
    const ease = easingFn(method)
    expect(
      [ease(0), ease(1)].map(x => Math.round(x * 1e9) / 1e9 + 0),
      EasingMethod[method],
    ).toEqual([0, 1])
  }
  expect(easingFn(EasingMethod.QUAD_IN)(0.5)).toBe(0.25)
  // This curve overshoots its end value: about 1.088 at 0.5.
  expect(easingFn(EasingMethod.BACK_OUT)(0.5)).toBeGreaterThan(1)
})
