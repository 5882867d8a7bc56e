import { expect, it } from "vitest"
import { give } from "../world/economy"
import { client, close, enterEachTest, play, player, press } from "./harness/game"
import { isShown, tap, tapOn, textOf } from "./harness/screen"

enterEachTest()

const window = "UIRoot/NormalView/HorseView"
const grow = `${window}/HorseUpgradeView`

it("feeds mounts from tier to tier, rides them, finds others and teaches them", async () => {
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

  // A look that can be had comes first.
  realm.uiMgr.openView("HorseView")
  const looks = `${window}/HorseSkinView`
  await play.until("the found mount", () => textOf(client, `${looks}/show/txtName`) === "Ginger Fox")
  await play.run(0.5)
  tap(client, `${looks}/raise/btnUnlock`)
  await play.until("its picture", () => isShown(client, "UIRoot/NormalView/HorseGetView"))
  expect(textOf(client, "UIRoot/NormalView/HorseGetView/txtName")).toBe("Ginger Fox")
  await play.run(0.5)
  tap(client, "UIRoot/NormalView/HorseGetView/imgMask")
  await play.run(0.5)
  tap(client, `${looks}/show/btnUse`)
  await play.until("the ride", () => cache.horse_id === 101)
  expect(realm.ISN("HorseDataCache").getAllHorseState(101)).toBe(4)

  realm.uiMgr.close("HorseView")
  await play.run(0.5)
  realm.uiMgr.openView("HorseView", 81)
  await play.until("the level", () => isShown(client, `${grow}/buttons/btnAll`))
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
  // The finger taps twice, and finds the button for getting off.
  tapOn(client, `${grow}/show/btnCancel`)
  await play.run(1)
  expect(cache.horse_id).toBe(2)
  expect(realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(power)

  const tricks = `${window}/HorseEnableView/attempt`
  await press(`${window}/tab/scrollTab/view/content/83`)
  await press(`${tricks}/btnMore`)
  await play.until("a trick", () => cache.getTotalLevel() === 1)
  await play.until("the news of it", () => isShown(client, "UIRoot/NormalView/EnableResultView"))
  // Nothing is given to those who can't pay.
  saved.goods[1025] = 0
  await close("EnableResultView")
  await press(`${tricks}/btnOne`)
  await play.run(1)
  expect(cache.getTotalLevel()).toBe(1)

  // What a broken line has swallowed is told when the player is back.
  player.session!.cut()
  player.data("mount").use = 1
  await play.until("the other mount", () => cache.horse_id === 1)
})
