import { afterEach, beforeEach, expect, it } from "vitest"
import type { ViewName } from "../src/ui/view/enterViews"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const FESTIVAL = 49
const [DIAMOND, CANDLE, SWEET, SEED] = [2, 1058, 1059, 1060]
const WHEEL = 53

let play: Play
let client: TestClient
/** The festival announces itself, and leads to its hub. */
beforeEach(async () => {
  play = await Play.start()
  const { saved } = play.world.addHero("anna")
  saved.goods[3] = 200_000
  Object.assign(saved.goods, { [CANDLE]: 10, [SWEET]: 100, [SEED]: 10 })
  client = await enterAs(play, "anna")
  client.realm.GlobalDefine.ENABLE_SDK = 1
  await play.run(1)
  play.world.command(play.player, `event ${FESTIVAL} 7`)
  await shown("ActivityHalloweenPopView")
  tap(client, `${view("ActivityHalloweenPopView")}/btnGo`)
  await shown("ActivityHalloweenView")
})
afterEach(() => play.stop())

const shown = async (name: ViewName) => {
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
}
const enter = async (button: string, name: ViewName) => {
  tap(client, `${view("ActivityHalloweenView")}/${button}`)
  await shown(name)
}
const close = async (...names: ViewName[]) => {
  for (const name of names) client.realm.uiMgr.close(name)
  await play.run(0.5)
}
const owned = (gtid: number) => play.player.saved.goods[gtid] ?? 0

it("lets the grand prize be chosen, which the wheel then pays", async () => {
  await enter("btnTurn", "ActivityHalloweenTurnView")
  const wheel = view("ActivityHalloweenTurnView")
  await play.until("the call to choose", () => isShown(client, `${wheel}/choose/red`))
  tap(client, `${wheel}/choose`)
  await shown("ActivityHalloweenTurnTipsView")
  tap(client, `${view("ActivityHalloweenTurnTipsView")}/options/option3`)
  await play.until("the choice", () => play.player.data("drawPools")[WHEEL]!.choices[5301] === 3)
  await play.run(0.5)
  await close("ActivityHalloweenTurnTipsView")
  expect(isShown(client, `${wheel}/choose/red`)).toBe(false)
  // The next draws are the last in which it has to come.
  play.player.data("drawPools")[WHEEL]!.count = 115
  const before = owned(DIAMOND)
  tap(client, `${wheel}/draw10`)
  await play.until("the spin", () => isShown(client, `${wheel}/skip`))
  tap(client, `${wheel}/skip`)
  await shown("GoodsGetView2")
  await close("GoodsGetView2")
  await shown("GoodsGetView")
  expect(owned(DIAMOND)).toBeGreaterThanOrEqual(before + 1500)
  expect(owned(SEED)).toBe(20)
})

it("has a cart, a pass, tasks, a gift and the bead game behind its hub", async () => {
  await enter("btnStore", "ActivityHalloweenStoreView")
  tap(client, `${view("ActivityHalloweenStoreView")}/scroll/view/content/0/cards/card/btnBuy`)
  await shown("MallTipsView")
  tap(client, `${view("MallTipsView")}/btnBuy`)
  await play.until("a candle", () => owned(CANDLE) === 11)
  await play.run(1)
  await close("GoodsGetView", "MallTipsView", "ActivityHalloweenStoreView")

  await enter("btnPass", "ActivityHalloweenPassView")
  tap(client, `${view("ActivityHalloweenPassView")}/progress/purse/item`)
  await shown("ItemUseView")
  tap(client, `${view("ItemUseView")}/btnAddTen`)
  tap(client, `${view("ItemUseView")}/btnUse`)
  const points = `${view("ActivityHalloweenPassView")}/progress/level/txtLevel`
  await play.until("two levels", () => textOf(client, points) === "100")
  await close("ItemUseView", "ActivityHalloweenPassView")

  await enter("btnTask", "ActivityHalloweenTaskView")
  const row = `${view("ActivityHalloweenTaskView")}/scroll/view/content/1`
  play.player.data("task").seconds += 3600
  await play.until("an hour", () => isShown(client, `${row}/btnGet`))
  tap(client, `${row}/btnGet`)
  await play.until("the reward", () => owned(SWEET) === 90)
  await play.run(1)
  await close("GoodsGetView", "ActivityHalloweenTaskView")

  await enter("btnGift2", "ActivityHalloweenGiftView")
  expect(client.realm.ISN("RedPointMgr").getRedNum("halloween_gift")).toBe(0)
  await close("ActivityHalloweenGiftView")
  await enter("btnRank", "ActivityAutumnRankView")
  await play.until("a place", () => textOf(client, `${view("ActivityAutumnRankView")}/content/meRank/rank`) !== "")
  await close("ActivityAutumnRankView")
  await enter("btnGame", "ActivityHalloweenGameMainView")
})

it("shows its gift a day before, but says when it is sold", async () => {
  play.world.command(play.player, `event ${FESTIVAL} 7 1`)
  await play.until("the announcement", () => client.realm.ISN("ActivityDataCache").GetActivityInfo(55)?.state === 1)
  await enter("btnGift2", "ActivityHalloweenGiftView")
  const tips: string[] = []
  client.realm.ISN("MessageView").showFlyTip = text => void tips.push(text)
  tap(client, `${view("ActivityHalloweenGiftView")}/scroll/view/content/0/pack/btnBuy`)
  expect(tips).toEqual([expect.stringMatching(/^Begins in 23h/)])
})
