/*
 * Checks the draw pools of several events: how prizes are presented, what happens without enough
 * tickets or without an answer, and how chances and the chosen grand prize are displayed. Each
 * test begins with visit, which opens the event on the server, waits for the client to learn of it
 * and enters by the icon. The tests then tap the pool's nodes and steer the outcome through the
 * server's stored pool data, so the entry for a pool must exist before they change it.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { Texts } from "../build/generated/texts"
import { ActivityState, ActivityType } from "../src/config/contract/activities"
import type { Sprite } from "../src/engine/components/Sprite"
import type { ViewName } from "../src/ui/view/enterViews"
import { client, close, collectTips, enterEachTest, opened, owned, play, player, press } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf, view } from "./harness/screen"

// The 21 tickets cover a single draw or one set of ten in each test.
enterEachTest("anna", { [Goods.CarnivalTicket]: 21 })
beforeEach(async () => {
  await play.run(1)
})

/** Opens a pool by its icon. */
const visit = async (type: number, name: ViewName) => {
  // The command acts on the server, so the wait below is needed until the client's own activity
  // data says that the event is open.
  play.world.command(player, `event ${type} 5`)
  await play.until(
    "the opening",
    () => client.realm.ISN("ActivityDataCache").GetActivityInfo(type)?.state === ActivityState.Open,
  )
  client.realm.ISN("MainViewModel").openEvent(type)
  await opened(name)
  return view(name)
}
/** Makes the next draw give the grand prize. */
const guaranteeGrandPrize = (type: number) => {
  // Sets the count that decides when the grand prize is due. The pool's entry has to exist, so
  // this comes after visit.
  player.data("drawPools")[type]!.since = 100
}

it.each([
  [5, "HorseCarnivalView", "HorseGetView"],
  [15, "ActivityArtifactView", "ArtifactGetView"],
  [16, "ActivityArtifactView", "ArtifactGetView"],
  [17, "ActivityFateView", "FateNewView"],
] as const)("presents the grand prize of pool %i before the list of rewards", async (type, name, stage) => {
  const pool = await visit(type, name)
  guaranteeGrandPrize(type)
  tap(client, `${pool}/draw1`)
  await play.until("the animation", () => isShown(client, `${pool}/skip`))
  // The ticket is already gone while the animation runs, 21 - 1 = 20, so skipping has no influence
  // on the price.
  expect(owned(Goods.CarnivalTicket)).toBe(20)
  tap(client, `${pool}/skip`)
  await opened(stage)
  // The list of rewards has to wait until the window for the grand prize is closed.
  expect(isShown(client, view("GoodsGetView"))).toBe(false)
  client.realm.uiMgr.close(stage)
  await opened("GoodsGetView")
})

it("stops at each of ten prizes, and opens the gift packs if there are too few tickets", async () => {
  const pool = await visit(5, "HorseCarnivalView")
  tap(client, `${pool}/draw10`)
  await play.until("the animation", () => isShown(client, `${pool}/skip`))
  // The animation is still running after 24 seconds, because it pauses at each prize instead of
  // going straight to the end.
  await play.run(24)
  expect(isShown(client, `${pool}/skip`)).toBe(true)
  await play.until("the last stop", () => !isShown(client, `${pool}/skip`))
  expect(player.data("drawPools")[5]!.count).toBe(10)
  await play.run(1)
  await close("GoodsGetView2", "HorseGetView", "GoodsGetView")
  // The draws can have given tickets.
  player.saved.goods[Goods.CarnivalTicket] = 1
  play.world.command(player, `add ${Goods.CarnivalTicket} 1`)
  await play.run(0.5)
  tap(client, `${pool}/draw10`)
  await opened("HorseCarnivalGiftView")

  // Some pools have no packs.
  await close("HorseCarnivalGiftView")
  // Hides the node of the gift packs, which makes this pool behave like one that has none: a
  // message appears instead of the gift view.
  nodeAt(client, `${pool}/packs`)!.active = false
  const tips = collectTips()
  await press(`${pool}/draw10`)
  expect(tips).toEqual([client.realm.GetLanguage(Texts.TooLittle)])
})

it.each([
  ["stays open until a late answer", { answerDelay: 2000 }, true],
  ["can be closed after 3 s without an answer", { silent: true }, false],
])("%s to a draw", async (_, levers, isAnswered) => {
  const pool = await visit(5, "HorseCarnivalView")
  // Applied after the visit, so the delay or silence affects the draw and not the opening of the
  // pool.
  Object.assign(play.world.levers, levers)
  tap(client, `${pool}/draw1`)
  // This tap follows the draw at once and must have no effect while the answer is pending.
  tap(client, `${pool}/btnClose`)
  await play.run(2.5)
  expect([isShown(client, pool), isShown(client, `${pool}/skip`)]).toEqual([true, isAnswered])
  // Brings the total to 3.2 s, past the limit of 3 s. Without an answer the view can now be
  // closed; with one, the animation is running and keeps it open.
  await play.run(0.7)
  tap(client, `${pool}/btnClose`)
  await play.run(0.5)
  expect(isShown(client, pool)).toBe(isAnswered)
})

it("lists chances without the limited prizes that are used up", async () => {
  const pool = await visit(5, "HorseCarnivalView")
  const best = `${view("HorseCarnivalTipsView")}/tiers/scroll/view/content/0/txtShare`
  // The first case has no wins; in the second, prizes 508 and 514 have been won three and five
  // times, which uses them up. The share of the first tier then falls from 3.30% to 0.51%.
  const wins: Record<number, number>[] = [{}, { 508: 3, 514: 5 }]
  const shares: (string | undefined)[] = []
  for (const won of wins) {
    player.data("drawPools")[5]!.won = won
    // The wins were written on the server, so the client has to request the pool again before it
    // shows new chances.
    client.realm.ISN("HorseCarnivalControl").send_24_16(ActivityType.HorseCarnival)
    await play.run(0.5)
    tap(client, `${pool}/rates`)
    await opened("HorseCarnivalTipsView")
    shares.push(textOf(client, best))
    await close("HorseCarnivalTipsView")
  }
  expect(shares).toEqual(["3.30%", "0.51%"])
})

it("lets the player choose the grand prize after ten draws", async () => {
  const pool = await visit(17, "ActivityFateView")
  tap(client, `${pool}/choose`)
  await opened("HorseCarnivalSelectView")
  const choice = view("HorseCarnivalSelectView")
  // No draws have been made yet, so this tap must leave the choice locked. The same tap works
  // after ten draws.
  tap(client, `${choice}/options/option3`)
  await play.run(0.5)
  expect(isShown(client, `${choice}/note/lock`)).toBe(true)
  await close("HorseCarnivalSelectView")
  tap(client, `${pool}/toggle`)
  tap(client, `${pool}/draw10`)
  await play.until("ten draws", () => player.data("drawPools")[17]?.count === 10)
  await play.run(1)
  for (const name of ["FateNewView", "GoodsGetView2", "GoodsGetView"] as const) {
    await close(name)
  }
  tap(client, `${pool}/choose`)
  await opened("HorseCarnivalSelectView")
  expect(isShown(client, `${choice}/options/option1/chosen`)).toBe(true)
  // Reads the frame object of the icon. The check that the first one exists matters, because a
  // missing icon would also differ from a later frame.
  const choiceIcon = () => part<Sprite>(client, `${pool}/choose/imgIcon`, "frame")?.frame
  const first = choiceIcon()
  expect(first).toBeTruthy()
  tap(client, `${choice}/options/option3`)
  await play.until("the other prize", () => isShown(client, `${choice}/options/option3/chosen`))
  await close("HorseCarnivalSelectView")
  expect(choiceIcon()).not.toBe(first)
  // Forces the grand prize, so the next draw reveals whether the server uses the new choice and
  // not the default first option.
  guaranteeGrandPrize(17)
  tap(client, `${pool}/draw1`)
  await opened("WingGetView")
  expect(textOf(client, `${view("WingGetView")}/txtName`)).toBe("Last Leaf")
})
