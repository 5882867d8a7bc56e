/*
 * Plays the trials from the list of dungeons: winning, sweeping, losing, daily limits and the
 * world boss. Fights run in the client and are confirmed by rewards, keys and records in the
 * server's data, after which the client has to return to the main chapter. Several tests move the
 * clock past midnight to check what starts anew each day. Where the screen offers no button, they
 * send the request through the control and expect nothing to change.
 */
import { expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { DAY } from "../src/base/seconds"
import { ChapterType } from "../src/battle/enums"
import { SkillState } from "../src/battle/skill/Skill"
import { ItemIdDefine } from "../src/config/contract/goods"
import { MailKind } from "../src/config/contract/mail"
import type { ScrollView } from "../src/engine/components/ScrollView"
import { passLevel } from "../world/trials"
import { keepAwake } from "./harness/enter"
import { client, close, enterEachTest, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, part, tap, textOf, view, yes } from "./harness/screen"

enterEachTest()

const main = "UIRoot/NormalView/MainView"
const list = `${main}/container/DungeonMainView/DungeonMainView/scroll/view/content`
const info = "UIRoot/NormalView/DungeonInfoView"
const skills = "UIRoot/BattleView/BattleHubView/BattleSkillPanel"
const isOpen = (name: string) => !!client.realm.uiMgr.findOpenView(name)
/**
 * Both parts are needed: the chapter type changes in the data, and the main view has to be visible
 * before the next tap.
 */
const isAtHome = () =>
  client.realm.battleMain.data.chapterType === ChapterType.Main && isShown(client, `${main}/subRoots`)

/** Opens the first dungeon of the list. */
async function openMint(): Promise<void> {
  // Leaves the battle hub open but closes everything else, so a reward or defeat window from an
  // earlier step can't lie over the tab.
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
  tap(client, `${main}/tab/scrollTab/view/content/3`)
  await play.until("the list of trials", () => isShown(client, `${list}/0`))
  tap(client, `${list}/0`)
  await play.until("the mint", () => isShown(client, `${info}/panel`))
  await play.run(0.3)
}

it("wins a level, sweeps it, and gets new keys the next day", async () => {
  growTo(player, 14, 4)
  await play.run(3)
  await openMint()
  expect([textOf(client, `${info}/panel/txtLevel`), textOf(client, `${info}/panel/keys/txtKeys`)]).toEqual([
    "Level 1",
    "2/2",
  ])
  // A sweep repeats a level that was won, so there is no button for it yet.
  expect(isShown(client, `${info}/panel/buttons/btnSweep`)).toBe(false)

  const before = player.saved.goods[ItemIdDefine.Gold] ?? 0
  const { battleMain } = client.realm
  tap(client, `${info}/panel/buttons/btnFight`)
  await play.until("the fight", () => battleMain.data.chapterType === ChapterType.Coin && isShown(client, skills))
  // Casts manually. The server repeats the fight with the same casts before it gives the reward.
  tap(client, `${skills}/btnAuto`)
  // A tap on a skill that isn't ready would cast nothing, and the record below would have no
  // entry.
  await play.until("a skill", () => battleMain.mainCtr!.player!.data.skillList![0]!.state === SkillState.Ready)
  tap(client, `${skills}/slot1`)
  await play.run(0.2)
  expect(battleMain.curRecord).toMatchObject({ manual: true, collects: [{ id: battleMain.mainCtr!.player!.unitId }] })
  await play.until("the reward", () => isOpen("GoodsGetView"), 90)
  const [level] = client.realm.chapterDataCache.getConfig(ChapterType.Coin)!.getDataByList("index", 1)!
  const reward = level!.reward![0]![1]!
  // The gold is compared with >= because other income can arrive during the fight. One of the two
  // keys is spent.
  expect([player.saved.goods[ItemIdDefine.Gold]! - before >= reward, player.saved.goods[Goods.MintKey]]).toEqual([
    true,
    1,
  ])
  await play.until("the main chapter", isAtHome)

  await openMint()
  expect(textOf(client, `${info}/panel/txtLevel`)).toBe("Level 2")
  // After the victory the view shows level 2. Going back one level reaches level 1, which can be
  // swept.
  tap(client, `${info}/stage/btnLeft`)
  await play.run(0.2)
  tap(client, `${info}/panel/buttons/btnSweep`)
  await play.until("the reward of the sweep", () => isOpen("GoodsGetView"))
  // The fight and the sweep both count as wins, which gives 2, and the sweep has used the last
  // key.
  expect([player.data("dungeon").won[2], player.saved.goods[Goods.MintKey] ?? 0]).toEqual([2, 0])
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.3)
  expect(textOf(client, `${info}/panel/keys/txtKeys`)).toBe("0/2")
  // Without keys the tap must start nothing: the view stays open and the main chapter goes on.
  tap(client, `${info}/panel/buttons/btnFight`)
  await play.run(1)
  expect([isOpen("DungeonInfoView"), client.realm.battleMain.data.chapterType]).toEqual([true, ChapterType.Main])

  const today = play.world.day()
  play.time.advance(DAY * 1000)
  // Waits for the server's day and for the text on the open view, so the client has to refresh the
  // keys by itself.
  await play.until(
    "the next day",
    () => play.world.day() > today && textOf(client, `${info}/panel/keys/txtKeys`) === "2/2",
  )
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})

it("refuses to sweep a dungeon without a price", () => {
  // The record has a best level of 3, so level 1 would count as won. What remains as the reason
  // for a refusal is the missing price.
  player.data("dungeon").records[ChapterType.StrategyActivity] = { best: 3, next: 4, resets: 0, capFrom: 3 }
  // A copy, since the stock itself could change in place and would then equal itself.
  const before = { ...player.saved.goods }
  play.world.answer(player, "dungeon.dungeon_sweep_c2s", {
    type: ChapterType.StrategyActivity,
    dungeon_id: 1,
    sweep_num: 1,
  })
  expect(player.saved.goods).toEqual(before)
})

it("unlocks one difficulty of the wing dungeon a day, and restarts at the first stage each day", async () => {
  growTo(player, 60, 4)
  await play.run(3)
  keepAwake(client)
  const { chapterDataCache, uiMgr } = client.realm
  // Records five stages as won without fighting them, which is enough to reach the limit for the
  // day.
  for (let stage = 1; stage <= 5; stage++) passLevel(player, ChapterType.Wing, stage)
  uiMgr.openView("WingDungeonView", 1)
  const panel = "UIRoot/NormalView/WingDungeonView/panel"
  await play.until("the daily limit", () => isShown(client, `${panel}/limit`))
  expect(isShown(client, `${panel}/buttons/btnFight`)).toBe(false)
  // Starts the sixth stage without the hidden button. The main chapter has to continue, so the
  // limit doesn't depend on the screen alone.
  client.realm.ISN("DungeonControl").reqDungeonBattleStart(ChapterType.Wing, 6)
  client.realm.battleMain.enterChapter()
  await play.run(1)
  expect(client.realm.battleMain.data.chapterType).toBe(ChapterType.Main)

  play.time.advance(DAY * 1000)
  await play.until("the next day", () => isShown(client, `${panel}/buttons/btnFight`))
  // A war between the realms has started.
  await close("CrossWarPreview")
  // The new day resets the current stage to 1 but keeps the best one, 5.
  expect(chapterDataCache.getDungeonInfoByID(ChapterType.Wing)).toMatchObject({ cur_level: 1, max_level: 5 })
  expect(textOf(client, "UIRoot/NormalView/WingDungeonView/txtTips")).toMatch(/2$/)

  // Owners of a privilege card can restart once.
  player.data("privilege").cards = { 5: { until: 0, isFetched: true } }
  play.world.command(player, "card 5 7")
  // Moves the player past the first stage again, so the return to stage 1 below can be seen as the
  // effect of the restart.
  passLevel(player, ChapterType.Wing, 1)
  await press(`${panel}/btnReset`)
  await press(yes)
  await play.until("the first stage", () => chapterDataCache.getDungeonInfoByID(ChapterType.Wing).cur_level === 1)
  expect(isShown(client, `${panel}/btnReset`)).toBe(false)

  // The card adds 50 % to the daily reward of the stages.
  const stages = play.world.tables.Dark_trial_chapter.rows.filter(
    row => row.part_type === ChapterType.Wing && row.level <= 5,
  )
  // Takes the kind of goods from the first stage's first reward. The defaults give 0 if the stage
  // has no reward.
  const [[gtid = 0] = []] = stages[0]!.daily_reward
  const daily = stages.flatMap(({ daily_reward }) => daily_reward).filter(([id]) => id === gtid)
  const before = player.saved.goods[gtid] ?? 0
  client.realm.ISN("DungeonControl").reqWingQuickPass(ChapterType.Wing)
  await play.until("the sixth stage", () => chapterDataCache.getDungeonInfoByID(ChapterType.Wing).cur_level === 6)
  const sum = daily.reduce((sum, [, num]) => sum + num, 0)
  // The bonus applies to the sum of the five stages and is rounded down once. A sum of 101 would
  // give 151.5 and so 151; rounding stage by stage could lose more.
  expect(player.saved.goods[gtid]! - before).toBe(Math.floor(1.5 * sum))
})

it("shows advice after a defeat, keeps the key and opens the tab of a hint", async () => {
  // This test doesn't grow the hero, so the fight in the mint is expected to be lost.
  player.saved.goods[3] = play.world.tables.Level.getDataByKey(9)!.expend
  await play.run(3)
  await openMint()
  tap(client, `${info}/panel/buttons/btnFight`)
  await play.until("the advice", () => isOpen("DungeonDefeatView"), 90)
  await play.until("the main chapter", isAtHome)
  // A defeat costs no key and leaves no entry among the wins.
  expect([player.saved.goods[Goods.MintKey], player.data("dungeon").won]).toEqual([2, {}])
  await play.run(0.5)
  tap(client, "UIRoot/NormalView/DungeonDefeatView/hints/hint2/way/btnGo")
  await play.until("the skills", () => isShown(client, `${main}/container/RoleView/RoleView`))
})

it("fights the world boss twice a day, and receives rewards for the total damage", async () => {
  growTo(player, 20, 4)
  await play.run(3)
  const { ISN, battleMain } = client.realm
  const boss = "UIRoot/NormalView/WorldBossView"
  // The expected attempts left are 1 after the first fight and 0 after the second. Each pass
  // closes the reward window of the one before.
  for (const left of [1, 0]) {
    client.realm.uiMgr.closeAllView(["BattleHubView"])
    client.realm.uiMgr.openView("WorldBossView")
    await press(`${boss}/panel/btnFight`)
    await play.until("the reward", () => isOpen("GoodsGetView"), 90)
    await play.until("the main chapter", isAtHome)
    expect(2 - player.data("worldBoss").times).toBe(left)
  }
  client.realm.uiMgr.openView("WorldBossView")
  await play.run(0.5)
  tap(client, `${boss}/btnRank`)
  await play.until("the ranks", () => isOpen("CommonRankView"))
  const ranks = () => ISN("RankModel").GetRankInfoByType(1020)!
  // Reaching the bottom of the list loads the next page. The first is there from the start, so
  // three pages would take two scrolls. max_page is read anew in each pass, since answers can
  // replace the data.
  for (let page = 1; page < ranks().max_page; page++) {
    await play.run(0.5)
    part<ScrollView>(client, `${view("CommonRankView")}/content/rankList`, "inertia")!.scrollToBottom()
  }
  await play.run(0.5)
  // More than one page is required, or the comparison of loaded entries with the total would say
  // nothing about paging.
  expect([ranks().max_page > 1, ranks().rank_list.length]).toEqual([true, ranks().total_num])
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  const { damage, goals } = player.data("worldBoss")
  expect([damage > 10_000, goals > 0]).toEqual([true, true])
  // A third attempt without the button: the main chapter must go on and the count must stay at 2.
  ISN("DungeonControl").reqDungeonBattleStart(ChapterType.WorldBoss, 1)
  battleMain.enterChapter()
  await play.run(3)
  expect([battleMain.data.chapterType, player.data("worldBoss").times]).toEqual([ChapterType.Main, 2])

  // The next day starts while the screen is open. The rewards for the total damage come by mail.
  client.realm.uiMgr.openView("WorldBossView")
  await play.run(0.5)
  expect(textOf(client, `${boss}/panel/txtTimes`)).toBe("2/2")
  // Runs until one second after midnight: ten seconds before it, this would be 11. The view stays
  // open meanwhile and has to show the new count by itself.
  await play.run(play.world.midnight(1) - play.world.seconds() + 1, 600)
  expect(textOf(client, `${boss}/panel/txtTimes`)).toBe("0/2")
  const letter = player.data("mail").mails.find(({ cfg_id }) => cfg_id === MailKind.WorldBoss)
  expect(letter?.goods_list[0]?.num).toBeGreaterThan(0)
  // The prize for the player's rank comes by mail, too.
  expect(player.data("mail").mails.some(({ cfg_id }) => cfg_id === MailKind.WorldBossRank)).toBe(true)
})
