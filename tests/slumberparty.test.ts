/*
 * Plays the slumber party event through its draw, fight and store screens. Each test enters anew
 * and uses enter to start the event, stock the bag and open a screen by its icon. Commands and
 * direct changes to the world then bring the rare moments within reach: the guaranteed prize, the
 * boss's next level and the end of the event. Bag, red dots and tips show the outcome.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { Texts } from "../build/generated/texts"
import { ActivityState, ActivityType } from "../src/config/contract/activities"
import type { ViewName } from "../src/ui/view/enterViews"
import { editionsOf } from "../world/activities"
import {
  client,
  close,
  collectTips,
  enterEachTest,
  inBag,
  open,
  opened,
  play,
  player,
  press,
  redDot,
} from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

const dot = (icon: number) => redDot(`MainIcon/${icon}`)
/** Starts the event, adds goods and opens a screen by its icon. */
const enter = async (icon: number, name: ViewName, goods: Record<number, number>) => {
  play.world.command(player, `event ${ActivityType.OpenGaCha} 7`)
  // The goods are added before the screen opens, so it starts with them.
  for (const [gtid, count] of Object.entries(goods)) play.world.command(player, `add ${gtid} ${count}`)
  await press(`${view("MainView")}/iconRoot/icon${icon}`)
  await opened(name)
}

it("presents the guaranteed grand prize on its own screen, and pays the reward for ten draws", async () => {
  await enter(2004, "SlumberPartyView", { [Goods.BedtimeStory]: 10 })
  // Moves the draw counter up so that the guaranteed prize falls within the next ten draws.
  player.data("drawPools")[2004]!.count = 70
  const party = view("SlumberPartyView")
  // With this value the sleeping bag contains slippers, not tickets.
  const { random } = Math
  Math.random = () => 0.3
  tap(client, `${party}/draw10`)
  await play.until("the animation", () => isShown(client, `${party}/skip`))
  // The draw is decided once the animation shows, so the real function returns here and the rest
  // of the test runs with it.
  Math.random = random
  await play.run(3)
  tap(client, `${party}/skip`)
  await opened("GoodsGetView2")
  // The grand prize comes alone. The window with the other goods may open only after the first has
  // been closed by a tap.
  expect(isShown(client, view("GoodsGetView"))).toBe(false)
  tap(client, `${view("GoodsGetView2")}/imgMask`)
  await opened("GoodsGetView")
  // The sleeping bag is converted into its contents at once. Prizes can contain tickets, twenty at a time.
  expect([inBag(Goods.BedtimeStory) % 20, inBag(Goods.SleepingBag)]).toEqual([0, 0])
  await close("GoodsGetView")

  const before = inBag(Goods.Pillow)
  tap(client, `${party}/scroll/view/content/0`)
  await opened("GoodsGetView")
  // The first entry is the reward for ten draws. It pays ten pillows.
  expect(inBag(Goods.Pillow)).toBe(before + 10)
  await close("GoodsGetView")
  // Without tickets the button opens the gift packs.
  play.world.command(player, `add ${Goods.BedtimeStory} ${-inBag(Goods.BedtimeStory)}`)
  tap(client, `${party}/draw1`)
  await opened("SlumberPartyGiftView")
})

it("throws pillows until the boss reaches the next level, and claims a reward", async () => {
  await enter(18, "SlumberPartyFightView", { [Goods.Pillow]: 15 })
  const fight = view("SlumberPartyFightView")
  // Brings the boss close to the next level, so that ten more throws reach it. These 95 do not
  // count as the hero's own, whose count below is 10. Of the 15 pillows, 5 remain.
  play.world.command(player, "pillows 95")
  tap(client, `${fight}/btnTen`)
  await play.until("the next level", () => textOf(client, `${fight}/health/level/txtLevel`) === "Lev. 2")
  expect([textOf(client, `${fight}/own/txtCount`), inBag(Goods.Pillow)]).toEqual(["10", 5])
  await play.until("two rewards on both icons of the event", () => dot(18) === 2 && dot(2004) >= 2)
  await play.run(2.5)
  const tips = collectTips()
  // Five pillows are too few for ten throws: one tip appears and none is spent.
  tap(client, `${fight}/btnTen`)
  await play.run(0.3)
  expect([tips.length, inBag(Goods.Pillow)]).toEqual([1, 5])

  tap(client, `${fight}/own/scroll/view/content/0`)
  await play.until("the reward", () => inBag(Goods.Slipper) === 5)
  // Two rewards were waiting, and one has been claimed.
  await play.until("a lower red dot", () => dot(18) === 1)
  await close("GoodsGetView")
  expect(textOf(client, `${fight}/own/scroll/view/content/0/txtPoint`)).toBe(client.realm.GetLanguage(Texts.Claimed))

  // The sources of pillows lead to the event's store.
  await open("ItemGetWayView", Goods.Pillow)
  tap(client, `${view("ItemGetWayView")}/scroll/view/content/0/btnGo`)
  await opened("SlumberPartyStoreView")
})

it("refuses draws and throws after the end of the event, but keeps the store open", async () => {
  await enter(18, "SlumberPartyFightView", { [Goods.Pillow]: 15, [Goods.BedtimeStory]: 5 })
  // Ends both parts of the event at the current time of the world. The wait that follows is needed
  // because the client learns of it later.
  for (const type of [18, 2004]) editionsOf(play.world)[type]!.show = play.world.seconds()
  await play.until(
    "the end",
    () =>
      client.realm.ISN("ActivityDataCache").GetActivityInfo(ActivityType.OpenGaCha)?.state === ActivityState.EndShow,
  )
  const tips = collectTips()
  tap(client, `${view("SlumberPartyFightView")}/btnTen`)
  await play.run(0.3)
  await open("SlumberPartyView")
  tap(client, `${view("SlumberPartyView")}/draw1`)
  await play.run(0.3)
  // One tip comes from the throw and one from the draw. The goods are still complete, so neither
  // has cost anything.
  expect([tips, inBag(Goods.Pillow), inBag(Goods.BedtimeStory)]).toEqual([
    Array(2).fill(client.realm.GetLanguage(Texts.TimeIsUp)),
    15,
    5,
  ])

  // The store still sells goods that are useful after the event.
  await open("SlumberPartyStoreView", ActivityType.OpenGaCha)
  const shelves = `${view("SlumberPartyStoreView")}/scroll/view/content`
  // Reads the first card on each of the first two shelves.
  expect([0, 1].map(shelf => textOf(client, `${shelves}/${shelf}/cards/card/txtName`))).toEqual([
    "Blank scroll",
    "Down feather",
  ])
})
