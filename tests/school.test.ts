/*
 * Plays through the school event on its real screens, once while it runs and once before it
 * begins. Each test enters anew, is raised to level 12, and starts the event with a command to the
 * world. From the hub screen the buttons lead to the wheel, the pass and the store, and the red
 * dots and the bag show what each step has changed.
 */
import { beforeEach, expect, it } from "vitest"
import { Texts } from "../build/generated/texts"
import { SchoolGoods } from "../src/game/activity/school/SchoolDefine"
import { client, close, collectTips, enterEachTest, inBag, open, opened, play, player, redDot } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

enterEachTest()
beforeEach(async () => {
  play.world.command(player, "level 12")
  await play.run(1)
})

const hub = view("ActivitySchoolView")

it("draws at the wheel, and claims a level reward of the pass that the draws have filled", async () => {
  play.world.command(player, "event 29 7")
  // Exactly the price of one tenfold draw, so that no ticket is left afterwards.
  play.world.command(player, `add ${SchoolGoods.Ticket} 10`)
  await opened("ActivitySchoolPopView")
  const poster = view("ActivitySchoolPopView")
  expect(textOf(client, `${poster}/land/gift0/txtName`)).toContain("gown")
  tap(client, `${poster}/btnGo`)
  await opened("ActivitySchoolView")
  expect([redDot("school_turn"), redDot("school_pass"), redDot("school_store")]).toEqual([1, 1, 1])

  tap(client, `${hub}/btnTurn`)
  await opened("ActivitySchoolTurnView")
  tap(client, `${view("ActivitySchoolTurnView")}/draw10`)
  await play.until("the animation", () => isShown(client, `${view("ActivitySchoolTurnView")}/skip`))
  await play.run(0.5)
  // During a draw, the close button only ends the animation.
  tap(client, `${view("ActivitySchoolTurnView")}/btnClose`)
  await play.until("the prizes", () => isShown(client, view("GoodsGetView")) || isShown(client, view("GoodsGetView2")))
  // Which of these windows appear depends on the prizes, so the list names them all. The wheel
  // comes last, which leads back to the hub.
  for (const name of ["GoodsGetView2", "PlayerSkinGetView", "GoodsGetView", "ActivitySchoolTurnView"] as const)
    await close(name)
  // Ten draws bring ten stars, which are 100 points of the pass: two more levels.
  expect([
    inBag(SchoolGoods.Ticket),
    inBag(SchoolGoods.PassItem),
    redDot("school_pass"),
    redDot("school_turn"),
  ]).toEqual([0, 0, 1, 1])

  tap(client, `${hub}/btnPass`)
  await opened("ActivitySchoolPassView")
  // Taken before the claim, since the draws may have brought coins already.
  const before = inBag(SchoolGoods.Coin)
  tap(client, `${view("ActivitySchoolPassView")}/scroll/view/content/0/tracks/track0/cells/item0`)
  await play.until("its reward", () => inBag(SchoolGoods.Coin) > before)
  await close("GoodsGetView")
  await close("ActivitySchoolPassView")

  tap(client, `${hub}/btnStore`)
  await opened("ActivitySchoolStoreView")
  // The dot was 1 on the hub. Opening the store is enough to clear it.
  expect(redDot("school_store")).toBe(0)
})

it("opens only the store before the event begins", async () => {
  const tips = collectTips()
  // The additional 1 at the end, absent in the other test, makes the event visible but not yet
  // begun.
  play.world.command(player, "event 29 7 1")
  await play.run(1)
  await open("ActivitySchoolView")
  expect(redDot("school_store")).toBe(1)
  for (const button of ["btnTurn", "btnPass", "btnTask", "btnGift"]) {
    tap(client, `${hub}/${button}`)
    await play.run(0.2)
  }
  // One tip for each of the four buttons and no other. The store button is tapped only afterwards.
  expect(tips).toEqual(Array(4).fill(client.realm.GetLanguage(Texts.NotBegun)))
  expect(nodeAt(client, view("ActivitySchoolPopView"))).toBe(null)
  tap(client, `${hub}/btnStore`)
  await opened("ActivitySchoolStoreView")
})
