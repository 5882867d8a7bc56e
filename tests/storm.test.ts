/*
 * Puts one client through sixty random connection failures, then ends them all and expects the
 * game to be running again. The failures set or toggle shared levers of the local world, so
 * several can be in effect at once until the reset after the loop.
 */
import { afterEach, expect, it } from "vitest"
import { enterAs, isRunning } from "./harness/enter"
import { Play } from "./harness/Play"
import { dice } from "./harness/realm"
import { isShown, tap } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

const question = "UIRoot/ReconnectView/MessageView/boxTips"
const closeCodes = [1000, 1001, 1009, 1011, 4000]

it.each([
  { seed: 1001, garbles: false },
  { seed: 2002, garbles: false },
  { seed: 3003, garbles: true },
  { seed: 4004, garbles: true },
])("the game recovers from random connection failures, seed $seed", async ({ seed, garbles }) => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { levers, sessions, reports } = play.world
  // Each failure, its parameters and the pause after it draw from this one generator, so an extra
  // draw anywhere shifts the rest of a seed's sequence.
  const random = dice(seed)
  const oneOf = <T>(values: readonly T[]) => values[Math.floor(random() * values.length)]!
  // Messages sent during the silence are lost, so the connection has to be replaced.
  const endSilence = () => {
    if (levers.silent) for (const session of sessions) session.cut()
    levers.silent = false
  }
  const failures = [
    () => [...sessions][0]?.cut(),
    () => [...sessions][0]?.close(oneOf(closeCodes)),
    () => (levers.silent ? endSilence() : Object.assign(levers, { silent: true })),
    () => Object.assign(levers, { refuseSockets: !levers.refuseSockets }),
    () => Object.assign(levers, { cutFrames: Math.floor(random() * 40), joinFrames: Math.floor(random() * 4) }),
    () => Object.assign(levers, { garble: garbles ? random() * 0.2 : 0, compressAbove: random() * 200 }),
    () => Object.assign(levers, { reconnectCode: oneOf([0, 0, 26, 973]) }),
  ]
  const retry = () => isShown(client, question) && tap(client, `${question}/dialog/buttons/btnEnsure`)
  for (let i = 0; i < 60; i++) {
    oneOf(failures)()
    await play.run(random() * 6, 0.1)
    retry()
  }
  endSilence()
  // The silence is missing here because ending it also has to cut the sessions, which only
  // `endSilence` does.
  Object.assign(levers, { refuseSockets: false, cutFrames: 0, joinFrames: 0, garble: 0, reconnectCode: 0 })
  // Enough for the silence limit and all further attempts.
  for (let i = 0; i < 200 && !isRunning(client); i++) {
    await play.run(1, 0.1)
    retry()
  }
  expect(isRunning(client)).toBe(true)
  // Reports with this code are tolerated only for the two seeds that garble messages.
  if (!garbles) expect(reports.filter(({ code }) => code === "6001")).toEqual([])
})
