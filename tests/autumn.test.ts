/*
 * Plays the autumn festival from its hub: tasks, store, pass, wheel, ranks, riddles and a hidden
 * target. `visit` starts the event and opens the hub, and `enter` goes on from there to one of its
 * windows. The amounts expected later follow from the goods that the player enters with, 100 coins
 * and 10 pass items. Most checks wait for the goods or the saved data to change, and then look at
 * what the window shows.
 */
import { beforeEach, expect, it } from "vitest"
import { ActivityState, ActivityType } from "../src/config/contract/activities"
import { AutumnGoods } from "../src/config/contract/eventGoods"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { ViewName } from "../src/ui/view/enterViews"
import { client, close, enterEachTest, opened, owned, play, player, press } from "./harness/game"
import { isShown, tap, textOf, view, yes } from "./harness/screen"

enterEachTest("anna", { [ItemIdDefine.Experience]: 200_000, [AutumnGoods.Coin]: 100, [AutumnGoods.PassItem]: 10 })
beforeEach(async () => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  play.world.command(player, "level 12")
  await play.run(1)
})

/** Starts the festival and opens its hub. */
const visit = async () => {
  play.world.command(player, `event ${ActivityType.Autumn} 7`)
  // The hub can only be opened once the client knows that the event is open, which takes a moment
  // after the command.
  await play.until(
    "the opening",
    () => client.realm.ISN("ActivityDataCache").GetActivityInfo(ActivityType.Autumn)?.state === ActivityState.Open,
  )
  client.realm.ISN("MainViewModel").openEvent(ActivityType.Autumn)
  await opened("ActivityAutumnView")
}
const enter = async (button: string, name: ViewName) => {
  tap(client, `${view("ActivityAutumnView")}/${button}`)
  await opened(name)
}

it("opens tasks from the hub and pays their rewards once", async () => {
  await visit()
  await enter("btnTask", "ActivityAutumnTaskView")
  const row = `${view("ActivityAutumnTaskView")}/scroll/view/content/1`
  expect(isShown(client, `${row}/btnGet`)).toBe(false)
  // Adds an hour of play in the player's record, more than the half hour that this task asks for.
  player.data("task").seconds += 3600
  await play.until("half an hour", () => isShown(client, `${row}/btnGet`))
  tap(client, `${row}/btnGet`)
  await play.until("the reward", () => owned(1043) > 0)
  await play.run(1)
  // The button is gone after the payment, so the reward can't be claimed again.
  expect(isShown(client, `${row}/btnGet`)).toBe(false)
})

it("sells goods for the event's currency until the event ends", async () => {
  await visit()
  await enter("btnStore", "ActivityAutumnStoreView")
  tap(client, `${view("ActivityAutumnStoreView")}/scroll/view/content/0/cards/card/btnBuy`)
  await opened("MallTipsView")
  tap(client, `${view("MallTipsView")}/btnBuy`)
  await play.until("the ticket", () => owned(AutumnGoods.Ticket) === 1)
  // The ticket costs 20 of the 100 coins.
  expect(owned(AutumnGoods.Coin)).toBe(80)
  play.world.command(player, `event ${ActivityType.Autumn} 0`)
  // The store stays open when the event ends, and its clock has to say so.
  await play.until(
    "the end",
    () => textOf(client, `${view("ActivityAutumnStoreView")}/top/time/txtTime`) === "Time is up",
  )
})

it("exchanges sprigs for pass levels, and pays level rewards and milestones", async () => {
  await visit()
  await enter("btnPass", "ActivityAutumnPassView")
  const pass = view("ActivityAutumnPassView")
  client.realm.uiMgr.getView("ActivityAutumnPassView")!.ladder.list.scrollTo(10, 0)
  await play.run(0.2)
  // Checked before any level is bought: row 10 can still be opened, while row 9 already has its
  // mark.
  expect(isShown(client, `${pass}/scroll/view/content/10/boxRow/box/btnOpen`)).toBe(true)
  expect(isShown(client, `${pass}/scroll/view/content/9/mark`)).toBe(true)
  // Back to the top, because the reward tapped below is in the first row.
  client.realm.uiMgr.getView("ActivityAutumnPassView")!.ladder.list.scrollTo(0, 0)
  tap(client, `${pass}/progress/purse/item`)
  await opened("ActivityAutumnPassSendView")
  tap(client, `${view("ActivityAutumnPassSendView")}/btnAddTen`)
  tap(client, `${view("ActivityAutumnPassSendView")}/btnUse`)
  await play.until("two levels", () => textOf(client, `${pass}/progress/level/txtLevel`) === "100")
  tap(client, `${pass}/scroll/view/content/0/tracks/track0/cells/item0`)
  // The reward adds 10 to the 100 coins from the start.
  await play.until("ten cakes", () => owned(AutumnGoods.Coin) === 110)
  await play.run(1)
  // The reward window would cover the milestones.
  await close("GoodsGetView")
  tap(client, `${pass}/milestones/box0/itemGrid`)
  await play.until("the milestone", () => player.data("pass")[6]!.milestones.length === 1)
})

it("draws from the wheel for tickets, and opens the packs if there are too few", async () => {
  play.world.command(player, `add ${AutumnGoods.Ticket} 11`)
  await visit()
  await enter("btnWheel", "ActivityAutumnTurnView")
  const wheel = view("ActivityAutumnTurnView")
  tap(client, `${wheel}/draw10`)
  // Tapped while the ten draws are under way. It must do nothing, although the eleventh ticket
  // would pay for it.
  tap(client, `${wheel}/draw1`)
  await play.until("the spin", () => isShown(client, `${wheel}/skip`))
  // Of the 11 tickets one must be left. There can be more, as the wheel may pay out tickets
  // itself.
  expect(owned(AutumnGoods.Ticket)).toBeGreaterThanOrEqual(1)
  await play.run(3)
  tap(client, `${wheel}/skip`)
  await play.until("the prizes", () => isShown(client, view("GoodsGetView")) || isShown(client, view("GoodsGetView2")))
  // Exactly 10 shows that the second tap didn't draw.
  expect(player.data("drawPools")[38]!.count).toBe(10)
  client.realm.uiMgr.close("GoodsGetView2")
  await play.run(1)
  await close("GoodsGetView")
  tap(client, `${wheel}/scroll/view/content/0/itemGrid`)
  await play.until("the reward for ten draws", () => player.data("drawPools")[38]!.paid.length === 1)
  await play.run(1)
  await close("GoodsGetView")
  // Too few tickets are left for ten draws, so the packs open instead.
  tap(client, `${wheel}/draw10`)
  await opened("HorseCarnivalGiftView")
})

it("shows the player's rank and the prizes", async () => {
  await visit()
  // Raises the player's score in the pass far enough for the first place, before the ranks are
  // requested.
  play.world.command(player, "pass 6 100000")
  await enter("btnRank", "ActivityAutumnRankView")
  const ranks = view("ActivityAutumnRankView")
  await play.until("the first place", () => textOf(client, `${ranks}/content/meRank/place/txtPlace`) === "1")
  tap(client, `${ranks}/content/tabs/tab1`)
  await play.run(0.5)
  expect(isShown(client, `${ranks}/content/prizes/view/content/0`)).toBe(true)
})

it("accepts one answer per riddle", async () => {
  await visit()
  await enter("btnRiddles", "ActivityAutumnRiddlesView")
  const riddles = view("ActivityAutumnRiddlesView")
  // Read anew on each call, so that the wait below sees the answer as soon as it is saved.
  const answers = () => player.edition("autumnRiddles", ActivityType.AutumnRiddles).answers
  // The second riddle is still locked: the tap doesn't select it.
  tap(client, `${riddles}/slips/view/content/1`)
  tap(client, `${riddles}/answers/answer1`)
  tap(client, `${riddles}/btnAnswer`)
  await play.run(0.5)
  tap(client, yes)
  // The answer belongs to the first riddle, 3501, so the tap on the locked one changed nothing.
  // Answers are saved counting from 1: `answer1` is the second one and is stored as 2.
  await play.until("the answer", () => answers()[3501] === 2)
  // Even a wrong answer earns 10 coins. Afterwards it is marked as wrong, and btnAnswer is gone,
  // so there is no second try.
  await play.until("thanks for guessing", () => owned(AutumnGoods.Coin) === 110)
  expect(isShown(client, `${riddles}/answers/answer1/wrong`)).toBe(true)
  expect(isShown(client, `${riddles}/btnAnswer`)).toBe(false)
})

it("shows a hidden target on its screen while no other window covers it", async () => {
  await visit()
  client.realm.uiMgr.close("ActivityAutumnView")
  // Closing the hub brings up this window, which has to be closed too before the target can show.
  await opened("ActivityAutumnPopView")
  client.realm.uiMgr.close("ActivityAutumnPopView")
  const hare = view("ActivityAutumnFindIcon")
  client.realm.uiMgr.openView("MailView")
  await play.until("the hare", () => isShown(client, `${hare}/thing`))
  // Any window above the mail must hide the hare, and closing it must bring the hare back for the
  // tap below.
  client.realm.uiMgr.openView("ItemUseView", 1001)
  await play.until("its hiding", () => !isShown(client, hare))
  client.realm.uiMgr.close("ItemUseView")
  await press(`${hare}/thing`)
  // The find pays 20 coins on top of the 100, and the hare doesn't return although the mail is
  // still open.
  await play.until("the find", () => owned(AutumnGoods.Coin) === 120)
  await play.run(0.5)
  expect(isShown(client, hare)).toBe(false)
})
