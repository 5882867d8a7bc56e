/*
 * Follows one event, type 45, through its whole life on one client: announced, open, closing show
 * and over. World time is moved ahead by days, and after each change of state the test compares
 * the icon on the main screen, its countdown and its red dot, and tries which views can be opened.
 * The phases build on each other, so their order can't be changed.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { ActivityState } from "../src/config/contract/activities"
import { keepAwake } from "./harness/enter"
import { client, enterEachTest, opened, play, player, redDot } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

enterEachTest()
beforeEach(async () => {
  keepAwake(client)
  // Reaching this level brings up a preview, which is closed again after a second so that the test
  // starts with a clear main screen.
  play.world.command(player, "level 12")
  await play.run(1)
  client.realm.uiMgr.close("PreviewNewFuncView")
})

const activity = (type = 45) => client.realm.ISN("ActivityDataCache").GetActivityInfo(type)

/** Returns the event's name, time and red dot on the main screen. Undefined if it has no icon there. */
const iconState = () => {
  const icon = `${view("MainView")}/iconRoot/icon45`
  if (!isShown(client, icon)) return undefined
  const hasDot = redDot("MainIcon/45") > 0
  return { name: textOf(client, `${icon}/txtName`), time: textOf(client, `${icon}/time/txtTime`), hasDot }
}

it("updates the icon on the main screen when the event is announced, opens, closes and ends", async () => {
  expect(iconState()).toBeUndefined()
  play.world.command(player, "event 45 2 1")
  await play.until("the announcement", () => activity()?.state === ActivityState.Preview)
  await play.run(1)
  const name = "Kids' Day"
  // A little time has passed since the announcement, so the countdown from one day already shows
  // 23 hours.
  expect(iconState()).toEqual({ name, time: expect.stringMatching(/^in 23h/), hasDot: false })
  expect(isShown(client, view("ActivityChildhoodPopView"))).toBe(false)
  // The icon doesn't open the hub before the event.
  tap(client, `${view("MainView")}/iconRoot/icon45`)
  await play.run(1)
  expect(isShown(client, view("ActivityChildhoodView"))).toBe(false)

  // Frames of 600 seconds turn a day into 144 frames.
  await play.run(DAY, 600)
  // After such long frames the client shows the idle rewards first.
  client.realm.uiMgr.close("IdleRewardView")
  await opened("ActivityChildhoodPopView")
  // Either number of days is accepted, because the long frames make the exact moment of this check
  // uncertain.
  expect(iconState()).toEqual({ name, time: expect.stringMatching(/^(1d|2d)/), hasDot: true })
  tap(client, `${view("ActivityChildhoodPopView")}/btnGo`)
  await opened("ActivityChildhoodView")
  const hub = view("ActivityChildhoodView")
  // The store has a red dot until it is opened.
  expect(redDot("childhood_store")).toBe(1)
  tap(client, `${hub}/btnStore`)
  await opened("ActivityChildhoodStoreView")
  expect(redDot("childhood_store")).toBe(0)
  client.realm.uiMgr.close("ActivityChildhoodStoreView")

  await play.run(2 * DAY, 600)
  await play.until("its closing show", () => activity()?.state === ActivityState.EndShow, 900)
  // The hub is still open from the days before, but its wheel must no longer react.
  tap(client, `${hub}/btnWheel`)
  await play.run(1)
  expect(isShown(client, view("ActivityChildhoodTurnView"))).toBe(false)
  tap(client, `${hub}/btnClose`)
  await play.run(1)
  expect(iconState()).toEqual({ name, time: expect.stringMatching(/^(1d|2d)/), hasDot: false })

  await play.run(2 * DAY, 600)
  // The end is reached when the event is gone from the cache as well as when its state is 0.
  await play.until("the end", () => !activity()?.state, 900)
  await play.run(1)
  expect(iconState()).toBeUndefined()
})
