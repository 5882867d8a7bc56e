/*
 * Plays an event with a line of opponents to beat and offers to buy as a group. The setup sends
 * the bots offline, grows the player, starts the event and leaves its hub open, and the tests go
 * on from there. They act mainly through the client's buttons and check the saved state and the
 * balances in the world as well as the views. To reach rare situations, some write that state or
 * send a server message themselves.
 */
import { beforeEach, expect, it } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import { RobCaseGoods } from "../src/config/contract/eventGoods"
import { ItemIdDefine } from "../src/config/contract/goods"
import { figureOf, headOf } from "../world/character"
import { clearView } from "./harness/boxes"
import { leaveDuel } from "./harness/duel"
import { enterAs } from "./harness/enter"
import { client, close, enterEachTest, opened, play, player, press, redDot } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, textOf, view, yes } from "./harness/screen"

const hub = view("RobCaseView")
const den = view("RobCasePvpView")
const tricks = view("RobCasePvpTipsView")
const rewards = view("GoodsGetView")

/**
 * Read anew on each call, because the midnight test puts a new object in its place.
 */
const hunt = () => player.data("thieves").hunts[121]!

enterEachTest()
beforeEach(async () => {
  play.sendBotsOffline()
  growTo(player, 30, 5)
  play.world.command(player, "event 120 7")
  await play.run(3)
  await clearView(play, client)
  tap(client, `${view("MainView")}/iconRoot/icon120`)
  await play.until("the ruins", () => isShown(client, hub))
  await play.run(0.5)
})

it("lets the player beat an opponent, choose a trick, collect the sweets and meet the next opponent", async () => {
  tap(client, `${hub}/btnPvp`)
  await play.until("the thief", () => isShown(client, `${den}/thief/btnBattle`))
  await play.run(0.5)
  const first = textOf(client, `${den}/thief/txtName`)
  tap(client, `${den}/thief/btnBattle`)
  await leaveDuel(play, client)
  await play.until("the prize", () => isShown(client, rewards))
  expect([player.saved.goods[RobCaseGoods.Coin], player.saved.goods[RobCaseGoods.Ticket]]).toEqual([2, 1])
  client.realm.uiMgr.close("GoodsGetView")
  await press(`${tricks}/scroll/view/content/1`)
  await play.until("the trick", () => hunt().tricks.length === 1)
  await play.run(0.5)
  expect(isShown(client, tricks)).toBe(false)

  // The hub has a red dot until all sweets are collected.
  const dot = () => redDot("robcase_pvp")
  expect(dot()).toBe(1)
  // A tap may collect only part of the sweets, so this repeats until the world no longer counts
  // the opponent as beaten. The rewards window is closed each time before the next tap.
  while (hunt().isBeaten) {
    tap(client, `${den}/thief/btnGet`)
    await play.run(0.5)
    await close("GoodsGetView")
  }
  // The victory gave 2 coins, so the sweets must have added at least 2.
  expect([player.saved.goods[RobCaseGoods.Coin]! >= 4, dot()]).toEqual([true, 0])
  await play.until("the next thief", () => textOf(client, `${den}/thief/txtName`) !== first)
  expect(isShown(client, `${den}/thief/btnBattle`)).toBe(true)
  // After the choice, no tricks are offered until the next victory.
  expect(isShown(client, tricks)).toBe(false)
})

it("replaces an opponent who has won with a weaker one", async () => {
  tap(client, `${hub}/btnPvp`)
  await play.until("the thief", () => isShown(client, `${den}/thief/btnBattle`))
  await play.run(0.5)
  const thief = play.world.people.find(hunt().line[0]!)!
  // The opponent far outgrows the player, whom the setup raised with 30 and 5, so the duel is
  // lost.
  growTo(thief, 90, 10)
  tap(client, `${den}/thief/btnBattle`)
  await leaveDuel(play, client)
  await play.until("the next thief", () => isShown(client, `${den}/thief/btnBattle`))
  await play.run(0.5)
  // A defeat gives no prize and no progress: the hunt stays at chapter 1, with a weaker opponent
  // first in line.
  expect([isShown(client, rewards), hunt().chapter]).toEqual([false, 1])
  expect(play.world.people.find(hunt().line[0]!)!.power).toBeLessThan(thief.power)
})

it("shows new opponents at midnight", async () => {
  // The server names a sixth opponent, but the den has only five.
  const line = Array(6).fill(play.world.people.bots[0]!.id)
  // Chapter 6 lies beyond the five places of the den, so the den is shown as done.
  player.data("thieves").hunts[121] = { chapter: 6, line, isBeaten: false, sweets: 0, offered: [], tricks: [] }
  tap(client, `${hub}/btnPvp`)
  await play.until("an empty den", () => isShown(client, `${den}/done`))
  // Stops 30 seconds before midnight. The run of 60 then crosses it while the den is open, so the
  // view has to renew itself.
  play.time.advance((play.world.midnight(1) - play.world.seconds() - 30) * 1000)
  await play.run(60, 1)
  expect(isShown(client, `${den}/thief/btnBattle`)).toBe(true)
})

it("refunds players who leave a purchase group, and gives the goods once a group is full", async () => {
  // Adds just the difference to 1000, so the balances below can be exact: 1000 - 300 = 700 after
  // joining, and 1000 again after the refund.
  play.world.command(player, `add ${ItemIdDefine.Diamond} ${1000 - player.saved.goods[ItemIdDefine.Diamond]!}`)
  tap(client, `${hub}/btnBuy`)
  const offers = `${view("RobCaseBuyView")}/scroll/view/content`
  const open = async (offer: number) => {
    await press(`${offers}/${offer}/btnBuy`)
    await opened("RobCaseBuyTipsView")
  }
  // The first pause lets the question appear before its button is tapped, and the second lets the
  // world answer.
  const agree = async () => {
    await play.run(0.3)
    tap(client, yes)
    await play.run(0.5)
  }
  await open(1)
  tap(client, `${view("RobCaseBuyTipsView")}/btn1`)
  await agree()
  await play.until("the group", () => isShown(client, `${offers}/1/group/head0`))
  expect([player.saved.goods[ItemIdDefine.Diamond], isShown(client, `${offers}/1/group/head1`)]).toEqual([700, false])
  tap(client, `${offers}/1/btnQuit`)
  await agree()
  expect(player.saved.goods[ItemIdDefine.Diamond]).toBe(1000)

  // The third group has one bot. After the player, another bot completes it.
  await open(1)
  tap(client, `${view("RobCaseBuyTipsView")}/btn2`)
  const groups = `${view("RobCaseBuyInfoView")}/scroll/view/content`
  await press(`${groups}/2/btnJoin`)
  await agree()
  await play.until("the group", () => isShown(client, `${offers}/1/btnShare`))
  tap(client, `${offers}/1/btnShare`)
  await play.until("the goods", () => isShown(client, rewards))
  expect([player.saved.goods[ItemIdDefine.Diamond], player.saved.goods[RobCaseGoods.Ticket]]).toEqual([700, 4])
  await close("GoodsGetView")
  expect(textOf(client, `${offers}/1/txtName`)).toContain("(2/3)")
  expect(nodeAt(client, `${offers}/1/group`)?.active).toBe(false)
})

it("joins a group from its card in the chat", async () => {
  const ben = await enterAs(play, "ben")
  await play.run(1)
  // The setup sent the bots offline, so the other person online is the one who has just entered.
  const guest = play.world.online.find(other => other !== player)!
  play.world.command(guest, `add ${ItemIdDefine.Diamond} 1000`)
  // This comes on top of what each already has, so the guest's payment is checked as a difference
  // of 300.
  play.world.command(player, `add ${ItemIdDefine.Diamond} 1000`)
  const offer = `${view("RobCaseBuyView")}/scroll/view/content/1`
  await press(`${hub}/btnBuy`)
  await press(`${offer}/btnBuy`)
  await press(`${view("RobCaseBuyTipsView")}/btn1`)
  await press(yes)
  await press(`${offer}/btnShare`)
  ben.realm.uiMgr.closeAllView(["BattleHubView"])
  ben.realm.uiMgr.openView("ChatView")
  const card = `${view("ChatView")}/container/content/chatContentView/ScrollView/view/content/0/content/shareContent`
  await play.until("the card", () => isShown(ben, card))
  await play.run(0.5)
  const before = guest.saved.goods[ItemIdDefine.Diamond]!
  tap(ben, card)
  await play.run(0.5)
  tap(ben, yes)
  await play.run(0.5)
  expect(guest.saved.goods[ItemIdDefine.Diamond]).toBe(before - 300)
  // A bot completes the group, and both players get the goods.
  await play.until("the goods", () => guest.saved.goods[RobCaseGoods.Ticket] && player.saved.goods[RobCaseGoods.Ticket])
})

it("shows the unit of scores on the ranking's podium", async () => {
  await press(`${hub}/btnRank`)
  // The message below has to name the ranking of the running round; a missing round would give 0.
  const { rank_id: type = 0 } =
    client.realm.ISN("ActivityDataCache").GetActivityInfo(ActivityType.RobCasePass)?.roundCfg ?? {}
  const ben = { rank: 1, belong_id: 7, name: "Ben", score: 123_456, serv_id: 2, guild_flag: [], extra: [] }
  const rank_info = [{ ...ben, head: headOf(player), figure: figureOf(player) }]
  // A hand-made reply takes the place of the world's own ranking, so the score is known exactly.
  player.send("rank.rank_data_list_s2c", { rank_data_list: [{ type, page: 1, max_page: 1, total_num: 1, rank_info }] })
  await play.run(0.5)
  // 123,456 is shortened to 123.5K and gets its unit, while the second place, which nobody holds,
  // shows a bare 0.
  const scores = [1, 2].map(place => textOf(client, `${view("RobCaseRankView")}/content/mainRank/rank${place}/score`))
  expect(scores).toEqual(["Pass points: 123.5K", "0"])
})
