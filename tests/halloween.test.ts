/*
 * Walks through the Halloween event from its hub: the wheel, store, pass, tasks, gift pack,
 * ranking, den and group purchases. The hook starts the event and reaches the hub through the
 * pop-up, and enter opens each further window from there. Most checks compare the player's goods
 * with the amounts given at the start, so those amounts and the order of steps within a test
 * belong together. One test also opens a second event to show that the two keep separate records.
 */
import { beforeEach, expect, it } from "vitest"
import { ActivityState, ActivityType } from "../src/config/contract/activities"
import { HalloweenGoods } from "../src/config/contract/eventGoods"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { ViewName } from "../src/ui/view/enterViews"
import { skipToDay } from "../world/activities"
import { leaveDuel } from "./harness/duel"
import { client, close, enterEachTest, opened, owned, play, player, press, redDot } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, tap, textOf, view, yes } from "./harness/screen"

// The exact totals in the tests build on these amounts; changing one here means changing the sums
// below.
enterEachTest("anna", {
  [ItemIdDefine.Experience]: 200_000,
  [HalloweenGoods.Ticket]: 10,
  [HalloweenGoods.Coin]: 100,
  [HalloweenGoods.PassItem]: 10,
})

/** Opens the hub from the daily pop-up. */
beforeEach(async () => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  await play.run(1)
  play.world.command(player, `event ${ActivityType.Halloween} 7`)
  await opened("ActivityHalloweenPopView")
  tap(client, `${view("ActivityHalloweenPopView")}/btnGo`)
  await opened("ActivityHalloweenView")
})

/**
 * The hub must be open and uncovered, so tests close a window before they enter the next.
 */
const enter = async (button: string, name: ViewName) => {
  tap(client, `${view("ActivityHalloweenView")}/${button}`)
  await opened(name)
}

it("pays the grand prize that the player has chosen", async () => {
  await enter("btnTurn", "ActivityHalloweenTurnView")
  const wheel = view("ActivityHalloweenTurnView")
  await play.until("the red dot of the choice", () => isShown(client, `${wheel}/choose/red`))
  tap(client, `${wheel}/choose`)
  await opened("ActivityHalloweenTurnTipsView")
  tap(client, `${view("ActivityHalloweenTurnTipsView")}/options/option3`)
  // Waits for the world to store the choice, not just for the tap, since the draw depends on it.
  await play.until("the choice", () => player.data("drawPools")[ActivityType.HalloweenTurn]!.choices[5301] === 3)
  await play.run(0.5)
  await close("ActivityHalloweenTurnTipsView")
  expect(isShown(client, `${wheel}/choose/red`)).toBe(false)
  // The grand prize is guaranteed within the next five draws.
  player.data("drawPools")[ActivityType.HalloweenTurn]!.count = 115
  const before = owned(ItemIdDefine.Diamond)
  // Ten draws go beyond the guarantee, so it doesn't matter which of them brings the grand prize.
  tap(client, `${wheel}/draw10`)
  await play.until("the spin", () => isShown(client, `${wheel}/skip`))
  tap(client, `${wheel}/skip`)
  // The rewards come in two windows, the second of which is awaited after the first has been
  // closed.
  await opened("GoodsGetView2")
  await close("GoodsGetView2")
  await opened("GoodsGetView")
  // A lower bound, as the other draws may bring diamonds, too.
  expect(owned(ItemIdDefine.Diamond)).toBeGreaterThanOrEqual(before + 1500)
  // The 10 from the start and one for each of the ten draws.
  expect(owned(HalloweenGoods.PassItem)).toBe(20)
})

it("opens the store, pass, tasks, gift, ranking and match-3 game from the hub", async () => {
  await enter("btnStore", "ActivityHalloweenStoreView")
  tap(client, `${view("ActivityHalloweenStoreView")}/scroll/view/content/0/cards/card/btnBuy`)
  await opened("MallTipsView")
  tap(client, `${view("MallTipsView")}/btnBuy`)
  await play.until("a candle", () => owned(HalloweenGoods.Ticket) === 11)
  await play.run(1)
  await close("GoodsGetView", "MallTipsView", "ActivityHalloweenStoreView")

  await enter("btnPass", "ActivityHalloweenPassView")
  tap(client, `${view("ActivityHalloweenPassView")}/progress/purse/item`)
  await opened("ItemUseView")
  // Selects ten pass items at once, which bring the points to 100.
  tap(client, `${view("ItemUseView")}/btnAddTen`)
  tap(client, `${view("ItemUseView")}/btnUse`)
  const points = `${view("ActivityHalloweenPassView")}/progress/level/txtLevel`
  await play.until("two levels", () => textOf(client, points) === "100")
  await close("ItemUseView", "ActivityHalloweenPassView")

  await enter("btnTask", "ActivityHalloweenTaskView")
  const row = `${view("ActivityHalloweenTaskView")}/scroll/view/content/1`
  // Adds the hour to the task's counter directly instead of playing through it.
  player.data("task").seconds += 3600
  await play.until("an hour", () => isShown(client, `${row}/btnGet`))
  tap(client, `${row}/btnGet`)
  // From 100 at the start, 90 is what remains after the earlier spending and this reward.
  await play.until("the reward", () => owned(HalloweenGoods.Coin) === 90)
  await play.run(1)
  await close("GoodsGetView", "ActivityHalloweenTaskView")

  await enter("btnGift2", "ActivityHalloweenGiftView")
  expect(redDot("halloween_gift")).toBe(0)
  await close("ActivityHalloweenGiftView")
  await enter("btnRank", "ActivityAutumnRankView")
  await play.until(
    "a place",
    () => textOf(client, `${view("ActivityAutumnRankView")}/content/meRank/place/txtPlace`) !== "",
  )
  await close("ActivityAutumnRankView")
  await enter("btnGame", "ActivityHalloweenGameMainView")
})

it("shows the gift pack before the start, with its first day in place of the price", async () => {
  // The hook has already started the event; the additional 1 moves it back to before its start,
  // while the hub stays open.
  play.world.command(player, `event ${ActivityType.Halloween} 7 1`)
  await play.until(
    "the announcement",
    () =>
      client.realm.ISN("ActivityDataCache").GetActivityInfo(ActivityType.HalloweenGift)?.state ===
      ActivityState.Preview,
  )
  await enter("btnGift2", "ActivityHalloweenGiftView")
  const pack = `${view("ActivityHalloweenGiftView")}/scroll/view/content/0/pack`
  // The date depends on the test's clock, so only its form of two digits, a slash and two digits
  // is checked.
  expect([isShown(client, `${pack}/btnBuy`), textOf(client, `${pack}/txtOpens`)]).toEqual([
    false,
    expect.stringMatching(/^\d\d\/\d\d$/),
  ])
})

it("keeps its den and group purchases apart from those of another open event, up to the last day", async () => {
  play.sendBotsOffline()
  play.world.command(player, "event 120 7")
  growTo(player, 30, 5)
  skipToDay(play.world, ActivityType.Halloween, 9)
  await play.run(1)
  // The hub has to stay open, because enter taps its buttons.
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityHalloweenView"])
  await enter("btnPvp", "ActivityHalloweenPvpView")
  const den = view("ActivityHalloweenPvpView")
  await press(`${den}/thief/btnBattle`)
  await leaveDuel(play, client)
  await opened("GoodsGetView")
  // The duel adds 2 coins to the initial 100 and 1 ticket to the initial 10.
  expect([owned(HalloweenGoods.Coin), owned(HalloweenGoods.Ticket)]).toEqual([102, 11])
  await close("GoodsGetView")
  await press(`${view("ActivityHalloweenPvpTipsView")}/scroll/view/content/0`)
  await press(`${den}/thief/btnGet`)
  await opened("GoodsGetView")
  const { hunts } = player.data("thieves")
  // The reward for the trick adds one more coin. The trick is recorded under one key, and the
  // other has no entry at all.
  expect([owned(HalloweenGoods.Coin), hunts[50]?.tricks.length, hunts[121]]).toEqual([103, 1, undefined])
  const dens = client.realm.ISN("EventDens")
  // Each den counts its own red dots, so playing one doesn't light up the other.
  expect([dens.getPvpRed(ActivityType.HalloweenPvp), dens.getPvpRed(ActivityType.RobCasePvp)]).toEqual([1, 0])
  await close("GoodsGetView", "ActivityHalloweenPvpView")

  play.world.command(player, `add ${ItemIdDefine.Diamond} 1000`)
  await enter("btnBuy", "ActivityHalloweenBuyView")
  // Read after the diamonds were added, so that the difference is the price alone.
  const before = owned(ItemIdDefine.Diamond)
  const offer = `${view("ActivityHalloweenBuyView")}/scroll/view/content/1`
  await press(`${offer}/btnBuy`)
  await press(`${view("ActivityHalloweenBuyTipsView")}/btn1`)
  await press(yes)
  await press(`${offer}/btnShare`)
  // Both must hold together: 300 diamonds are paid, and the tickets rise by 4 from the 11 that the
  // den left.
  await play.until(
    "the goods",
    () => owned(ItemIdDefine.Diamond) === before - 300 && owned(HalloweenGoods.Ticket) === 15,
  )
})
