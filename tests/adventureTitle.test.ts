/*
 * Plays the title window from the last unpaid task of a rank to the promotion, then follows the
 * guide to an open task and logs in again. Taps go through the client, while `title` is the
 * player's record in the world, so the test sees both sides of the upgrade.
 */
import { expect, it } from "vitest"
import { ItemIdDefine } from "../src/config/contract/goods"
import { enterAs } from "./harness/enter"
import { client, close, enterEachTest, opened, play, player, press } from "./harness/game"
import { isShown, tap, textOf } from "./harness/screen"

enterEachTest()

const window = "UIRoot/NormalView/AdventureTitleView"

it("pays the tasks of a rank, raises the rank when all are finished, and guides the player to an open task", async () => {
  const title = player.data("adventureTitle")
  player.saved.goods[ItemIdDefine.Experience] = 20_000
  // Counts two tasks as paid already, so that the single claim below completes the rank.
  title.received = [2, 3]
  await play.run(2)
  client.realm.uiMgr.close("PreviewNewFuncView")

  client.realm.uiMgr.openView("AdventureTitleView")
  const claim = `${window}/scroll/view/content/0/btnGet`
  await press(claim)
  await play.until("its mark", () => isShown(client, `${window}/scroll/view/content/0/done`))
  await opened("GoodsGetView")
  await close("GoodsGetView")

  // Read before the upgrade, so that the later comparison shows the power gained with the new
  // title.
  const before = client.realm.ISN("RoleDataCache").GetPowerInfoByID(0)
  tap(client, `${window}/title/buttons/btnUpgrade`)
  const card = "UIRoot/NormalView/AdventureTitleUpgradeView/card"
  await play.until("the new title", () => textOf(client, `${card}/now/txtName`) === "Stroller")
  expect(title.rank).toBe(2)
  await play.run(1.2)
  expect(client.realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(before)

  tap(client, "UIRoot/NormalView/AdventureTitleUpgradeView/imgMask")
  await play.run(0.5)
  tap(client, `${window}/scroll/view/content/1`)
  await play.until("the finger", () => isShown(client, "UIRoot/GuideView/GuideView/btnClick"))
  // The guide leads away from the title window, which has to close for the finger's button to be
  // reached.
  expect(isShown(client, window)).toBe(false)

  // After the next login the main screen shows the title before its window is opened.
  client.close()
  // Takes the closed client out of the list before the new login.
  play.clients.length = 0
  const next = await enterAs(play, "anna")
  const line = "UIRoot/NormalView/MainView/subRoots/boxRoot/btnTitle/txtLine"
  await play.until("the title", () => textOf(next, line) === "Stroller")
})
