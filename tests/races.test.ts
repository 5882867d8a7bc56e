/*
 * Runs timed races from start to reward, for single players and for guilds, and checks how
 * received oats are counted. World commands start and end the races, while counters and saved data
 * are changed directly to create progress. The client's views must then follow, and the rewards
 * must arrive as mails with cfg_id 6. The last test works on the world alone.
 */
import { afterEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { TaskKind } from "../content/tasks/kinds"
import { DAY } from "../src/base/seconds"
import { OATS } from "../src/config/contract/goods"
import { countOf, countTask } from "../world/counts"
import { amountOf, give } from "../world/economy"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, tapOn, textOf, view, yes } from "./harness/screen"

// Activity types
const BLADES = 14
const GUILDS = 10
/** The id of a skin. */
const DRESS = 10

let play: Play
// The variable is still empty if the start itself has failed, so stop is called only on an
// existing play.
afterEach(() => play?.stop())

it("runs a race with tasks and packs, and sends its rewards by mail at the end", async () => {
  play = await Play.start()
  play.world.addHero("anna").saved.level = 30
  const client = await enterAs(play, "anna")
  const { player, world } = play
  const { realm } = client
  keepAwake(client)
  // No other race is running.
  for (let race = 6; race <= 14; race++) world.command(player, `event ${race} 0`)
  // The loop above has ended this race too, so it starts afresh here. It gets 3 days, which the
  // runs of two days and one day below use up.
  world.command(player, `event ${BLADES} 3`)
  await play.run(1)
  // The red dot stays until the player has opened the race.
  const dot = () => realm.ISN("RedPointMgr").getRedNum("MainIcon/4")
  expect(dot()).toBe(1)
  tap(client, `${view("MainView")}/btnRoot/btnRankingRush`)
  const races = view("RankingRushView")
  await play.until("the race", () => isShown(client, `${races}/scroll/view/content/0`))
  await play.run(0.5)
  // A second row may be missing or just inactive. Both count as no second race.
  expect(nodeAt(client, `${races}/scroll/view/content/1`)?.active ?? false).toBe(false)
  tap(client, `${races}/scroll/view/content/0`)
  const race = view("RankingRushMainView")
  const tasks = `${race}/content/tasks`
  await play.until("the tasks", () => textOf(client, `${tasks}/scroll/view/content/0/ProgressBar/schedule`) === "0/2")
  await play.run(0.5)
  expect(dot()).toBe(0)

  // The claimed free bundle moves below the others. A second tap in the same place buys nothing.
  tap(client, `${race}/content/tabs/tab3`)
  await play.run(0.6)
  const top = `${race}/content/packs/scroll/view/content/0/pack`
  expect(textOf(client, `${top}/btnBuy/Label`)).toBe("Free")
  tap(client, `${top}/btnBuy`)
  // The path names the top row, not a certain pack. Once the free bundle has moved down, the same
  // path leads to the next pack, which costs money.
  await play.until("the next pack", () => textOf(client, `${top}/btnBuy/Label`) !== "Free")
  realm.uiMgr.close("GoodsGetView")
  tapOn(client, `${top}/btnBuy`)
  await play.run(1)
  // No payment was made, so the second tap didn't reach the pack that moved up.
  expect(player.data("payment").spent.total).toBe(0)
  tap(client, `${race}/content/tabs/tab2`)

  // The stage that the player has turned to stays when the progress of tasks changes.
  tap(client, `${tasks}/stage/btnRight`)
  countTask(player, TaskKind.ArenaFights)
  await play.until(
    "some progress",
    () => textOf(client, `${tasks}/scroll/view/content/0/ProgressBar/schedule`) === "1/15",
  )
  // The second stage has no button to the right. If the update had turned the page back to the
  // first stage, the button would be shown.
  expect(isShown(client, `${tasks}/stage/btnRight`)).toBe(false)
  tap(client, `${tasks}/stage/btnLeft`)

  // All completed tasks of a stage are claimed at once, with the stage's reward.
  countTask(player, TaskKind.ArenaFights, 500)
  // 500 more fights are enough for every task of the first stage, whose reward button then
  // appears.
  await play.until("the stage", () => isShown(client, `${tasks}/stage/btnGet`))
  expect(textOf(client, `${tasks}/stage/txtNote`)).toBe("All of stage 1 is done")
  await play.run(0.5)
  tap(client, `${tasks}/scroll/view/content/0/btnGet`)
  await play.run(0.5)
  tap(client, yes)
  const medals = () => player.saved.goods[Goods.RaceMedal] ?? 0
  // One tap on the first task brings the medals of the whole stage, 60 in total.
  await play.until("the medals", () => medals() === 60)
  await play.until("the next stage", () => isShown(client, `${tasks}/stage/btnLeft`))
  realm.uiMgr.close("GoodsGetView")

  // Bots take part with lower scores.
  await play.run(2 * DAY, 600)
  tap(client, `${race}/content/tabs/tab1`)
  await play.run(0.5)
  // A race's ranking has the type 3100 plus the activity's number, here 3114.
  realm.ISN("RankControl").reqRankList([{ type: 3100 + BLADES, server: 1, page: 1 }])
  await play.until("the ranks", () => textOf(client, `${race}/content/meRank/place/txtPlace`) === "1")
  // A third row proves that others are ranked below the player, who is the one hero added by this
  // test.
  expect(isShown(client, `${race}/content/rankList/view/content/2`)).toBe(true)
  await play.run(DAY, 600)
  const mails = player.data("mail").mails.filter(({ cfg_id }) => cfg_id === 6)
  // First place brings one mail with 300 medals. The race's view has also closed by itself.
  expect(mails.map(({ goods_list }) => goods_list[0])).toEqual([{ gtid: Goods.RaceMedal, num: 300, type: 0 }])
  expect(isShown(client, race)).toBe(false)
})

it("ranks guilds by their members' actions, and gives leaders twice the rewards", async () => {
  play = await Play.start()
  play.world.addHero("anna").saved.level = 30
  const client = await enterAs(play, "anna")
  const { player, world } = play
  keepAwake(client)
  world.command(player, `event ${GUILDS} 1`)
  player.saved.goods[2] = 100_000
  world.answer(player, "guild.guild_create_c2s", { name: "Inkpots" })
  // The guild's score comes from its members' finished tasks. Its one member adds 5000, which the
  // ranking shows as the guild's score.
  player.data("task").dailyDone += 5000
  await play.run(1)
  const activity = client.realm.ISN("ActivityDataCache").GetActivityInfo(GUILDS)!
  client.realm.uiMgr.openView("RankingRushMainView_2", activity)
  const race = view("RankingRushMainView_2")
  await play.until("the own guild's rank", () => textOf(client, `${race}/content/meRank/place/txtPlace`) === "1")
  expect(textOf(client, `${race}/content/meRank/score`)).toBe("Tasks: 5000")

  // Places on the podium without a guild show the unit of the score.
  const type = activity.roundCfg!.rank_id
  // Sends the client an empty ranking, so that no place on the podium has a guild.
  player.send("rank.rank_data_list_s2c", {
    rank_data_list: [{ type, page: 1, max_page: 1, total_num: 0, rank_info: [] }],
  })
  await play.run(0.5)
  expect(textOf(client, `${race}/content/mainRank/rank1/score`)).toBe("Tasks: 0")

  // A race that is replaced by a new round also sends its rewards.
  world.command(player, `event ${GUILDS} 1`)
  const mails = player.data("mail").mails.filter(({ cfg_id }) => cfg_id === 6)
  // Starting the activity again ends the old round. The founder leads the winning guild and gets
  // 600 medals, twice the 300 of first place in the other race.
  expect(mails.map(({ goods_list }) => goods_list[0]?.num)).toEqual([600])
})

it("counts received oats once, also if the player's mount is fully grown", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const gathered = () => countOf(hero, [TaskKind.MountFood])
  give(hero, [[OATS, 130]])
  world.answer(hero, "mount.mount_levup_c2s", { type: 0 })
  // The dress has to be owned before it can be upgraded, which also costs oats.
  hero.data("looks").owned[DRESS] = 1
  world.answer(hero, "role.role_skin_upgrade_lv_c2s", { skin_id: DRESS })
  // Of 130 oats, 1 went to the mount and 100 to the dress, so 29 are left. The count still
  // includes the spent ones: 29 + 1 + 100 = 130.
  expect([hero.data("mount").exp, amountOf(hero, OATS), gathered()]).toEqual([1, 29, 130])
  hero.data("mount").exp = 1_000_000
  give(hero, [[OATS, 30]])
  // The same sum with the new numbers: 59 oats in hand, 1,000,000 in the mount and 100 in the
  // dress make 1,000,159.
  expect(gathered()).toBe(1_000_159)
})
