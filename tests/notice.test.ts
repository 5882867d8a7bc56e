/*
 * Covers what a client shows when the server is closed for maintenance, and how it loads
 * announcements. The world's levers set the answers that a client gets on joining, so they are
 * changed before the client in question joins.
 */
import { afterEach, beforeEach, expect, it } from "vitest"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, textOf } from "./harness/screen"

let play: Play
beforeEach(async () => {
  play = await Play.start()
})
afterEach(() => play.stop())

const MAINTENANCE = 15
const closed = "UIRoot/TopView/MaintainNoticeView"

it("counts down to the end of the maintenance and then restarts", async () => {
  Object.assign(play.world.levers, { centreCode: MAINTENANCE, centreMsg: "We are adding a page." })
  const client = play.join()
  client.realm.shared["base/deployment"].deployment.appVersion = "9.1.0"
  await play.until("the notice", () => isShown(client, `${closed}/panel/time/txtTime`))
  expect(textOf(client, `${closed}/panel/text/view/content/txtDesc`)).toBe("We are adding a page.")
  expect([isShown(client, "UIRoot/GameLoadingView"), isShown(client, `${closed}/panel/btnRefresh`)]).toEqual([
    false,
    false,
  ])
  // After 3000 of the announced seconds the refresh button appears, which was hidden at first.
  play.time.advance(3000 * 1000)
  await play.run(1.5)
  expect(isShown(client, `${closed}/panel/btnRefresh`)).toBe(true)
  // The levers are reset before the countdown ends, or the restarted client would meet the
  // maintenance again.
  play.world.levers.reset()
  play.time.advance(600 * 1000)
  await play.until("a new start", () => isShown(client, "UIRoot/NormalView/LoginView"))

  // The announced end has passed.
  client.realm.uiMgr.openView("MaintainNoticeView", 1, "Not yet.", 0, 1)
  await play.until("the notice", () => isShown(client, `${closed}/panel/btnRefresh`))
  // The countdown gets time to tick past its end, and has to stay at zero instead of turning
  // negative.
  await play.run(2.5)
  expect(textOf(client, `${closed}/panel/time/txtTime`)).toBe("00:00:00")
})

it("loads the announcements, and accepts a missing file", async () => {
  const client = await enterAs(play, "anna")
  const control = client.realm.ISN("NoticeCotrol")
  await play.until("the announcements", () => control.notices.length)
  play.world.levers.missing = ["notice_"]
  const other = await enterAs(play, "bert")
  await play.run(2)
  expect(other.realm.ISN("NoticeCotrol").notices).toEqual([])
})
