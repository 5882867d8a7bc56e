/*
 * Buys bundles and checks that each purchase arrives exactly once, whatever happens to the
 * connection, the order or its confirmation. `pay` starts a purchase in the client, the store
 * reports the order to the world, and the world books it, delivers the goods and tells the client.
 * `levers` disturb single steps of this path. The world's own record is in
 * `player.data("payment")`, and `recordOf` shows what the client knows, so the two can differ for
 * a while. Later tests cover vouchers and the windows that offer bundles.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { GiftType } from "../src/config/contract/bundles"
import { ItemIdDefine } from "../src/config/contract/goods"
import { Privilege, PrivilegeCardEffect } from "../src/config/contract/privileges"
import { PayEventDefine } from "../src/game/trade/payment/PayDefine"
import { client, close, enterEachTest, logInAgain, open, opened, play, player, press } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

const CUP = 102
/** The cup contains 320 diamonds, and as many again at the first purchase. */
const IN_CUP = 640

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

/**
 * Only starts the purchase. Nothing is booked when this returns, so the tests have to wait for the
 * effect.
 */
const pay = (bundle: number) => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  client.realm.ISN("PayDataCache").Pay(bundle)
}
const recordOf = (bundle: number) => client.realm.ISN("PayDataCache").GetPayGiftInfo(bundle)

// In the second and third case four attempts in a row fail, so the delivery depends on the store
// repeating the order. In the third case the world has already booked the order when it is
// repeated.
it.each([
  ["the connection works", () => {}],
  ["the order is lost", () => play.world.levers.set({ loseOrders: 4 })],
  ["the reply to the order is lost", () => play.world.levers.set({ loseOrderAnswers: 4 })],
  ["the connection is lost before the order is booked", () => player.session!.cut()],
])("delivers a purchase exactly once when %s", async (_what, disturb) => {
  const { goods } = player.saved
  const before = goods[ItemIdDefine.Diamond] ?? 0
  let announced = 0
  client.realm.normalEvent.on(PayEventDefine.PAY_RECHARGE_SUCCESS, () => announced++)
  // Has to come before the payment, so that it hits this very order.
  disturb()
  pay(CUP)
  // Further taps are ignored while the store is busy.
  pay(CUP)
  await play.run(0.3)
  pay(CUP)
  await play.until("the diamonds", () => goods[ItemIdDefine.Diamond]! > before)
  // Leaves time for repeated orders, so that a second delivery would show in the sums below.
  await play.run(15)
  expect(goods[ItemIdDefine.Diamond]! - before).toBe(IN_CUP)
  await play.until("the record", () => recordOf(CUP)?.bought_times === 1)
  expect(client.realm.ISN("PayDataCache").GetRechargeInfo()).toMatchObject({ total_money: 5, daily_money: 5 })
  // The listener was added before the payment, so it counts a repeated announcement as well.
  expect(announced).toBe(1)
})

const goods = () => player.saved.goods
const cards = () => client.realm.ISN("PrivilegeDataCache")
const passOf = () => client.realm.ISN("BattlePassDataCache").getPassInfo(1)!
const fundOf = () => client.realm.ISN("FundDataCache").getFundInfoByFundID(1)!

/** A bundle of each kind, and a check that is true after its delivery and false before. */
it.each<[string, number, () => unknown]>([
  ["vouchers", 801, () => goods()[ItemIdDefine.FakeRechare] === 600],
  ["a gift of the shop", 10202, () => goods()[1013] === 20],
  ["a bundle of the development path", 19002, () => recordOf(19002)?.bought_times === 1],
  ["the end of ads", 10401, () => cards().checkPrivilegeUnlock(Privilege.NO_ADS)],
  [
    "a privilege card",
    20001,
    () => cards().checkPrivilegeCardCanFetch(1) && cards().getPrivilegeCardValue(PrivilegeCardEffect.CHALLENGE) === 5,
  ],
  ["today's arena tickets of a privilege card", 20001, () => goods()[1006] === 8],
  ["today's keys of a privilege card", 20002, () => goods()[1003] === 4 && goods()[1004] === 4],
  ["the high track of a fund", 20101, () => fundOf().pay_status],
  ["the first paid track of a pass", 20201, () => passOf().if_buy],
  ["the second paid track of a pass", 20202, () => passOf().if_buy_2],
  ["chosen goods", 12001, () => goods()[1012] === 15],
])("delivers once: %s", async (_what, bundle, isDelivered) => {
  play.world.command(player, "event 2001")
  // Prepares the row with the chosen goods: goods 1012 are picked for place 1 of bundle 12001. The
  // choice has to be known before the purchase.
  client.realm.ISN("PayControl").send_19_9({ id: 12001, list: [{ k: 1, v: 1012 }] })
  await play.run(1)
  // A check that is true already would let the wait below pass without any delivery.
  expect(isDelivered()).toBeFalsy()
  // The store gets no answer to its first report and so repeats an order that is already booked.
  play.world.levers.set({ loseOrderAnswers: 1 })
  pay(bundle)
  await play.until("the delivery", isDelivered)
  // Gives the repeated order time to arrive. It must not raise `bought` to 2.
  await play.run(10)
  expect(player.data("payment").bundles[bundle]!.bought).toBe(1)
  expect(isDelivered()).toBeTruthy()
})

it("delivers a purchase at the next login if the game was closed after the payment", async () => {
  const before = player.saved.goods[ItemIdDefine.Diamond] ?? 0
  play.world.levers.set({ loseOrderAnswers: 1 })
  pay(CUP)
  // Closes the game right after the payment, before any game time has passed, so the client can't
  // see the delivery.
  client.close()
  await play.run(1)
  await logInAgain()
  await play.run(8)
  expect(player.saved.goods[ItemIdDefine.Diamond]! - before).toBe(IN_CUP)
  expect(recordOf(CUP)!.bought_times).toBe(1)
})

it("announces a purchase after the reconnect if its confirmation was lost", async () => {
  const offer = view("PayPopView")
  const reconnect = async () => {
    player.session!.cut()
    // The replies must flow again before the new connection, or the client would learn nothing
    // from it.
    play.world.levers.silent = false
    await play.run(8)
  }
  await open("PayPopView", 10511)
  // The first reconnect happens without a purchase and must leave the offer open. This shows that
  // the offer closes later because of the purchase, not because of the reconnect.
  await reconnect()
  expect(isShown(client, offer)).toBe(true)
  // The world still books the order but no longer tells the client, so the offer stays open
  // although the bundle is paid.
  play.world.levers.silent = true
  pay(10511)
  await play.until("the booking", () => player.data("payment").bundles[10511])
  await play.run(0.5)
  expect(isShown(client, offer)).toBe(true)
  await reconnect()
  expect(isShown(client, offer)).toBe(false)
})

it("asks whether to pay with vouchers if there are enough, and removes them", async () => {
  player.saved.goods[ItemIdDefine.FakeRechare] = 500
  // The vouchers were written directly into the record, so the client learns about them only at a
  // new login.
  await logInAgain()
  const { goods } = player.saved
  pay(CUP)
  const window = view("CashTipView")
  await play.until("the question", () => isShown(client, window))
  expect(textOf(client, `${window}/txtDesc`)).toBe("Pay 5 in vouchers?")
  tap(client, `${window}/btnEnsure`)
  // The cup costs 5 and uses up all 500 vouchers, 100 for each unit of the price.
  await play.until("payment", () => !goods[ItemIdDefine.FakeRechare])
  await play.until("the record", () => recordOf(CUP)?.bought_times === 1)
  // Vouchers don't count as spent money.
  expect(client.realm.ISN("PayDataCache").GetRechargeInfo().total_money).toBe(0)
})

it("shows a note if a bundle has no fixed goods", async () => {
  for (const [bundle, isEmpty] of [
    [20101, true],
    [10202, false],
  ] as const) {
    // Bundle 20101 unlocks the track of a fund and lists no goods, so it needs the note. Bundle
    // 10202 contains goods.
    client.realm.uiMgr.openView("CashTipView", bundle)
    expect(isShown(client, `${await opened("CashTipView")}/goods/nothing`)).toBe(isEmpty)
    await close("CashTipView")
  }
})

it("picks goods for a bundle with a short touch, and explains them during a long one", async () => {
  play.world.command(player, "event 2001")
  const row = play.world.tables.Custom_mall.getDataByKey(12002)!
  const window = await open("PayOptionalDetailView", row.custom_reward, row.id)
  const option = nodeAt(client, `${window}/options/view/content/0`)!
  const { input } = client.realm.shared["engine/input"]
  const touch = async (seconds: number) => {
    // Local coordinates start at the anchor, so this is the centre of the node. With a width of
    // 100, an anchor of 0 gives x = 50, and an anchor of 0.5 gives 0.
    const { x, y } = option.toWorld({
      x: (0.5 - option.anchorX) * option.width,
      y: (0.5 - option.anchorY) * option.height,
    })
    input.touchStart(0, x, y)
    await play.run(seconds)
    input.touchEnd(0, x, y)
    await play.run(0.3)
  }
  const isPicked = () => !isShown(client, `${window}/places/place0/empty`)
  // The long touch comes first, while the place is still empty, to show that it explains the goods
  // without picking them.
  await touch(0.6)
  expect([isPicked(), isShown(client, view("ItemTipsView"))]).toEqual([false, true])
  await close("ItemTipsView")
  await play.run(0.5)
  await touch(0.1)
  expect(isPicked()).toBe(true)
})

it("removes the page of an offer that ends while another page is shown", async () => {
  const end_time = play.world.seconds() + 900
  const pay_mall_list = [10501, 10502, 10503].map(bundle_id => {
    return { bundle_id, type: GiftType.Push, bought_times: 0, end_time, is_reward: 0 }
  })
  // Goes straight to the client, so the world needs no such offers of its own.
  player.send("pay_mall.pay_mall_info_s2c", { type: GiftType.Push, pay_mall_list })
  await play.run(0.5)
  const window = await open("PayPushView")
  tap(client, `${window}/btnRight`)
  await play.run(0.5)
  // The second of three pages is shown now, and its title must survive the removal of the first.
  const title = textOf(client, `${window}/imgTitle/txtTitle`)
  expect(isShown(client, `${window}/btnLeft`)).toBe(true)

  player.send("pay_mall.pay_mall_info_s2c", {
    type: GiftType.Push,
    pay_mall_list: pay_mall_list.map((state, i) => (i ? state : { ...state, bought_times: 1 })),
  })
  await play.run(0.5)
  expect(textOf(client, `${window}/imgTitle/txtTitle`)).toBe(title)
  // The same page is now the first of two, so there is nothing on its left any more.
  expect(["btnLeft", "btnRight"].map(button => isShown(client, `${window}/${button}`))).toEqual([false, true])
})

it("offers the bundles of the first purchase one after another, and a free bundle once a day", async () => {
  const cache = client.realm.ISN("PayDataCache")
  const shown: number[] = []
  const window = view("PayRechargeRewardView")
  client.realm.uiMgr.openView("PayRechargeRewardView")
  await play.until("the window", () => isShown(client, window))
  for (let i = 0; i < 3; i++) {
    const { id } = cache.GetPayRechargeGift()!
    shown.push(id)
    pay(id)
    // After the last gift the cache returns null. Its id is then undefined, which differs from
    // `id`, too, and ends the wait.
    await play.until("the next gift", () => cache.GetPayRechargeGift()?.id !== id)
    await play.run(0.5)
    // The window stays open for the next gift and closes after the third.
    expect(isShown(client, window)).toBe(i < 2)
    if (!i) expect(textOf(client, `${window}/show/slip/txtSlip`)).toBe("1430")
  }
  expect(shown).toEqual([10101, 10102, 10103])
  expect(cache.GetPayRechargeGift()).toBeNull()

  expect(cache.GetRedByTabType(1)).toBe(1)
  client.realm.uiMgr.openView("ShopMainView")
  await press(`${view("ShopMainView")}/tab/scrollTab/view/content/52`)
  await press(`${view("ShopMainView")}/PayGiftView/page/scroll/view/content/0/pack/btnBuy`)
  await play.until("the claim", () => cache.GetRedByTabType(1) === 0)
  // Asks for the free bundle again without the button, so the world itself has to refuse it.
  // `bought` stays 1.
  client.realm.ISN("PayControl").send_19_2(10201)
  await play.run(1)
  expect(player.data("payment").bundles[10201]).toMatchObject({ bought: 1, isClaimed: true })
  await play.run(DAY, 600)
  // A whole day has passed, but the mark may take a little longer to return, so up to an hour more
  // is allowed.
  await play.until("the next day's gift", () => cache.GetRedByTabType(1) === 1, 3600)
})
