/*
 * Tests events that reward purchases: a wheel that pays back a share, boxes that open as the spent
 * amount grows, and goals counted by amount and by days. Purchases and event starts are commands
 * to the game world, while the checks read the client's views and the player's saved data. An
 * event has to be open in the client before its view is opened, and the goods window is closed
 * before diamonds are counted.
 */
import { beforeEach, expect, it } from "vitest"
import { ActivityState } from "../src/config/contract/activities"
import { ItemIdDefine } from "../src/config/contract/goods"
import { client, close, enterEachTest, open, opened, owned, play, player } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

/** The bundle for 1. */
const SMALL = 101
/** The bundle for 10. */
const LARGE = 103

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

/**
 * The command acts on the world, so this waits until the client's own cache has the event as open.
 * An event that the client doesn't know yet counts as not open.
 */
const begin = async (type: number) => {
  play.world.command(player, `event ${type} 5`)
  await play.until(
    "the opening",
    () => client.realm.ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.Open,
  )
}
const buy = (bundle: number) => play.world.command(player, `recharge ${bundle}`)
const closeRewards = async () => {
  await play.run(1)
  await close("GoodsGetView")
}

it("returns the share of the price at which the lucky cat's arrow stops, for purchases during the event", async () => {
  buy(SMALL)
  await closeRewards()
  await begin(69)
  const cat = await open("ActivityRebateView")
  tap(client, `${cat}/wheel/btnTurn`)
  await play.run(1)
  // The purchase made before the event began gives no spin, so the tap must not have started the
  // wheel.
  expect(isShown(client, `${cat}/skip`)).toBe(false)
  buy(SMALL)
  await play.until("a spin", () => isShown(client, `${cat}/wheel/btnTurn/red`))
  await closeRewards()
  const before = owned(ItemIdDefine.Diamond)
  // The second tap comes while the first is being handled. One purchase gives one spin, so used
  // must stay at 1.
  tap(client, `${cat}/wheel/btnTurn`)
  tap(client, `${cat}/wheel/btnTurn`)
  await play.until("the spin", () => isShown(client, `${cat}/skip`))
  expect(isShown(client, view("GoodsGetView"))).toBe(false)
  await opened("GoodsGetView")
  const won = owned(ItemIdDefine.Diamond) - before
  const { used } = player.data("rebates")[69]!
  expect(used).toBe(1)
  // The arrow points at the slot with the returned share.
  const angle = -client.realm.uiMgr.getView("ActivityRebateView")!.need("wheel/arrow").angle - 720
  // The arrow makes two full turns (720 degrees) before it settles on one of eight slots of 45
  // degrees. At an angle of -855, 855 - 720 = 135, and 135 / 45 is slot 3.
  const slot = Math.round(angle / 45) % 8
  const rows = play.world.tables.Lucky_cat_reward.rows.filter(({ time }) => time === 1)
  expect((60 * rows[slot]!.per) / 10_000).toBe(won)
})

it("opens the free box, and the others in order as purchases reach them", async () => {
  await begin(2002)
  const gifts = await open("RechargeGiftView")
  tap(client, `${gifts}/tabs/tab2`)
  await play.run(0.5)
  expect(client.realm.ISN("GiftModel").getSheetRed(5)).toBe(1)
  const place = client.realm.ISN("GiftModel").openSheets.findIndex(({ id }) => id === 5)
  tap(client, `${gifts}/body/scroll/view/content/${place}/poster`)
  const boxes = await opened("ActivityPayRebateView")
  tap(client, `${boxes}/free`)
  await play.until("the free box", () => isShown(client, `${boxes}/free/taken`))
  await closeRewards()
  expect(isShown(client, `${boxes}/next/btnGet`)).toBe(false)
  buy(LARGE)
  // One purchase of 10 reaches two boxes, which are opened one after the other through the same
  // button.
  for (const count of [1, 2]) {
    await play.until("a box to open", () => isShown(client, `${boxes}/next/btnGet`))
    await closeRewards()
    tap(client, `${boxes}/next/btnGet`)
    await play.until("the box", () => player.data("rebates")[2002]!.opened.length === count)
    await closeRewards()
  }
  expect(isShown(client, `${boxes}/next/btnGet`)).toBe(false)
  expect(textOf(client, `${boxes}/txtNeed`)).toBe("US$5 more to the next box")
  expect(client.realm.ISN("GiftModel").getSheetRed(5)).toBe(0)
})

it("counts recharge goals by amount and by days", async () => {
  await begin(3)
  await begin(2)
  const goals = await open("AccRechargeView")
  const first = `${goals}/scroll/view/content/0`
  expect(textOf(client, `${first}/ProgressBar/schedule`)).toBe("0/1")
  buy(LARGE)
  await play.until("a goal", () => isShown(client, `${first}/btnGet`))
  await closeRewards()
  tap(client, `${goals}/tabs/tab1`)
  await play.run(0.5)
  // A purchase of 10 fills the goal of 5 and is shown as 5/5, not as 10/5.
  expect(textOf(client, `${first}/ProgressBar/schedule`)).toBe("5/5")
  const before = owned(ItemIdDefine.Diamond)
  tap(client, `${first}/btnGet`)
  await play.until("the reward", () => owned(ItemIdDefine.Diamond) === before + 100)
  await closeRewards()
  tap(client, `${goals}/tabs/tab2`)
  await play.run(0.5)
  buy(SMALL)
  await closeRewards()
  // Two purchases on one day count as one day.
  expect(textOf(client, `${first}/ProgressBar/schedule`)).toBe("1/1")
  expect(textOf(client, `${goals}/scroll/view/content/1/ProgressBar/schedule`)).toBe("1/2")
})
