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
])("the player plays on after storm $seed", async ({ seed, garbles }) => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { levers, sessions, reports } = play.world
  const random = dice(seed)
  const oneOf = <T>(values: readonly T[]) => values[Math.floor(random() * values.length)]!
  // What was said meanwhile is lost, so a line that fell silent never recovers.
  const endSilence = () => {
    if (levers.silent) for (const session of sessions) session.cut()
    levers.silent = false
  }
  const weather = [
    () => [...sessions][0]?.cut(),
    () => [...sessions][0]?.close(oneOf(closeCodes)),
    () => (levers.silent ? endSilence() : Object.assign(levers, { silent: true })),
    () => Object.assign(levers, { refuseSockets: !levers.refuseSockets }),
    () => Object.assign(levers, { cutFrames: Math.floor(random() * 40), joinFrames: Math.floor(random() * 4) }),
    () => Object.assign(levers, { garble: garbles ? random() * 0.2 : 0, compressAbove: random() * 200 }),
    () => Object.assign(levers, { reconnectCode: oneOf([0, 0, 26, 973]) }),
  ]
  const tryAgain = () => isShown(client, question) && tap(client, `${question}/dialog/buttons/btnEnsure`)
  for (let i = 0; i < 60; i++) {
    oneOf(weather)()
    await play.run(random() * 6, 0.1)
    tryAgain()
  }
  endSilence()
  Object.assign(levers, { refuseSockets: false, cutFrames: 0, joinFrames: 0, garble: 0, reconnectCode: 0 })
  // As long as silence may last, and every attempt after it.
  for (let i = 0; i < 200 && !isRunning(client); i++) {
    await play.run(1, 0.1)
    tryAgain()
  }
  expect(isRunning(client)).toBe(true)
  if (!garbles) expect(reports.filter(({ code }) => code === "6001")).toEqual([])
})
