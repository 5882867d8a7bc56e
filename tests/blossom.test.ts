/*
 * Plays the Sakura event as the player "anna" through its real screens. Before each test the stock
 * of goods is set and the event's hub is opened, so each test can enter another screen from there.
 * Taps address nodes by path. The tests then wait until the screen or the player's data in the
 * world shows the effect, because nothing is finished when a tap returns. Prizes open over the
 * other screens and are closed before the test goes on.
 */
import { afterEach, beforeEach, expect, it } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import { ItemIdDefine } from "../src/config/contract/goods"
import { SakuraGoods } from "../src/game/activity/sakura/SakuraDefine"
import type { ViewName } from "../src/ui/view/enterViews"
import { client, enterEachTest, opened, owned, play, player, redDot } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

const hub = view("ActivitySakuraView")

/**
 * Kept so that the real function can be put back after the wheel test has fixed it at 0.3.
 */
const random = Math.random
// The expected numbers below rest on these amounts. 11 tickets are enough for one draw of ten but
// not for a second, and of 1500 vouchers 500 remain after a track has been bought.
enterEachTest("anna", {
  [ItemIdDefine.Experience]: 200_000,
  [SakuraGoods.Ticket]: 11,
  [SakuraGoods.Coin]: 100,
  [SakuraGoods.PassItem]: 10,
  [ItemIdDefine.FakeRechare]: 1500,
})
beforeEach(async () => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  play.world.command(player, "event 5001 7")
  // The daily poster opens by itself. Its button leads to the hub.
  await opened("ActivitySakuraPopView")
  tap(client, `${view("ActivitySakuraPopView")}/btnGo`)
  await opened("ActivitySakuraView")
})
// Also runs when a test fails between its two assignments to Math.random, so a fixed value can't
// leak into the next test.
afterEach(() => {
  Math.random = random
})

/**
 * Works only while the hub is open, because the button's path starts at the hub.
 */
const enter = async (button: string, name: ViewName) => {
  tap(client, `${hub}/${button}`)
  await opened(name)
}
const close = async (name: ViewName) => {
  tap(client, `${view(name)}/btnClose`)
  await play.until(`${name} to close`, () => !isShown(client, view(name)))
  await play.run(0.5)
}
/** Closes the screens that show prizes. */
const closePrizes = async () => {
  // Callers don't know which of the two views is open. After ten draws, for example, either one
  // ends the wait.
  const { uiMgr } = client.realm
  for (const prizes of ["GoodsGetView2", "GoodsGetView"] as const) {
    uiMgr.close(prizes)
    await play.run(1)
  }
}

it("opens from its icon, draws ten prizes on the wheel, and sells goods in its store", async () => {
  // The poster has already opened the hub, so it is closed first. Otherwise the tap on the icon
  // would prove nothing.
  await close("ActivitySakuraView")
  tap(client, `${view("MainView")}/iconRoot/icon5001`)
  await opened("ActivitySakuraView")

  await enter("btnTurn", "ActivitySakuraTurnView")
  const wheel = view("ActivitySakuraTurnView")
  // The best prizes are shown in turn, each with the draws until it is guaranteed. The grand prize is the first.
  const [captions, mark] = [["grand/txtGrand", "total/txtTotal"], `${wheel}/turn/itemRoll/itemGrid4/grandMark`]
  // Hidden captions are left out, so the length tells the prizes apart: one text for the first
  // prize, two for the next.
  const captionsShown = () =>
    captions
      .filter(path => isShown(client, `${wheel}/${path}`))
      // Without the markup of the numbers.
      .map(path => textOf(client, `${wheel}/${path}`)?.replace(/<.*?>/g, ""))
  await play.until("the state of the wheel", () => isShown(client, mark))
  expect(captionsShown()).toEqual(["Yours within 100 draws"])
  await play.until("the next prize", () => captionsShown().length === 2, 6)
  expect(captionsShown()).toEqual(["Yours within 1000 draws", "Sure by draw 1000"])
  // After the guaranteed draw, a fixed caption replaces the number.
  const draws = client.realm.ISN("HorseCarnivalDataCache").getInfo(ActivityType.SakuraTurn)
  // 100 draws are simulated by changing the count in the client's cache. It matches the "within
  // 100 draws" above, and it is set back to 0 before the real draw.
  draws.count = 100
  await play.until("the grand prize", () => captionsShown()[0] === "The grand prize", 20)
  draws.count = 0
  // Avoid prizes that contain more lamps.
  Math.random = () => 0.3
  tap(client, `${wheel}/draw10`)
  await play.until("the spin", () => isShown(client, `${wheel}/skip`))
  // The fixed value has to last from the tap until the spin is visible, because the prizes are
  // drawn in between.
  Math.random = random
  tap(client, `${wheel}/skip`)
  await play.until("the prizes", () => isShown(client, view("GoodsGetView")) || isShown(client, view("GoodsGetView2")))
  // Each draw also gives a candle.
  expect(owned(SakuraGoods.PassItem)).toBe(20)
  await closePrizes()
  tap(client, `${wheel}/scroll/view/content/1/itemGrid`)
  // Waits for the player's data in the world, where `paid` gets its first entry, and not for a
  // change on the screen.
  await play.until("the reward for ten draws", () => player.data("drawPools")[5002]!.paid.length === 1)
  await play.run(1)
  await closePrizes()
  // Without enough lamps, the button opens the gift packs. One of them is free.
  tap(client, `${wheel}/draw10`)
  await opened("ActivitySakuraGiftView")
  // Counted just before the purchase, because the draw has already used most of the lamps.
  const lamps = owned(SakuraGoods.Ticket)
  tap(client, `${view("ActivitySakuraGiftView")}/scroll/view/content/0/pack/btnBuy`)
  await play.until("the free lamp", () => owned(SakuraGoods.Ticket) === lamps + 1)
  await closePrizes()
  await close("ActivitySakuraGiftView")
  await close("ActivitySakuraTurnView")

  // The dot is there before the first visit, and opening the store is enough to clear it. Nothing
  // has to be bought.
  expect(redDot("sakura_store")).toBe(1)
  await enter("btnStore", "ActivitySakuraStoreView")
  expect(redDot("sakura_store")).toBe(0)
  // Read here and not taken as the 100 from the start, because prizes of the wheel may have added
  // some.
  const blossoms = owned(SakuraGoods.Coin)
  tap(client, `${view("ActivitySakuraStoreView")}/scroll/view/content/0/cards/card/btnBuy`)
  await opened("MallTipsView")
  tap(client, `${view("MallTipsView")}/btnBuy`)
  await play.until("the lamp", () => owned(SakuraGoods.Coin) === blossoms - 20)
})

it("exchanges candles for points of the pass, buys a track with vouchers and claims rewards", async () => {
  await enter("btnPass", "ActivitySakuraPassView")
  const pass = view("ActivitySakuraPassView")
  tap(client, `${pass}/progress/purse/item`)
  await opened("ActivitySakuraPassUseView")
  tap(client, `${view("ActivitySakuraPassUseView")}/btnAddTen`)
  tap(client, `${view("ActivitySakuraPassUseView")}/btnUse`)
  await play.until("a hundred points", () => textOf(client, `${pass}/progress/level/txtLevel`) === "100")
  const track = (i: number) => `${pass}/scroll/view/content/0/tracks/track${i}`
  // A tap on the lock of a track offers to buy it.
  tap(client, `${track(2)}/lock`)
  await opened("ActivitySakuraPassBuyView")
  tap(client, `${view("ActivitySakuraPassBuyView")}/root/buttons/btnEnsure`)
  // Waits for both sides: the price of 1000 is gone from the 1500 vouchers, and the lock has left
  // the screen.
  await play.until(
    "the second track",
    () => owned(ItemIdDefine.FakeRechare) === 500 && !isShown(client, `${track(2)}/lock`),
  )
  await closePrizes()
  // Read after the purchase of the track, so that only the claimed rewards can raise the number.
  const blossoms = owned(SakuraGoods.Coin)
  tap(client, `${track(0)}/cells/item0`)
  await play.until("the level's rewards", () => owned(SakuraGoods.Coin) > blossoms)
  // One tap claims more than the tapped cell: two entries each under the keys 1 and 4, while 2
  // stays empty. These keys are not the indices 0 to 2 that track() takes.
  expect(player.data("pass")[15]!.claimed).toMatchObject({ 1: [1, 2], 2: [], 4: [1, 2] })
  await closePrizes()
  tap(client, `${pass}/milestones/box0/itemGrid`)
  await play.until("the milestone", () => player.data("pass")[15]!.milestones.length === 1)
  await closePrizes()
  await close("ActivitySakuraPassView")

  await enter("btnRank", "ActivitySakuraRankView")
  const ranks = view("ActivitySakuraRankView")
  // While the text is missing, Number gives NaN, which is not greater than 0, so the wait goes on
  // until a real place is shown.
  await play.until("a place", () => Number(textOf(client, `${ranks}/content/meRank/place/txtPlace`)) > 0)
})

it("rewards tasks, and pictures that are hidden on other screens", async () => {
  await enter("btnTask", "ActivitySakuraTaskView")
  const row = (i: number) => `${view("ActivitySakuraTaskView")}/scroll/view/content/${i}`
  // Adds an hour to the time that the task counts, instead of playing that long.
  player.data("task").seconds += 3600
  await play.until("the finished task", () => isShown(client, `${row(1)}/btnGet`))
  tap(client, `${row(1)}/btnGet`)
  // The 10 candles of the stock and 2 from the task.
  await play.until("two candles", () => owned(SakuraGoods.PassItem) === 12)
  await play.run(1)
  await closePrizes()
  await close("ActivitySakuraTaskView")

  await enter("btnFind", "ActivitySakuraFindView")
  await close("ActivitySakuraFindView")
  await close("ActivitySakuraView")
  const fan = `${view("ActivityFindIcon")}/thing`
  // Opened, closed and opened again to show that the fan comes and goes with this view for as long
  // as nobody has tapped it.
  client.realm.uiMgr.openView("RankView")
  await play.until("the fan", () => isShown(client, fan))
  client.realm.uiMgr.close("RankView")
  await play.until("the fan to disappear", () => !isShown(client, fan))
  client.realm.uiMgr.openView("RankView")
  await play.until("the fan again", () => isShown(client, fan))
  await play.run(0.5)
  tap(client, fan)
  // The 100 coins of the stock and 20 for the fan. Nothing before this point in the test may pay
  // coins.
  await play.until("its reward", () => owned(SakuraGoods.Coin) === 120)
  // RankView is still open, so the fan is gone because it was found and not because its screen was
  // closed.
  expect(isShown(client, fan)).toBe(false)
})
