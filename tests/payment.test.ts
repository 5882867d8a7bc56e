import { beforeEach, expect, it } from "vitest"
import { client, close, enterEachTest, logInAgain, opened, play, player, press } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

const [DIAMOND, VOUCHER] = [2, 999]
const CUP = 102
/** The kind of the offers that run for some hours. */
const PUSHED = 5
/** It has 320 diamonds, and as many again the first time. */
const IN_CUP = 640

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

const pay = (bundle: number) => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  client.realm.ISN("PayDataCache").Pay(bundle)
}
const recordOf = (bundle: number) => client.realm.ISN("PayDataCache").GetPayGiftInfo(bundle)

it.each([
  ["nothing happens", () => {}],
  ["the order is lost on its way", () => play.world.levers.set({ loseOrders: 4 })],
  ["the answer to it is lost", () => play.world.levers.set({ loseOrderAnswers: 4 })],
  ["the line breaks before it is booked", () => player.session!.cut()],
])("hands over exactly once what was bought while %s", async (_what, disturb) => {
  const { goods } = player.saved
  const before = goods[DIAMOND] ?? 0
  disturb()
  pay(CUP)
  // More taps while the store is busy buy nothing.
  pay(CUP)
  await play.run(0.3)
  pay(CUP)
  await play.until("the diamonds", () => goods[DIAMOND]! > before)
  await play.run(15)
  expect(goods[DIAMOND]! - before).toBe(IN_CUP)
  await play.until("the record", () => recordOf(CUP)?.bought_times === 1)
  expect(client.realm.ISN("PayDataCache").GetRechargeInfo()).toMatchObject({ total_money: 5, daily_money: 5 })
})

const goods = () => player.saved.goods
const cards = () => client.realm.ISN("PrivilegeDataCache")
const passOf = () => client.realm.ISN("BattlePassDataCache").getPassInfo(1)!
const fundOf = () => client.realm.ISN("FundDataCache").getFundInfoByFundID(1)!

/** Each kind of bundle with what shows that it has come, which must have been different before. */
it.each<[string, number, () => unknown]>([
  ["vouchers", 801, () => goods()[VOUCHER] === 600],
  ["a gift of the shop", 10202, () => goods()[1013] === 20],
  ["a step on the way", 19002, () => recordOf(19002)?.bought_times === 1],
  ["the silence of films", 10401, () => cards().checkPrivilegeUnlock(1)],
  ["a card", 20001, () => cards().checkPrivilegeCardCanFetch(1) && cards().getPrivilegeCardValue(4) === 5],
  ["the gold of a fund", 20101, () => fundOf().pay_status],
  ["the silver of a pass", 20201, () => passOf().if_buy],
  ["the gold of a pass", 20202, () => passOf().if_buy_2],
  ["what was chosen", 12001, () => goods()[1012] === 15],
])("hands over once: %s", async (_what, bundle, hasCome) => {
  play.world.command(player, "event 2001")
  client.realm.ISN("PayControl").send_19_9({ id: 12001, list: [{ k: 1, v: 1012 }] })
  await play.run(1)
  expect(hasCome()).toBeFalsy()
  play.world.levers.set({ loseOrderAnswers: 1 })
  pay(bundle)
  await play.until("what was paid for", hasCome)
  await play.run(10)
  expect(player.data("payment").bundles[bundle]!.bought).toBe(1)
  expect(hasCome()).toBeTruthy()
})

it("completes at the next login what was paid for before the game was closed", async () => {
  const { player } = play
  const before = player.saved.goods[DIAMOND] ?? 0
  play.world.levers.set({ loseOrderAnswers: 1 })
  pay(CUP)
  client.close()
  await play.run(1)
  await logInAgain()
  await play.run(8)
  expect(player.saved.goods[DIAMOND]! - before).toBe(IN_CUP)
  expect(recordOf(CUP)!.bought_times).toBe(1)
})

it("asks first when vouchers suffice, and takes them", async () => {
  player.saved.goods[VOUCHER] = 500
  await logInAgain()
  const { goods } = player.saved
  pay(CUP)
  const window = view("CashTipView")
  await play.until("the question", () => isShown(client, window))
  expect(textOf(client, `${window}/txtDesc`)).toBe("Pay 5 in vouchers?")
  tap(client, `${window}/btnEnsure`)
  await play.until("payment", () => !goods[VOUCHER])
  await play.until("the record", () => recordOf(CUP)?.bought_times === 1)
  // No money has come in.
  expect(client.realm.ISN("PayDataCache").GetRechargeInfo().total_money).toBe(0)
})

it("says when a bundle brings no goods", async () => {
  for (const [bundle, isEmpty] of [
    [20101, true],
    [10202, false],
  ] as const) {
    client.realm.uiMgr.openView("CashTipView", bundle)
    expect(isShown(client, `${await opened("CashTipView")}/goods/nothing`)).toBe(isEmpty)
    await close("CashTipView")
  }
})

it("removes the page of an offer that ends while another page is shown", async () => {
  const end_time = play.world.seconds() + 900
  const pay_mall_list = [10501, 10502, 10503].map(bundle_id => {
    return { bundle_id, type: PUSHED, bought_times: 0, end_time, is_reward: 0 }
  })
  player.send("pay_mall.pay_mall_info_s2c", { type: PUSHED, pay_mall_list })
  await play.run(0.5)
  client.realm.uiMgr.openView("PayPushView")
  const window = await opened("PayPushView")
  tap(client, `${window}/btnRight`)
  await play.run(0.5)
  const title = textOf(client, `${window}/imgTitle/txtTitle`)
  expect(isShown(client, `${window}/btnLeft`)).toBe(true)

  player.send("pay_mall.pay_mall_info_s2c", {
    type: PUSHED,
    pay_mall_list: pay_mall_list.map((state, i) => (i ? state : { ...state, bought_times: 1 })),
  })
  await play.run(0.5)
  expect(textOf(client, `${window}/imgTitle/txtTitle`)).toBe(title)
  expect(["btnLeft", "btnRight"].map(button => isShown(client, `${window}/${button}`))).toEqual([false, true])
})

it("leads through the first gifts one after the other, and claims what is free once a day", async () => {
  const cache = client.realm.ISN("PayDataCache")
  const shown: number[] = []
  const window = view("PayRechargeRewardView")
  client.realm.uiMgr.openView("PayRechargeRewardView")
  await play.until("the window", () => isShown(client, window))
  for (let i = 0; i < 3; i++) {
    const { id } = cache.GetPayRechargeGift()!
    shown.push(id)
    pay(id)
    await play.until("the next gift", () => cache.GetPayRechargeGift()?.id !== id)
    await play.run(0.5)
    expect(isShown(client, window)).toBe(i < 2)
    if (!i) expect(textOf(client, `${window}/show/slip/txtSlip`)).toBe("2400")
  }
  expect(shown).toEqual([10101, 10102, 10103])
  expect(cache.GetPayRechargeGift()).toBeNull()

  expect(cache.GetRedByTabType(1)).toBe(1)
  client.realm.uiMgr.openView("ShopMainView")
  await press(`${view("ShopMainView")}/tab/scrollTab/view/content/52`)
  await press(`${view("ShopMainView")}/PayGiftView/page/scroll/view/content/0/pack/btnBuy`)
  await play.until("the claim", () => cache.GetRedByTabType(1) === 0)
  client.realm.ISN("PayControl").send_19_2(10201)
  await play.run(1)
  expect(player.data("payment").bundles[10201]).toMatchObject({ bought: 1, isClaimed: true })
  await play.run(86_400, 600)
  await play.until("the next day's gift", () => cache.GetRedByTabType(1) === 1, 3600)
})
