/*
 * Takes passes through their seasons: levels from tasks, rewards on three tracks, boxes after the
 * last level, and the change to the next season. Experience comes mostly from the `pass` command,
 * while tracks are bought through the client and booked by the world. The tests then compare the
 * client's `passInfo` with the player's records. The last test follows a pass that exists only
 * while its event runs.
 */
import { beforeEach, expect, it } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import { ROAD_PASS } from "../src/config/contract/tracks"
import { client, close, enterEachTest, play, player, press } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

const SILVER = 20201
const GOLD = 20202
const screen = view("BattlePassView")
const task = (place: number) => `${screen}/pages/tasks/scrollTasks/view/content/${place}`
/**
 * Levels count from 1 and rows from 0, so level 1 is in row 0.
 */
const cell = (level: number, track: number, place = 0) =>
  `${screen}/pages/rewards/scroll/view/content/${level - 1}/tracks/track${track}/cells/item${place}`

enterEachTest()
beforeEach(async () => {
  // The level that unlocks the pass.
  player.saved.level = 10
  await play.run(1)
})

const passInfo = () => client.realm.ISN("BattlePassDataCache").getPassInfo(ROAD_PASS)!
const buy = async (bundle: number) => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  client.realm.ISN("PayDataCache").Pay(bundle)
  // This is the world's record. The client needs the moment after it to learn about the track.
  await play.until("the track", () => player.data("payment").bundles[bundle])
  await play.run(0.5)
  await close("GoodsGetView")
}

it("gains levels by tasks, and gives the rewards of all three tracks", async () => {
  // Finishes a daily task that gives 20 experience.
  player.data("task").seconds += 20 * 60
  // These 90 and the 20 of the task make 110 experience. A level takes 100, so 10 remain. A second
  // claim would leave 30.
  play.world.command(player, "pass 1 90")
  client.realm.uiMgr.openView("BattlePassView", ROAD_PASS)
  await play.until("the pass", () => isShown(client, screen))
  await play.run(1)
  expect(passInfo().lev).toBe(0)
  tap(client, `${screen}/tabs/tab1`)
  await play.run(0.5)
  // Finished tasks are listed first. Two taps claim once.
  tap(client, `${task(0)}/btnGet`)
  tap(client, `${task(0)}/btnGet`)
  await play.until("the first level", () => passInfo().lev === 1)
  await play.run(1)
  expect([passInfo().exp, textOf(client, `${screen}/progress/level/txtLevel`)]).toEqual([10, "1"])

  await buy(SILVER)
  await buy(GOLD)
  tap(client, `${screen}/tabs/tab0`)
  await play.run(1)
  const { goods } = player.saved
  // The copy is needed because `goods` is the live record, which the rewards change.
  const before = { ...goods }
  tap(client, cell(1, 2))
  await play.until("all claimable rewards", () => passInfo().high_reward_2[0]!.status === 2)
  const { claimed } = player.data("pass")[ROAD_PASS]!
  // One tap on one cell claims level 1 on both paid tracks.
  expect([claimed[2], claimed[4]]).toEqual([[1], [1]])
  // 60 diamonds on the first paid track and 100 on the second.
  expect(goods[2]! - before[2]!).toBe(160)
})

it("opens boxes after the last level only for buyers of the first track", async () => {
  // Thirty levels take 3000 experience, and 250 remain. Each box takes 100, so two can be opened,
  // the third try changes nothing, and 50 are left.
  play.world.command(player, "pass 1 3250")
  const openBox = async () => {
    // The box is the last row.
    client.realm.uiMgr.getView("BattlePassView")!.ladder.list.scrollTo(30, 0)
    await press(`${screen}/pages/rewards/scroll/view/content/30/boxRow/box/btnOpen`)
    await play.run(1)
    client.realm.uiMgr.close("GoodsGetView")
    return passInfo().extra_times
  }
  client.realm.uiMgr.openView("BattlePassView", ROAD_PASS)
  await play.until("the pass", () => isShown(client, screen))
  // Without a paid track the button has no effect.
  expect(await openBox()).toBe(0)
  await buy(SILVER)
  expect([await openBox(), await openBox(), await openBox()]).toEqual([1, 2, 2])
  expect([passInfo().lev, passInfo().exp]).toEqual([30, 50])
})

it("sells each track once per season", async () => {
  client.realm.uiMgr.openView("BuyBPView", ROAD_PASS)
  await play.until("the offer", () => isShown(client, view("BuyBPView")))
  await buy(SILVER)
  expect(isShown(client, view("BuyBPView"))).toBe(false)
  player.saved.goods[999] = 10_000
  // The goods added above rule out that the second purchase fails for lack of means.
  client.realm.ISN("PayControl").send_19_5(SILVER)
  // Gives the season some levels, so that the reset to 0 below proves something.
  play.world.command(player, "pass 1 500")
  await play.run(1)
  expect(player.data("payment").bundles[SILVER]!.bought).toBe(1)
  // Kept from the old season, because `passInfo` returns the new one later.
  const { end_time } = passInfo()
  await play.run(end_time - play.world.seconds() + 600, 3600)
  await play.until("the next season", () => passInfo().end_time > end_time, 7200)
  expect([passInfo().lev, passInfo().if_buy]).toEqual([0, 0])
  expect(client.realm.ISN("PayDataCache").GetPayGiftInfo(SILVER)!.bought_times).toBe(0)
})

it("appears during the session when its event begins, and disappears when it ends", async () => {
  const BLOSSOM_PASS = 15
  play.world.command(player, `event ${ActivityType.Sakura} 1`)
  await play.run(1)
  const blossoms = () => client.realm.ISN("BattlePassDataCache").getPassInfo(BLOSSOM_PASS)
  expect(blossoms()?.max_lev).toBeGreaterThan(0)
  client.realm.uiMgr.openView("BattlePassMainView")
  const list = `${view("BattlePassMainView")}/root/passes`
  await play.until("the list of passes", () => isShown(client, list))
  await play.run(0.5)
  expect(textOf(client, `${list}/scroll/view/content/2/txtName`)).toBe("Bridge of lamps")
  await play.run(blossoms()!.end_time - play.world.seconds() + 600, 600)
  // The ended pass has to leave the cache, not just stop counting.
  expect(blossoms()).toBeUndefined()
})
