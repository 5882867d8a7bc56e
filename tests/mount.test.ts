/*
 * Takes one player through the mount window: unlocking a look, raising the level until the second
 * mount can be ridden, and raising a talent. Steps are tapped in the client and mostly checked in
 * its cache, which changes once the world has answered. The steps build on each other, since the
 * goods given at the start pay for them and the power measured before the first one is compared
 * later.
 */
import { expect, it } from "vitest"
import { LookState } from "../src/game/shared/looks/looks"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { give } from "../world/economy"
import { client, close, enterEachTest, play, player, press } from "./harness/game"
import { isShown, tap, tapOn, textOf } from "./harness/screen"

enterEachTest()

const window = "UIRoot/NormalView/HorseView"
const grow = `${window}/HorseUpgradeView`

it("unlocks a look, raises the level to the second tier, rides mounts and raises a talent", async () => {
  const { realm } = client
  const { saved } = player
  const cache = realm.ISN("HorseDataCache")
  give(player, [
    [3, 2_000_000],
    [1008, 600],
    [1025, 400],
    [27101, 1],
  ])
  await play.run(2)
  realm.uiMgr.close("PreviewNewFuncView")
  const power = realm.ISN("RoleDataCache").GetPowerInfoByID(0)

  // The window opens on the look that the player can pay.
  realm.uiMgr.openView("HorseView")
  const looks = `${window}/HorseSkinView`
  await play.until("the look", () => textOf(client, `${looks}/show/txtName`) === "Ginger Fox")
  await play.run(0.5)
  tap(client, `${looks}/raise/btnUnlock`)
  await play.until("the new mount", () => isShown(client, "UIRoot/NormalView/HorseGetView"))
  expect(textOf(client, "UIRoot/NormalView/HorseGetView/txtName")).toBe("Ginger Fox")
  await play.run(0.5)
  tap(client, "UIRoot/NormalView/HorseGetView/imgMask")
  // The hero rides the new mount at once.
  expect(cache.horse_id).toBe(101)
  expect(realm.ISN("HorseDataCache").getAllHorseState(101)).toBe(LookState.InUse)

  // The window is closed first, so that it opens anew on the upgrade tab.
  realm.uiMgr.close("HorseView")
  await play.run(0.5)
  realm.uiMgr.openView("HorseView", PanelTabType.Horse_Upgrade)
  await play.until("the level", () => isShown(client, `${grow}/buttons/btnAll`))
  // One tap on btnAll raises one level. Each round waits for its level and then closes the result
  // window, which would otherwise lie over the button.
  for (let level = cache.curLevel; level < 11; level++) {
    await play.run(0.5)
    tap(client, `${grow}/buttons/btnAll`)
    await play.until(`level ${level + 1}`, () => cache.curLevel === level + 1)
    await play.run(0.3)
    tap(client, "UIRoot/NormalView/UpgradeResultView/imgMask")
  }
  await play.run(0.5)
  tap(client, `${grow}/show/btnUse`)
  await play.until("the second mount", () => cache.horse_id === 2)
  // A quick second tap doesn't hit the button that dismounts.
  tapOn(client, `${grow}/show/btnCancel`)
  await play.run(1)
  expect(cache.horse_id).toBe(2)
  expect(realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(power)

  const talents = `${window}/HorseEnableView/attempt`
  await press(`${window}/tab/scrollTab/view/content/83`)
  await press(`${talents}/btnMore`)
  await play.until("a raised talent", () => cache.getTotalLevel() === 1)
  await play.until("the result", () => isShown(client, "UIRoot/NormalView/EnableResultView"))
  // Without goods, the talent doesn't rise.
  saved.goods[1025] = 0
  await close("EnableResultView")
  await press(`${talents}/btnOne`)
  // Nothing should change here, so there is no state to wait for. The second gives a wrong raise
  // time to show up.
  await play.run(1)
  expect(cache.getTotalLevel()).toBe(1)

  // After a lost connection, the client receives the current state.
  player.session!.cut()
  // The world's state changes after the cut, so the client can learn of mount 1 only from what it
  // receives after reconnecting.
  player.data("mount").use = 1
  await play.until("the new state", () => cache.horse_id === 1)
})
