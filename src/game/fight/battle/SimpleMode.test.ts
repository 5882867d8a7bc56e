/*
 * Tests when SimpleMode switches itself on, using a fake clock, a fake frame rate and fresh
 * storage for each test.
 */
import { beforeEach, expect, test } from "vitest"
import { setUp } from "../../../core/setUp"
import { nodePlatform, textStorage } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { SimpleMode } from "./SimpleMode"

const MINUTE = 60_000
let now = 0
let mode: SimpleMode

beforeEach(() => {
  now = 0
  setPlatform({ ...nodePlatform(), storage: textStorage(), now: () => now })
  setUp()
  _G("mainGame", { fps: 60 } as typeof mainGame)
  // Created last, because its fields read the storage as soon as it is constructed.
  mode = new SimpleMode()
})

/** Runs some seconds at a frame rate. Returns whether the mode is on. */
function after(seconds: number, fps: number): boolean {
  mainGame.fps = fps
  for (const end = now + seconds * 1000; now < end; now += 100) mode.watch()
  return mode.isOn
}

test("turns on automatically after some seconds with a low frame rate", () => {
  // The second at 30 fps restarts the slow period, so 2.9 seconds at 12 fps aren't enough but 3.2
  // are.
  expect([after(60, 21), after(2, 20), after(1, 30), after(2.9, 12), after(0.3, 12)]).toEqual([
    false,
    false,
    false,
    false,
    true,
  ])
  expect(new SimpleMode().isOn).toBe(true)
})

test("turns on again after a pause, and no more after two refusals", () => {
  after(4, 10)
  mode.toggle()
  expect([after(500, 10), after(110, 10)]).toEqual([false, true])
  mode.toggle()
  // Long enough for the cooldown to pass, so only the two refusals can keep the mode off.
  now += 20 * MINUTE
  expect(after(60, 10)).toBe(false)
  mode.toggle()
  expect(mode.isOn).toBe(true)
})

test("doesn't count turning it off after a long time as a refusal", () => {
  for (let i = 0; i < 3; i++) {
    after(4, 10)
    // Puts the toggle outside the time in which it counts as a refusal.
    now += 11 * MINUTE
    mode.toggle()
  }
  expect(after(4, 10)).toBe(true)
})
