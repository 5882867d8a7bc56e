/*
 * Runs the shops and paid offers of one hero through whole purchases: bundles, cards, timed
 * offers, the prize wheel and the box fund. A test acts on the client, by tapping nodes or calling
 * a model, lets simulated time pass with `play`, and then compares both sides: the player's stored
 * data and what the client's caches and screens show. Changes that need a reply are awaited with
 * `play.until`, while `play.run` gives unwanted changes time to appear. Each test enters again, so
 * the order of the tests doesn't matter.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY, MINUTE } from "../src/base/seconds"
import { ADS_TYPE } from "../src/config/contract/ads"
import { ItemIdDefine } from "../src/config/contract/goods"
import { CardType } from "../src/config/contract/privileges"
import { BagEventDefine } from "../src/game/hero/bag/BagDefine"
import { FundEventDefine } from "../src/game/trade/fund/FundDefine"
import { client, close, enterEachTest, open, play, player } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf, view } from "./harness/screen"

enterEachTest("anna", { [ItemIdDefine.Experience]: 200_000 })
// Has to stand after `enterEachTest`, because it changes the realm of the client that has just
// entered.
beforeEach(async () => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  await play.run(1)
})

/**
 * Reads the stored count, not the client's copy. A bundle without a record counts as 0, so waits
 * can start before the first purchase.
 */
const bought = (bundle: number) => player.data("payment").bundles[bundle]?.bought ?? 0

it("sells the piggy bank once, and only when the daily tasks have filled it", async () => {
  const bank = await open("PiggyBankView")
  tap(client, `${bank}/btnBuy`)
  await play.until("the dialog that leads to the tasks", () => isShown(client, view("PiggyBankJumpView")))
  client.realm.uiMgr.close("PiggyBankJumpView")
  // The finished tasks go into the stored data and the points go to the client as a message. The
  // bar has to show those points before the second tap can buy.
  player.data("task").daily = [1, 2, 3, 4, 5, 6, 7, 8]
  player.send("task.task_daily_point_s2c", { daily_point: 100, box_list: [] })
  await play.run(0.5)
  expect(textOf(client, `${bank}/ProgressBar/txtPoints`)).toBe("100/100")
  tap(client, `${bank}/btnBuy`)
  await play.until("the purchase", () => bought(19001) === 1)
  await play.run(1)
  await close("GoodsGetView")
  tap(client, `${bank}/btnBuy`)
  // Nothing should happen here, so there is no condition to wait for. Six seconds pass, and the
  // count has to be 1 still.
  await play.run(6)
  expect(bought(19001)).toBe(1)
})

it("sells one step per day, and restarts the chain after the last one", async () => {
  const cache = client.realm.ISN("PayDataCache")
  for (let id = 19002; id <= 19008; id++) {
    // The record of a step appears only after the previous step's day is over, hence the long
    // limit of two days.
    await play.until("the step's record", () => cache.GetPayGiftInfo(id), 2 * DAY, MINUTE)
    cache.Pay(id)
    await play.until("the step", () => bought(id) === 1)
    // The next step becomes available tomorrow.
    await play.run(1)
    // `next_id` names the following step. Its record has to be absent on the day of the purchase,
    // or two steps could be bought at once.
    expect(cache.GetPayGiftInfo(play.world.tables.Pay_mall.getDataByKey(id)!.next_id)).toBeUndefined()
    await play.run(DAY, 3600)
  }
  // A count of 0 tells the restarted step from the one bought a week before, whose count was 1.
  await play.until("the first step again", () => cache.GetPayGiftInfo(19002)?.bought_times === 0, DAY, MINUTE)
})

it("claims the rewards of all cards and the free bundle with one tap, once a day", async () => {
  player.data("privilege").cards = { 1: { until: 1e10, isFetched: false }, 2: { until: 0, isFetched: false } }
  play.world.command(player, "card 1 30")
  await play.run(0.5)
  const gifts = await open("RechargeGiftView")
  tap(client, `${gifts}/tabs/tab1`)
  await play.run(0.5)
  // Keeps a reference to the stored goods, so the later reads of `goods[2]` see the new amount
  // without fetching it again.
  const { goods } = player.saved
  const before = goods[2] ?? 0
  tap(client, `${gifts}/btnAll`)
  await play.until("the gifts", () => (goods[2] ?? 0) > before)
  await play.run(1)
  expect(goods[2]! - before).toBe(140)
  expect(client.realm.ISN("GiftModel").getCardRed()).toBe(0)
  await play.run(DAY, 3600)
  await play.until("tomorrow's", () => client.realm.ISN("GiftModel").getCardRed() === 2, DAY, MINUTE)
})

it("removes offers when their time is over, and sells an expired card again", async () => {
  const shop = client.realm.ISN("PayDataCache")
  play.world.levers.set({ offers: true })
  play.world.command(player, "offers")
  await play.until("the offers", () => shop.GetPushGiftList().length === 3)
  await play.run(6 * 3600, 600)
  await play.until("the end of the first", () => !shop.GetPayGiftInfo(10501), 1200)
  shop.Pay(20001)
  await play.until("the card", () => client.realm.ISN("PrivilegeDataCache").getPrivilegeCardInfo(CardType.Month))
  play.world.command(player, "card 1 0")
  await play.until("its end", () => !client.realm.ISN("PrivilegeDataCache").getPrivilegeCardInfo(CardType.Month))
  // An expired card must not count as sold out, although it was bought a moment ago.
  expect(shop.CheckSoldOut(20001)).toBe(false)
})

it("turns the wheel once for free, then for an ad, and highlights the won prize", async () => {
  const wheel = `${await open("RouletteView")}/root`
  const control = client.realm.ISN("RouletteControl")
  const rest = async () => {
    await play.until("the prize", () => isShown(client, view("GoodsGetView")))
    await close("GoodsGetView")
    // Collects the index of every highlighted slot, so the comparison also fails if a second one
    // is lit. Prizes count from 1 and slots from 0: for `rewardNum` 3 only `itemGrid2` may be lit.
    const lit = Array.from({ length: 8 }, (_, i) => i).filter(i =>
      isShown(client, `${wheel}/wheel/turn/itemRoll/itemGrid${i}/select`),
    )
    expect(lit).toEqual([control.rewardNum - 1])
  }
  tap(client, `${wheel}/wheel/arrow`)
  await rest()
  expect(part(client, `${wheel}/below/btnAd`, "sink")).toBeTruthy()
  tap(client, `${wheel}/below/btnAd`)
  await rest()
  // The ad gives one turn and starts no other ad.
  await play.run(10)
  expect(client.realm.ISN("AdModel").getAdWatchCount(ADS_TYPE.AD_TURNTABLE)).toBe(1)

  // After the cooldown the ad button appears without reopening the view.
  client.realm.uiMgr.close("RouletteView")
  // The cooldown ends four seconds from now. The button is hidden at first and has to be there
  // after six seconds, with the view open all the time.
  control.rollCD = play.world.seconds() + 4
  await open("RouletteView")
  expect(isShown(client, `${wheel}/below/btnAd`)).toBe(false)
  await play.run(6)
  expect(isShown(client, `${wheel}/below/btnAd`)).toBe(true)

  // Closing the view doesn't hide what the wheel has brought.
  tap(client, `${wheel}/below/btnAd`)
  // An angle above 0 shows that the wheel is already turning, so the view is closed in the middle
  // of the spin.
  await play.until("the spin", () => nodeAt(client, `${wheel}/wheel/turn`)!.angle > 0)
  client.realm.uiMgr.close("RouletteView")
  await play.until("the prize", () => isShown(client, view("GoodsGetView")))
})

it("requests the box fund whenever boxes have arrived", async () => {
  const { normalEvent } = client.realm
  let records = 0
  // Listens before the box event is emitted, so that no answer is missed. Exactly one is expected.
  normalEvent.on(FundEventDefine.FUND_INIT_FINISH, () => records++)
  normalEvent.emit(BagEventDefine.GOODS_BOX_UPDATE)
  await play.run(1)
  expect(records).toBe(1)
})
