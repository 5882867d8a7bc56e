/** Views that close themselves as they open, because there is nothing to show: they do so each time, also from the pool. */

import { afterAll, beforeAll, expect, it } from "vitest"
import { closing, opening, readSamples, type Sample } from "../tools/samples"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"

const STEP = 0.1
const features = (await readSamples()).filter(({ feature }) => !feature.startsWith("start/"))
const everything: Record<string, Sample> = Object.assign({}, ...features.map(({ samples }) => samples))
let play: Play

beforeAll(async () => {
  play = await Play.start()
  play.sendCastAway()
})
afterAll(() => play.stop())

it("what closes itself as it opens does so each time", async () => {
  const client = await enterAs(play, "anna")
  await play.run(1, STEP)
  keepAwake(client)
  const faults: string[] = []
  for (const [view, sample] of Object.entries(everything)) {
    const isOpen: boolean[] = []
    for (const _ of ["first", "second"]) {
      client.evaluate(closing)
      await play.run(2 * STEP, STEP)
      try {
        client.evaluate(opening(view, sample))
      } catch {
        // Some samples need a hero who has come far.
      }
      await play.run(4 * STEP, STEP)
      isOpen.push(!!client.realm.uiMgr.findOpenView(view))
    }
    if (isOpen[1] !== isOpen[0]) faults.push(`${view}: ${isOpen}`)
  }
  expect(faults).toEqual([])
  // Some six hundred views, twice.
}, 180_000)
