import { beforeEach, expect, it } from "vitest"
import { client, enterEachTest, opened, owned, play, player } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

const DIAMOND = 2
/** Bundles for 1 and 10. */
const [SMALL, LARGE] = [101, 103]

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

const begin = async (type: number) => {
  play.world.command(player, `event ${type} 5`)
  await play.until("the opening", () => client.realm.ISN("ActivityDataCache").GetActivityInfo(type)?.state === 2)
}
const buy = (bundle: number) => play.world.command(player, `recharge ${bundle}`)
const rest = async () => {
  await play.run(1)
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)
}

it("lets the lucky cat pay back a part of what was bought while it is here", async () => {
  buy(SMALL)
  await rest()
  await begin(69)
  client.realm.uiMgr.openView("ActivityRebateView")
  const cat = await opened("ActivityRebateView")
  tap(client, `${cat}/wheel/btnTurn`)
  await play.run(1)
  expect(isShown(client, `${cat}/skip`)).toBe(false)
  buy(SMALL)
  await play.until("a turn", () => isShown(client, `${cat}/wheel/btnTurn/red`))
  await rest()
  const before = owned(DIAMOND)
  tap(client, `${cat}/wheel/btnTurn`)
  tap(client, `${cat}/wheel/btnTurn`)
  await play.until("the arrow's way", () => isShown(client, `${cat}/skip`))
  expect(isShown(client, view("GoodsGetView"))).toBe(false)
  await opened("GoodsGetView")
  const won = owned(DIAMOND) - before
  const { used } = player.data("rebates")[69]!
  expect(used).toBe(1)
  // The arrow rests on the place that says how much it was.
  const angle = -client.realm.uiMgr.getView("ActivityRebateView")!.need("wheel/arrow").angle - 720
  const place = Math.round(angle / 45) % 8
  const rows = play.world.tables.Lucky_cat_reward.getDatas()!.filter(({ time }) => time === 1)
  expect((60 * rows[place]!.per) / 10_000).toBe(won)
})

it("opens its boxes one after the other, and one for everybody", async () => {
  await begin(2002)
  client.realm.uiMgr.openView("RechargeGiftView")
  const gifts = await opened("RechargeGiftView")
  tap(client, `${gifts}/tabs/tab2`)
  await play.run(0.5)
  expect(client.realm.ISN("GiftModel").getSheetRed(5)).toBe(1)
  const place = client.realm.ISN("GiftModel").openSheets.findIndex(({ id }) => id === 5)
  tap(client, `${gifts}/body/scroll/view/content/${place}/poster`)
  const boxes = await opened("ActivityPayRebateView")
  tap(client, `${boxes}/free`)
  await play.until("the free box", () => isShown(client, `${boxes}/free/taken`))
  await rest()
  expect(isShown(client, `${boxes}/next/btnGet`)).toBe(false)
  buy(LARGE)
  for (const opened of [1, 2]) {
    await play.until("a box to open", () => isShown(client, `${boxes}/next/btnGet`))
    await rest()
    tap(client, `${boxes}/next/btnGet`)
    await play.until("the box", () => player.data("rebates")[2002]!.opened.length === opened)
    await rest()
  }
  expect(isShown(client, `${boxes}/next/btnGet`)).toBe(false)
  expect(textOf(client, `${boxes}/txtNeed`)).toBe("US$5 more to the next box")
  expect(client.realm.ISN("GiftModel").getSheetRed(5)).toBe(0)
})

it("thanks by the sum and by the day", async () => {
  await begin(3)
  await begin(2)
  client.realm.uiMgr.openView("AccRechargeView")
  const goals = await opened("AccRechargeView")
  const first = `${goals}/scroll/view/content/0`
  expect(textOf(client, `${first}/ProgressBar/schedule`)).toBe("0/1")
  buy(LARGE)
  await play.until("a goal", () => isShown(client, `${first}/btnGet`))
  await rest()
  tap(client, `${goals}/tabs/tab1`)
  await play.run(0.5)
  expect(textOf(client, `${first}/ProgressBar/schedule`)).toBe("5/5")
  const before = owned(DIAMOND)
  tap(client, `${first}/btnGet`)
  await play.until("its thanks", () => owned(DIAMOND) === before + 100)
  await rest()
  tap(client, `${goals}/tabs/tab2`)
  await play.run(0.5)
  buy(SMALL)
  await rest()
  // A day counts once.
  expect(textOf(client, `${first}/ProgressBar/schedule`)).toBe("1/1")
  expect(textOf(client, `${goals}/scroll/view/content/1/ProgressBar/schedule`)).toBe("1/2")
})
