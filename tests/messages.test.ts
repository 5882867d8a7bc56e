/*
 * Asks questions and shows short notices through the message view of a joined client, then reads
 * the results from the screen. The setup starts a new world for each test and empties `answers`.
 * The default callback writes each result there, so a test can check both what is visible and
 * which callbacks ran, in which order. Time passes only where a test calls `run` or `until`.
 */
import { afterEach, beforeEach, expect, it } from "vitest"
import type { Label } from "../src/engine/components/Label"
import type { BoxTipArgs } from "../src/game/shared/message/BoxTipDefine"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, tapOn, textOf } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
let client: TestClient
let answers: string[] = []

const overlay = "UIRoot/TopView/MessageView"
const dialog = `${overlay}/boxTips/dialog`
const ensure = `${dialog}/buttons/btnEnsure`
const cancel = `${dialog}/buttons/btnCancel`

beforeEach(async () => {
  play = await Play.start()
  client = play.join()
  await play.until("the overlay", () => nodeAt(client, overlay))
  client.realm.GameLoadingView.instance.close()
  answers = []
})
afterEach(() => play.stop())

const messages = () => client.realm.ISN("MessageView")
/**
 * `more` is spread last, so a `func` in it replaces the recording callback and such a question
 * leaves nothing in `answers`.
 */
const ask = (tip: string, more: BoxTipArgs = {}) =>
  messages().showBoxTip({ tip, func: result => answers.push(`${tip} ${result}`), ...more })
const question = () => (isShown(client, dialog) ? textOf(client, `${dialog}/txtShort`) : null)

// B waits behind A until C takes its place. B is never shown and its callback never runs, so
// `answers` goes straight from A to C.
it("shows one question at a time, and then only the last of the waiting ones", () => {
  ask("A")
  ask("B")
  ask("C")
  expect(question()).toBe("A")
  tap(client, ensure)
  expect(question()).toBe("C")
  tap(client, cancel)
  expect([question(), answers]).toEqual([null, ["A type_yes", "C type_cancel"]])
})

it("shows the same question once, and calls only the last callback", () => {
  ask("A")
  // The open question takes over the new button count and callback. The first callback is dropped,
  // so no "A type_yes" is recorded.
  messages().showBoxTip({ tip: "A", btnCnt: 1, func: result => answers.push(`later ${result}`) })
  expect(isShown(client, cancel)).toBe(false)
  tap(client, ensure)
  expect(answers).toEqual(["later type_yes"])
})

it("shows questions from callbacks in order with the waiting ones", async () => {
  ask("A", { func: () => ask("B") })
  tap(client, ensure)
  expect(question()).toBe("B")
  ask("C")
  // Repeating the open question B only swaps its callback. D is then asked while C still waits,
  // but as it comes from a callback, it queues behind C and doesn't replace it.
  messages().showBoxTip({ tip: "B", func: () => ask("D") })
  // Continued quick taps must not answer a question that the player hasn't read.
  for (let i = 0; i < 3; i++) {
    await play.run(0.2)
    // The taps come 0.2, 0.4 and 0.6 seconds after B appeared. Even the last one has no effect,
    // although a pause of 0.5 seconds is enough below: it is the time since the previous tap that
    // counts.
    tapOn(client, ensure)
    expect(question()).toBe("B")
  }
  for (const next of ["C", "D"]) {
    await play.run(0.5)
    tap(client, ensure)
    expect(question()).toBe(next)
  }
})

it("closes with a tap beside the dialog or the back key, if the question allows it", async () => {
  ask("A", { notMaskClick: true, exchange: true })
  const beside = { x: 0, y: 560 }
  const { input } = client.realm.shared["engine/input"]
  const tapBeside = () => {
    input.touchStart(0, beside.x, beside.y)
    input.touchEnd(0, beside.x, beside.y)
  }
  tapBeside()
  expect(question()).toBe("A")
  // The back key closes A even though `notMaskClick` blocked the tap beside it. `exchange` leaves
  // this result alone: it stays "type_close".
  input.keyDown("GoBack")
  ask("B")
  tapBeside()
  // A new question ignores taps for a moment.
  expect(question()).toBe("B")
  await play.run(0.5)
  tapBeside()
  ask("C", { exchange: true })
  tap(client, ensure)
  expect(answers).toEqual(["A type_close", "B type_close", "C type_cancel"])
})

it("skips a question for the rest of the day if the player chooses so", async () => {
  const key = "spend"
  ask("A", { todayTog: key })
  tap(client, `${dialog}/todayTog`)
  tap(client, cancel)
  // The choice doesn't count after a cancel, so the question opens again here. It is kept once the
  // player confirms.
  ask("A", { todayTog: key })
  tap(client, `${dialog}/todayTog`)
  tap(client, ensure)
  // A skipped question still calls back at once, as if confirmed. `exchange` swaps that answer
  // too, hence the last "A type_cancel".
  ask("A", { todayTog: key, exchange: true })
  expect(question()).toBe(null)
  expect(answers).toEqual(["A type_cancel", "A type_yes", "A type_cancel"])
  expect(client.storage.get(`${key}_0`)).toMatch(/^\d{4}$/)
  await play.run(24 * 3600, 3600)
  ask("A", { todayTog: key })
  expect(question()).toBe("A")
})

it("makes long texts scrollable", () => {
  ask("A word. ".repeat(200))
  expect([isShown(client, `${dialog}/txtShort`), isShown(client, `${dialog}/scroll`)]).toEqual([false, true])
})

it("shows one new tip per frame, drops the oldest ones above the limit, and removes them after a while", async () => {
  for (let i = 1; i <= 12; i++) messages().showFlyTip(`tip ${i}`)
  const shown = () =>
    nodeAt(client, `${overlay}/flyTips/parent`)!.children.map(tip => {
      const label = tip.find("imgBg/txtContent")!.components.find(({ values }) => "text" in values) as Label
      return label.text
    })
  // Twelve tips against a limit of ten: tips 1 and 2 are dropped and tip 3 comes first. The next
  // 0.3 seconds are nine frames of 1/30 second, just enough for the other nine.
  await play.run(1 / 30)
  expect(shown()).toEqual(["tip 3"])
  await play.run(0.3)
  expect(shown()).toHaveLength(10)
  await play.run(1.5)
  expect(shown()).toEqual([])
})

it("scrolls two announcements at a time, one behind the other", async () => {
  for (const line of ["first news", "second news", "third news"]) messages().showRollTip(line)
  const lines = () => nodeAt(client, `${overlay}/rollTips/nodeView`)!.children.filter(({ active }) => active)
  await play.run(0.2)
  const [first, second] = lines()
  expect(lines()).toHaveLength(2)
  // The gap is at least 99: a first line at x 300 with a width of 200 puts the second at 599 or
  // beyond.
  expect(second!.x).toBeGreaterThanOrEqual(first!.x + first!.width + 99)
  await play.until("the strip to go", () => !isShown(client, `${overlay}/rollTips`))
})

it("shows a change of combat power until shortly after the last change", async () => {
  const tip = `${overlay}/fightTips/fightItem`
  messages().showFightTip(0)
  await play.run(1)
  expect(textOf(client, `${tip}/txtAdd`)).toBe("+0")
  // The second change restarts the display time. The tip is still there one second later, two
  // seconds after the first change, and gone after 1.7 seconds.
  messages().showFightTip(-1500)
  await play.run(1)
  expect([isShown(client, `${tip}/txtAdd`), textOf(client, `${tip}/txtMinus`)]).toEqual([false, "-1500"])
  await play.run(0.7)
  expect(isShown(client, tip)).toBe(false)
})
