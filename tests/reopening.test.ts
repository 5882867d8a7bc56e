/** Opens each view twice. Views that close themselves because there is nothing to show must do so both times. */

import { afterAll, beforeAll, expect, it } from "vitest"
import { closing, opening, readSamples, type Sample } from "../tools/samples"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"

const STEP = 0.1
/** Further steps for views that open late. */
const LATEST = 15
const features = (await readSamples()).filter(({ feature }) => !feature.startsWith("start/"))
const everything: Record<string, Sample> = Object.assign({}, ...features.map(({ samples }) => samples))
let play: Play

beforeAll(async () => {
  play = await Play.start()
  play.sendBotsOffline()
})
afterAll(() => play.stop())

it("views from the pool open or close themselves as new ones do", async () => {
  const client = await enterAs(play, "anna")
  await play.run(1, STEP)
  keepAwake(client)
  const faults: string[] = []
  for (const [view, sample] of Object.entries(everything)) {
    const isOpen: boolean[] = []
    const isShown = () => !!client.realm.uiMgr.findOpenView(view)
    for (const _ of ["first", "second"]) {
      client.evaluate(closing)
      await play.run(2 * STEP, STEP)
      try {
        client.evaluate(opening(view, sample))
      } catch {
        // Some samples need a hero with a higher level.
      }
      await play.run(4 * STEP, STEP)
      // Some samples open another view first.
      for (let step = 0; step < LATEST && typeof sample === "function" && !isShown(); step++) await play.run(STEP, STEP)
      isOpen.push(isShown())
    }
    if (isOpen[1] !== isOpen[0]) faults.push(`${view}: ${isOpen}`)
  }
  expect(faults).toEqual([])
  // About 600 views, each opened twice.
}, 180_000)
