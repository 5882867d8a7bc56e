/*
 * Plays the guild's two hunts from start to finish in a driven client: the den, which a member
 * fights alone, and the camp, where members gather for a shared fight. A test sets the scene with
 * world commands or by changing the player's data, then taps the screen or calls a controller, and
 * waits with play.until for the screen or the data to follow. Client and world share one clock, so
 * play.time.advance moves both at once. The hook relies on the player and client that
 * enterEachTest prepares, which is why it is registered second.
 */
import { beforeEach, expect, it, vi } from "vitest"
import { Goods } from "../build/generated/goods"
import { DAY } from "../src/base/seconds"
import type { ChapterTeam20 } from "../src/battle/chapter/ChapterTeam20"
import { ChapterType } from "../src/battle/enums"
import { GuildRank } from "../src/config/contract/guild"
import { DEN_KEY, Stage } from "../src/config/contract/hunt"
import { guildOf } from "../world/guilds/guilds"
import { recordsIn } from "../world/guilds/huntRecords"
import { client, enterEachTest, logInAgain, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, tap, textOf, view } from "./harness/screen"

enterEachTest()
beforeEach(async () => {
  growTo(player, 34, 5)
  play.world.command(player, "guild Origami")
  await play.run(3)
  // The list names the views that stay open; the others would cover the windows that the tests
  // tap.
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})

/**
 * Compares the list itself with an empty one, so a failure prints the offending texts. Entries
 * without the word "error" don't count.
 */
const noErrors = () => expect(client.errors.filter(text => /error/i.test(text))).toEqual([])

it("fights in the den, which brings a damage rank and chests for all members", async () => {
  const { ISN, battleMain, uiMgr } = client.realm
  const den = view("SingleEnterView")
  ISN("GuildControl").send_29_21(GuildRank.Solo)
  await play.until("the den", () => isShown(client, `${den}/panel/own/no_rank`))
  await play.run(0.3)
  // With both keys in hand no further key is pending, so the countdown is empty.
  expect([textOf(client, `${den}/panel/keys/txtKeys`), textOf(client, `${den}/panel/keys/txtNext`)]).toEqual(["2", ""])
  tap(client, `${den}/panel/buttons/btnFight`)
  await play.until("the fight", () => battleMain.data.chapterType === ChapterType.Solo)
  await play.until("the result", () => isShown(client, `${view("SingleRewardView")}/root`), 120)
  const { best } = player.data("den")
  // The damage is only compared with a bound, as its exact amount isn't the point here. One of the
  // two keys is spent, and the general dungeon record stays at 0 because the den keeps its best
  // result in its own data.
  expect([best > 10_000, player.saved.goods[DEN_KEY], player.data("dungeon").records[ChapterType.Solo]!.best]).toEqual([
    true,
    1,
    0,
  ])
  uiMgr.close("SingleRewardView")

  ISN("GuildControl").send_29_21(GuildRank.Solo)
  // Accepts 07:50 to 07:59, so the little time that has passed since the fight doesn't matter. The
  // fallback keeps a missing text from being tested as the word "undefined".
  await play.until("the next key", () => /07:5/.test(textOf(client, `${den}/panel/keys/txtNext`) ?? ""))
  await play.run(0.3)
  tap(client, `${den}/panel/buttons/btnRank`)
  await play.until("the ranks", () => isShown(client, `${view("SingleRankView")}/content/meRank`))
  // An empty text would become 0 and a missing one NaN, and both fail this check.
  expect(Number(textOf(client, `${view("SingleRankView")}/content/meRank/place/txtPlace`))).toBeGreaterThan(0)
  uiMgr.close("SingleRankView")
  await play.run(0.3)

  tap(client, `${den}/panel/buttons/btnBox`)
  const plain = `${view("SingleBoxView")}/chests/plain`
  await play.until("the chests", () => isShown(client, `${plain}/btnGet/red`))
  await play.run(0.3)
  // Read before the tap, since the reward is measured as a difference. A player without tokens may
  // have no entry yet.
  const tokens = player.saved.goods[Goods.GuildToken] ?? 0
  tap(client, `${plain}/btnGet`)
  await play.until("the reward", () => uiMgr.findOpenView("GoodsGetView"))
  expect(player.saved.goods[Goods.GuildToken]).toBeGreaterThan(tokens)
  expect(textOf(client, `${plain}/txtTaken`)).toMatch(/^1\//)

  // Chests can be claimed until midnight.
  const chests = () => ISN("RedPointMgr").getRedNum("guild_single_boss_box")
  play.world.command(player, "den 2")
  // The count itself is the condition: 0 goes on waiting, a higher number ends the wait.
  await play.until("more chests", chests)
  // Stops 30 seconds short of midnight, so that the 60 seconds played next cross it.
  play.time.advance((play.world.midnight(1) - play.world.seconds() - 30) * 1000)
  await play.run(60, 1)
  expect(chests()).toBe(0)

  // At most two keys are restored.
  play.time.advance(DAY * 1000)
  await play.until("both keys", () => player.saved.goods[DEN_KEY] === 2)
  noErrors()
})

it("signs up for the hunt, enters the camp, fights, and receives rewards by rank", async () => {
  const { ISN, uiMgr } = client.realm
  const enter = view("MultiEnterView")
  // The waits below need more than two members in the camp and in the fight, so the bots must take
  // part.
  for (const { saved } of play.world.people.bots) play.world.command(player, `people here ${saved.name}`)
  ISN("GuildWarControl").reqGuildBossInfo()
  await play.until("the hunt", () => isShown(client, `${enter}/panel/when`))
  await play.run(0.3)
  expect(isShown(client, `${enter}/panel/buttons/btnEnter`)).toBe(false)
  tap(client, `${enter}/panel/buttons/btnSign`)
  await play.until("the sign-up", () => isShown(client, `${enter}/panel/buttons/btnSign/imgDone`))

  // The open page shows that the camp has opened.
  play.world.command(player, "hunt 20 60")
  await press(`${enter}/panel/buttons/btnEnter`)
  const camp = view("MultiWaitView")
  await play.until("the camp", () => isShown(client, `${camp}/room`))
  await play.until("other members", () => ISN("GuildWarDataCache").memberList.length > 2, 20)
  // Reads client.realm on each call instead of the values taken above, because it is used again
  // after the new login.
  const isHunting = () => {
    const { data, playerCtrs } = client.realm.battleMain
    return data.chapterType === ChapterType.Team20 && playerCtrs.length > 2
  }
  await play.until("the fight", isHunting, 30)
  expect(uiMgr.findOpenView("MultiWaitView")).toBeFalsy()

  // After a new login the boss's state is that of the running fight.
  await play.run(12)
  client.close()
  await logInAgain()
  await play.until("the fight after the login", isHunting, 10)
  await play.run(1)
  const { boss } = client.realm.battleMain.chapter as ChapterTeam20
  // A boss that had started afresh would have full hit points and an hpNum of 0. After the seconds
  // already fought, one of the two must differ.
  expect(boss.hpNum > 0 || boss.data.currenHp < boss.data.maxHp).toBe(true)

  const tokens = player.saved.goods[Goods.GuildToken] ?? 0
  const result = view("MultiRewardView")
  await play.until("the result of the hunt", () => isShown(client, `${result}/shares/rank`), 90)
  // parseInt drops any text after the number. The total on the screen must equal the tokens that
  // were really credited.
  const total = Number.parseInt(textOf(client, `${result}/txtTotal`)!, 10)
  expect([total > 150, player.saved.goods[Goods.GuildToken]! - tokens]).toEqual([true, total])
  await play.until("the ranks", () => isShown(client, `${view("MultiRankView")}/content/meRank`))
  expect([client.realm.battleMain.data.chapterType, client.realm.ISN("GuildWarDataCache").stage]).toEqual([
    ChapterType.Main,
    Stage.SignUp,
  ])
  noErrors()
})

it("pays players for taking part if the boss falls within seconds", async () => {
  const { world } = play
  // The boss has one life left, which ends with the first hit.
  recordsIn(world).levels[guildOf(player)!.id] = world.tables.League_gve_chapter.rows.at(-1)!.id
  // With this power the first hit is enough, so the fight ends almost as soon as it begins.
  vi.spyOn(player, "power", "get").mockReturnValue(1e9)
  player.data("hunt").isSignedUp = true
  world.command(player, "hunt 5 60")
  client.realm.ISN("GuildWarControl").reqGuildBossEnter()
  const result = view("MultiRewardView")
  await play.until("the result", () => isShown(client, `${result}/shares/rank`), 30)
  // The share for taking part must not depend on how long the fight lasted.
  expect(Number(textOf(client, `${result}/shares/part/txtTokens`))).toBeGreaterThan(0)
  noErrors()
})

it("removes players who have left the guild from the camp and from the fight", async () => {
  const { ISN, battleMain, uiMgr } = client.realm
  const isHunting = () => battleMain.data.chapterType === ChapterType.Team20
  const isAtHome = () => battleMain.data.chapterType === ChapterType.Main && !uiMgr.findOpenView("MultiWaitView")
  for (const [where, isThere] of [
    ["camp", () => uiMgr.findOpenView("MultiWaitView")],
    ["fight", isHunting],
  ] as const) {
    // The previous round ended with the player outside the guild, so each round joins and signs up
    // anew.
    play.world.command(player, "guild Origami")
    player.data("hunt").isSignedUp = true
    play.world.command(player, "hunt 5 20")
    ISN("GuildWarControl").reqGuildBossEnter()
    await play.until(`the ${where}`, isThere, 20)
    // Without a name the command takes the player out of the guild.
    play.world.command(player, "guild")
    await play.until(`the main chapter after the ${where}`, isAtHome, 5)
    // 30 seconds outlast the hunt's 5 + 20, so any payment has been made before it is counted.
    await play.run(30, 1)
    // Players who have fought are paid even so.
    expect(player.data("hunt").paid).toBe(where === "fight" ? 1 : 0)
  }
  noErrors()
})

it("keeps the windows over the camp after a lost connection, and closes the camp if the hunt is over", async () => {
  const { ISN, uiMgr } = client.realm
  const isOpen = (name: "MultiWaitView" | "ChatView") => !!uiMgr.findOpenView(name)
  player.data("hunt").isSignedUp = true
  play.world.command(player, "hunt 14 3")
  ISN("GuildWarControl").reqGuildBossEnter()
  await play.until("the camp", () => isOpen("MultiWaitView"))
  uiMgr.openView("ChatView")
  await play.run(1)
  player.session!.cut()
  await play.run(5)
  expect([isOpen("MultiWaitView"), isOpen("ChatView")]).toEqual([true, true])

  uiMgr.close("ChatView")
  // Must be set before the cut, or the client could reconnect at once. By the end of the 17
  // seconds 23 have passed since the camp opened, more than the hunt's 14 + 3.
  play.world.levers.refuseSockets = true
  player.session!.cut()
  await play.run(17, 0.25)
  // The client is still offline and can't know that the hunt has ended; the news comes with the
  // new connection.
  expect(isOpen("MultiWaitView")).toBe(true)
  play.world.levers.refuseSockets = false
  await play.until("the closed camp", () => !isOpen("MultiWaitView"), 5)
  noErrors()
})
