import { beforeEach, expect, it } from "vitest"
import type { ViewName } from "../src/ui/view/enterViews"
import { editionsOf } from "../world/activities"
import { client, enterEachTest, opened, play, player } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

const [STORY, SLIPPER, PILLOW, BAG] = [1028, 1029, 1030, 29281]
const owned = (gtid: number) => client.realm.ISN("BagModel").getGoodsCountByGoodsGtid(gtid)
const dot = (icon: number) => client.realm.ISN("RedPointMgr").getRedNum(`MainIcon/${icon}`)
/** Begins the party and goes in by its icon. */
const enter = async (icon: number, name: ViewName, goods: Record<number, number>) => {
  play.world.command(player, "event 2004 7")
  for (const [gtid, count] of Object.entries(goods)) play.world.command(player, `add ${gtid} ${count}`)
  await play.until("its icon", () => isShown(client, `${view("MainView")}/iconRoot/icon${icon}`))
  await play.run(0.5)
  tap(client, `${view("MainView")}/iconRoot/icon${icon}`)
  await opened(name)
}

it("draws until the sleeping bag is sure, shows it by itself, and pays for ten draws", async () => {
  await enter(2004, "SlumberPartyView", { [STORY]: 10 })
  player.data("drawPools")[2004]!.count = 70
  const party = view("SlumberPartyView")
  // Slippers are in the bag, not more stories.
  const { random } = Math
  Math.random = () => 0.3
  tap(client, `${party}/draw10`)
  await play.until("the light", () => isShown(client, `${party}/skip`))
  Math.random = random
  await play.run(3)
  tap(client, `${party}/skip`)
  await opened("GoodsGetView2")
  expect(isShown(client, view("GoodsGetView"))).toBe(false)
  tap(client, `${view("GoodsGetView2")}/imgMask`)
  await opened("GoodsGetView")
  // It is unpacked at once. Stories are among the prizes, twenty at a time.
  expect([owned(STORY) % 20, owned(BAG)]).toEqual([0, 0])
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)

  const before = owned(PILLOW)
  tap(client, `${party}/scroll/view/content/0`)
  await opened("GoodsGetView")
  expect(owned(PILLOW)).toBe(before + 10)
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)
  // Without tickets the gifts open.
  play.world.command(player, `add ${STORY} ${-owned(STORY)}`)
  tap(client, `${party}/draw1`)
  await opened("SlumberPartyGiftView")
})

it("throws pillows until the guest gives in, and is paid for it by the realm", async () => {
  await enter(18, "SlumberPartyFightView", { [PILLOW]: 15 })
  const fight = view("SlumberPartyFightView")
  play.world.command(player, "pillows 95")
  tap(client, `${fight}/btnTen`)
  await play.until("the next level", () => textOf(client, `${fight}/health/level/txtLevel`) === "Lev. 2")
  expect([textOf(client, `${fight}/own/txtCount`), owned(PILLOW)]).toEqual(["10", 5])
  await play.until("two rewards", () => dot(18) === 2)
  await play.run(2.5)
  const tips: string[] = []
  client.realm.ISN("MessageView").showFlyTip = text => void tips.push(text)
  tap(client, `${fight}/btnTen`)
  await play.run(0.3)
  expect([tips.length, owned(PILLOW)]).toEqual([1, 5])

  tap(client, `${fight}/own/scroll/view/content/0`)
  await play.until("slippers", () => owned(SLIPPER) === 5)
  await play.until("one dot less", () => dot(18) === 1)
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)
  expect(textOf(client, `${fight}/own/scroll/view/content/0/txtPoint`)).toBe(client.realm.GetLanguage(200314))

  // Slippers and pillows lead to the kitchen where they are traded.
  client.realm.uiMgr.openView("ItemGetWayView", PILLOW)
  await opened("ItemGetWayView")
  tap(client, `${view("ItemGetWayView")}/scroll/view/content/0/btnGo`)
  await opened("SlumberPartyStoreView")
})

it("shows how it ended for two days more, but takes neither stories nor pillows", async () => {
  const tips: string[] = []
  await enter(18, "SlumberPartyFightView", { [PILLOW]: 15, [STORY]: 5 })
  for (const type of [18, 2004]) editionsOf(play.world)[type]!.show = play.world.seconds()
  await play.until("the end", () => client.realm.ISN("ActivityDataCache").GetActivityInfo(2004)?.state === 3)
  client.realm.ISN("MessageView").showFlyTip = text => void tips.push(text)
  tap(client, `${view("SlumberPartyFightView")}/btnTen`)
  await play.run(0.3)
  client.realm.uiMgr.openView("SlumberPartyView")
  await opened("SlumberPartyView")
  tap(client, `${view("SlumberPartyView")}/draw1`)
  await play.run(0.3)
  expect([tips, owned(PILLOW), owned(STORY)]).toEqual([Array(2).fill(client.realm.GetLanguage(200026)), 15, 5])

  // Slippers still buy what can be used later.
  client.realm.uiMgr.openView("SlumberPartyStoreView", 2004)
  await opened("SlumberPartyStoreView")
  const shelves = `${view("SlumberPartyStoreView")}/scroll/view/content`
  expect([0, 1].map(shelf => textOf(client, `${shelves}/${shelf}/cards/card/txtName`))).toEqual([
    "Blank scroll",
    "Down feather",
  ])
})
