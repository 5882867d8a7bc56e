/** Tests of limits: the last boss, a full list, ended events. */

import { afterEach, expect, it, vi } from "vitest"
import { TaskKind } from "../content/tasks/kinds"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { ActivityType } from "../src/config/contract/activities"
import { FriendAnswer } from "../src/config/contract/friends"
import { ItemIdDefine } from "../src/config/contract/goods"
import { editionsOf, startNow } from "../world/activities"
import { countOf } from "../world/counts"
import { amountOf } from "../world/economy"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { textOf, view } from "./harness/screen"

/**
 * Each test stores its own play here, and the hook below stops it even if an expectation has
 * thrown.
 */
let play: Play
afterEach(() => play.stop())

it("gives the reward for the last boss of the road only once, and repeats the part before it", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  // The last row of the table counts as the end of the road, so the test keeps working when parts
  // are added.
  const last = world.tables.Chapter.rows.at(-1)!.id
  hero.data("mainChapter").part = last
  // Enters the last part, reports result 0 and returns only the gain in diamonds, so earlier
  // diamonds don't matter.
  const win = () => {
    const before = amountOf(hero, ItemIdDefine.Diamond)
    world.answer(hero, "main_chapter.main_chapter_enter_c2s", { part_id: last })
    world.answer(hero, "main_chapter.main_chapter_result_c2s", { part_id: last, result: 0 })
    return amountOf(hero, ItemIdDefine.Diamond) - before
  }
  // Array elements are evaluated from left to right, so these are three wins in a row, and only
  // the first may pay.
  expect([win() > 0, win(), win()]).toEqual([true, 0, 0])
  expect(hero.data("mainChapter")).toMatchObject({ part: last - 1, mode: 1 })
  // Tasks and rankings still count the last part.
  expect(countOf(hero, [TaskKind.Parts])).toBe(last - 1)
})

it("says whose list of friends is full", async () => {
  play = await Play.start()
  const { world } = play
  const [hero, stranger] = [world.addHero("anna"), world.addHero("ben")]
  // The spy still calls the real method. Its calls pile up, so `accept` returns all errors since
  // this line and not just the newest.
  const said = vi.spyOn(hero, "send")
  const fill = (who: typeof hero, count: number) => {
    who.data("friend").friends = Array.from({ length: count }, (_, i) => i)
  }
  const accept = () => {
    // The request is put back before each answer, so each attempt starts with exactly one pending
    // request.
    hero.data("friend").requests = [stranger.id]
    world.answer(hero, "friend.friend_req_deal_c2s", { deal_list: [{ k: stranger.id, v: FriendAnswer.Accept }] })
    return said.mock.calls.flatMap(([name, body]) => (name === "error.error_info_s2c" ? body : []))
  }
  fill(stranger, ConfigGlobal.friend_limit)
  expect(accept()).toMatchObject([{ code: 151 }])
  // Both lists are full now. The added code is 150 and not another 151, so the hero's own list is
  // reported first.
  fill(hero, ConfigGlobal.friend_limit)
  expect(accept()).toMatchObject([{ code: 151 }, { code: 150 }])
  fill(hero, 0)
  fill(stranger, 0)
  // Still two errors, the old ones, which means that the third attempt added none.
  expect(accept()).toHaveLength(2)
  expect(hero.data("friend").friends).toEqual([stranger.id])
})

it("refuses payments in windows of an event that has ended", async () => {
  play = await Play.start()
  const [type, bundle] = [ActivityType.OpenGaCha, 200_412]
  startNow(play.world, type, 7)
  const client = await enterAs(play, "anna")
  // Tries to pay and tells whether a question appeared. It reads the box right after the call,
  // without letting time pass.
  const asksForMoney = () => {
    client.realm.ISN("PayDataCache").Pay(bundle)
    return client.realm.ISN("MessageView").isBoxOpen
  }
  // From `show` on, payments are refused, although `end` is still an hour away and the event's
  // windows could remain open.
  editionsOf(play.world)[type]!.show = play.world.seconds()
  editionsOf(play.world)[type]!.end = play.world.seconds() + 3600
  await play.run(2)
  expect(asksForMoney()).toBe(false)
  // The same bundle is accepted again in a new edition, which proves that the ended event caused
  // the refusal.
  startNow(play.world, type, 7)
  await play.run(2)
  expect(asksForMoney()).toBe(true)
})

it("shows on an event's main screen that the event has ended during a lost connection", async () => {
  play = await Play.start()
  const { world } = play
  startNow(world, ActivityType.Autumn, 7)
  const client = await enterAs(play, "anna")
  client.realm.uiMgr.openView("ActivityAutumnView")
  const clock = () => textOf(client, `${view("ActivityAutumnView")}/time/txtTime`)
  await play.until("the time left", () => clock()?.startsWith("It ends in"))
  // The connection is cut before the event ends, so the open window has to learn of the end after
  // reconnecting.
  play.player.session!.cut()
  world.command(play.player, `event ${ActivityType.Autumn} 0`)
  await play.until("the end", () => clock() === "Time is up")
})

it("closes the guild's windows when the guild is dissolved", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  growTo(hero, 60, 1)
  world.command(hero, "guild Alone")
  const { uiMgr } = (await enterAs(play, "anna")).realm
  const shown = () => ["GuildView", "GuildMemberListView"].map(name => uiMgr.openList.some(view => view.name === name))
  uiMgr.openView("GuildView")
  await play.run(1)
  // The second window opens over the first, and both count as open. Dissolving has to close the
  // two of them.
  uiMgr.openView("GuildMemberListView")
  await play.run(1)
  expect(shown()).toEqual([true, true])
  world.answer(hero, "guild.guild_dissolve_c2s", {})
  await play.run(1)
  expect(shown()).toEqual([false, false])
})

it("refuses to found a guild for a player who has just been accepted by another", async () => {
  play = await Play.start()
  const hero = play.world.addHero("anna")
  growTo(hero, 20, 1)
  const { ISN, uiMgr } = (await enterAs(play, "anna")).realm
  const isFounding = () => uiMgr.openList.some(({ name }) => name === "GuildCreateView")
  uiMgr.openView("GuildCreateView")
  await play.until("the founding", isFounding)
  ISN("GuildControl").send_29_5()
  await play.until("the guild", () => ISN("RoleDataCache").HasGuild())
  // The window gets half a second to close by itself after the guild has arrived.
  await play.run(0.5)
  expect(isFounding()).toBe(false)

  const { goods } = hero.saved
  // A known balance makes a wrongly accepted founding visible as a missing sum.
  goods[ItemIdDefine.Diamond] = 5000
  ISN("GuildControl").send_29_2("Second")
  await play.run(0.5)
  expect(goods[ItemIdDefine.Diamond]).toBe(5000)
})
