/*
 * Plays the guild war from sign-up and matching through roads, line-ups and battle to the results
 * of a season. The war moves in numbered steps: a test walks through them with nextStep or jumps
 * to one with the gvg command, then checks the war in the world, the client's caches or the
 * screen. The hook makes the player a guild leader, and tests that need an ordinary member change
 * the career in the guild's data. Where the world's own rules matter, requests go straight to
 * world.answer, without the client's windows.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { ChapterType } from "../src/battle/enums"
import { Career } from "../src/config/contract/guild"
import { GvGRoadStatus } from "../src/config/contract/guildWar"
import { GvGEventDefine } from "../src/game/people/guildWar/GvGDefine"
import { guildOf, guildsIn, removeMember } from "../world/guilds/guilds"
import { recruitBots } from "../world/guildWar/matchmaking"
import { warIn } from "../world/guildWar/War"
import type { Bot } from "../world/people/Bot"
import { keepAwake } from "./harness/enter"
import { client, enterEachTest, logInAgain, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

enterEachTest()
beforeEach(async () => {
  growTo(player, 60, 6)
  play.world.command(player, "lead Papiertiger")
  await play.run(3)
  keepAwake(client)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})

/**
 * These are plain paths, not nodes, so they can be built once and don't go stale when a window is
 * closed or the client logs in again.
 */
const map = view("GvGMapView")
const line = `${view("GvGRoadInfoView")}/root`
const sign = view("GvGSignUpView")
const noErrors = () => expect(client.errors.filter(text => /error/i.test(text))).toEqual([])

/** Moves the clock to the next step of the war. */
async function nextStep(): Promise<void> {
  const war = warIn(play.world)
  // Looks up the end of the current step and jumps exactly there: with 90 seconds left the clock
  // moves by 90,000 ms. The second played afterwards lets world and client take the step. The
  // current step must have an entry in times, or this throws.
  const end = war.times.find(({ step }) => step === war.step)!.end_time
  play.time.advance((end - play.world.seconds()) * 1000)
  await play.run(1)
}

/** Opens the guild war from the guild's calendar. */
async function goToWar(): Promise<void> {
  const calendar = `${view("GuildSchduleView")}/content`
  client.realm.uiMgr.openView("GuildSchduleView")
  await press(`${calendar}/buttonList/item2`)
  await press(`${calendar}/scroll/view/content/0/node1/btnGo`)
  // The calendar's button also changes the scene, so callers can look for the war's windows only
  // once its node exists.
  await play.until("the grounds behind it", () => nodeAt(client, "SceneRoot/GuildMapScene"))
}

it.each([
  ["leader", Career.Leader],
  ["member", Career.Member],
])(
  "lets a %s sign up, choose a road, fight and receive rewards",
  async (_, career) => {
    const { ISN, uiMgr } = client.realm
    const guild = guildOf(player)!
    // This changes only the world's data. The request on the next line fetches the guild again, so
    // that the client shows the buttons of the new career.
    guild.members[player.id]!.career = career
    ISN("GuildControl").send_29_1(guild.id)
    await nextStep()
    expect(warIn(play.world).step).toBe(1)
    ISN("GvGControl").reqGvGInfo()
    await play.run(0.3)
    // The main screen shows the red dot, too.
    const dot = ISN("RedPointMgr").getTotal("MainView/tab-6")
    // The tab's total is the guild's own count plus one for the open sign-up.
    expect(dot).toBe(ISN("GuildDataCache").GetMainRedNum() + 1)
    await goToWar()
    await play.until("the sign-up", () => isShown(client, `${sign}/panel/state/needs/imgMet`))
    expect(textOf(client, `${sign}/panel/state/needs/txtCount`)).toBe("(20/20)")
    await nextStep()
    await play.until("the matching phase", () => isShown(client, `${sign}/panel/state/txtMatching`))
    await nextStep()
    await play.until("the end of the sign-up", () => !uiMgr.getOpenView("GvGSignUpView"))

    await goToWar()
    await play.until("the guide", () => isShown(client, `${view("GvGGuideView")}/view/img`))
    uiMgr.close("GvGGuideView")
    await play.run(0.3)
    tap(client, `${map}/map/roads/road2/own`)
    await press(`${line}/buttons/btnJoin`)
    await play.until("the road", () => isShown(client, `${line}/buttons/imgUsed`))
    tap(client, `${line}/btnClose`)
    await play.run(0.3)
    // The mark on the map shows that the choice is known outside the window in which it was made.
    expect(isShown(client, `${map}/map/roads/road2/own/imgMine`)).toBe(true)

    // Only the leader can change the order.
    await nextStep()
    tap(client, `${map}/map/roads/road2/own`)
    const rows = `${line}/members/scroll/view/content`
    await play.until("the order", () => isShown(client, `${rows}/1/txtName`))
    await play.run(0.3)
    expect(isShown(client, `${rows}/1/btnUp`)).toBe(career === Career.Leader)
    if (career === Career.Leader) {
      // Rows count from 0, the displayed order from 1. Moving row 1 up must therefore put the
      // former first player in row 1 with the order "2".
      const first = textOf(client, `${rows}/0/txtName`)
      tap(client, `${rows}/1/btnUp`)
      await play.run(0.2)
      tap(client, `${line}/buttons/btnSave`)
      await play.run(0.5)
      expect([textOf(client, `${rows}/1/txtName`), textOf(client, `${rows}/1/txtOrder`)]).toEqual([first, "2"])
    }
    tap(client, `${line}/btnClose`)
    await play.run(0.3)

    const ribbons = player.saved.goods[Goods.WarRibbon] ?? 0
    await nextStep()
    // This was the fifth call of nextStep in this test, the first of which led to step 1.
    expect(ISN("GvGDataCache").factStep).toBe(5)
    tap(client, `${map}/map/roads/road2/battle`)
    await play.until("a duel", () => isShown(client, `${view("GvGFightInfoView")}/own/txtName`))
    await play.run(0.3)
    uiMgr.close("GvGFightInfoView")
    // Advances in minutes rather than in one leap: a timer that is set while advance runs its
    // calls is due only in a later advance, so a chain of timers moves by one link per jump. The
    // limit of 40 keeps a battle without an end from hanging the test.
    for (let i = 0; i < 40 && warIn(play.world).matches[0]!.winner === undefined; i++) {
      play.time.advance(60_000)
      await play.run(0.2)
    }
    // The loop also ends when its limit is reached, so the winner has to be checked separately.
    expect(warIn(play.world).matches[0]!.winner).toBeDefined()
    await nextStep()
    const result = view("GvGResultView")
    await play.until("the result", () => isShown(client, `${result}/scores/total`))
    expect(player.saved.goods[Goods.WarRibbon]).toBeGreaterThan(ribbons)
    uiMgr.close("GvGResultView")
    noErrors()
  },
  120_000,
)

it("takes no leaders from other guilds to fill a player's guild", () => {
  const { world } = play
  world.command(player, "guild Falter")
  guildOf(player)!.autoJoin = 1
  const others = guildsIn(world).filter(guild => guild !== guildOf(player))
  // Counts per guild instead of in total, so a leader who moved from one guild to another would be
  // noticed as well.
  const leaders = () =>
    others.map(guild => Object.values(guild.members).filter(({ career }) => career === Career.Leader).length)
  // The draw could spare a single leader.
  for (const { members } of others)
    for (const member of Object.values(members).slice(0, 6)) member.career = Career.Leader
  const before = leaders()
  recruitBots(world)
  // Proves that recruiting took place. Without it, the comparison of the leaders would also pass
  // if nobody had been moved.
  expect(Object.keys(guildOf(player)!.members)).toHaveLength(20)
  expect(leaders()).toEqual(before)
})

it("shows a lost battle, replays its duels, and restores the result after a new login", async () => {
  const { uiMgr, ISN } = client.realm
  play.world.command(player, "gvg 4 3600")
  const war = warIn(play.world)
  const match = war.matches.find(({ members }) => members.flat().includes(player.id))!
  // A match holds its two guilds at index 0 and 1, so 1 - side is the opponent.
  const side = match.members[0].includes(player.id) ? 0 : 1
  for (const id of match.members[1 - side]!) {
    const enemy = play.world.people.find(id) as Bot
    // Lifts every enemy to level 90 or above, while the hook has grown the player only to 60, so
    // that the player's guild loses.
    while (enemy.saved.level < 90) enemy.train()
  }
  ISN("GvGDataCache").setOpenGuild()
  await nextStep()
  uiMgr.openView("GvGMapView")
  const home = `${map}/map`
  await play.until("the battle", () => isShown(client, `${home}/roads/road1/battle/fighting`))
  for (let i = 0; i < 60 && match.winner === undefined; i++) {
    play.time.advance(60_000)
    await play.run(0.2)
  }
  await play.until("a lost road", () => isShown(client, `${home}/roads/road1/battle/result`))
  // A lost road shows its result in place of the enemy's count.
  expect(isShown(client, `${home}/roads/road1/enemy/count`)).toBe(false)
  await nextStep()
  const result = view("GvGResultView")
  await play.until("the defeat", () => isShown(client, `${result}/title/lost`))
  uiMgr.close("GvGResultView")
  await play.run(0.3)

  tap(client, `${map}/buttons/btnReport`)
  const rows = `${view("GvGReportView")}/scroll/view/content`
  // The rows are of different kinds: the first reports a fallen road, while the third holds a duel
  // that can be replayed.
  await play.until("the reports", () => isShown(client, `${rows}/0/fallen`))
  await play.run(0.3)
  tap(client, `${rows}/2/duel/btnReplay`)
  await play.until("the duel", () => client.realm.battleMain.data.chapterType === ChapterType.Gvg)
  // Opened while the replay runs, to check below how it is stacked with the windows that come back
  // afterwards.
  uiMgr.openView("GvGGuideView")
  await play.until("the reports after the replay", () => isShown(client, `${rows}/0/fallen`), 120)
  expect(isShown(client, `${home}/roads/road1`)).toBe(true)
  // Views that were opened during the replay are above the restored ones.
  const heightOf = (name: "GvGGuideView" | "GvGReportView") => uiMgr.getOpenView(name)!.node.siblingIndex
  expect(heightOf("GvGGuideView")).toBeGreaterThan(heightOf("GvGReportView"))

  client.close()
  await logInAgain()
  // The old client is closed, so this status can come only from what the new login loads.
  await play.until("the war", () => client.realm.ISN("GvGDataCache").status === GvGRoadStatus.OwnBroken)
  noErrors()
}, 120_000)

it("shows the results of a season, its record and its ranks", async () => {
  const { uiMgr } = client.realm
  const war = warIn(play.world)
  // The next week is the last one of the season.
  war.number = 3
  // The result opens over other windows.
  uiMgr.openView("GvGGuideView")
  play.world.command(player, "gvg 15 5")
  const season = view("GvGSeasonResultView")
  await play.until("the season", () => isShown(client, `${season}/content/txtPlace`))
  // The exact place depends on how the battles went, so only its range is checked.
  expect(textOf(client, `${season}/content/txtPlace`)).toMatch(/[1-4]/)
  uiMgr.closeAllView(["MainView", "BattleHubView"])
  await play.run(0.3)
  // The war was set to number 3 above, so the week that has now ended is round 4 of the first
  // season. The comparison ignores other fields, but there must be exactly one entry.
  expect(war.fame).toMatchObject([{ season: 1, round: 4 }])
  uiMgr.openView("GvGSeasonMainView")
  await play.until("the season's record", () => textOf(client, `${view("GvGSeasonMainView")}/battles/txtValue`) === "3")
  await play.run(0.3)
  tap(client, `${view("GvGSeasonMainView")}/btnRank`)
  const ranks = `${view("GvGSeasonRankView")}/content`
  await play.until("the heroes", () => textOf(client, `${ranks}/rankList/view/content/0/place/txtPlace`) === "1")
  noErrors()
}, 120_000)

it("lets only officers change line-ups, and hides the enemy's while players choose roads", async () => {
  const { world } = play
  play.world.command(player, "gvg 3 3600")
  const { matches } = warIn(world)
  const match = matches.find(({ members }) => members.flat().includes(player.id))!
  const side = match.members[0].includes(player.id) ? 0 : 1
  // Collects the length of each line-up that reaches the client, which shows both how many
  // messages came and how many members they revealed.
  const received: number[] = []
  client.realm.normalEvent.on(GvGEventDefine.GVG_ROAD_INFO_BACK, (_type, _road, members) =>
    received.push(members.length),
  )
  world.answer(player, "gvg.gvg_road_info_c2s", { type: 2, road: 1 })
  await play.run(0.3)
  // The world does answer, but with an empty list: one message, no members.
  expect(received).toEqual([0])

  world.command(player, "gvg 4 3600")
  const line = match.roads[1].lines[side]
  // A copy, because the line in the match may change while the old order is still needed for
  // comparison.
  const before = [...line]
  // Pairs a player's id with the new position, counted from 1: the first player gets 2 and the
  // second gets 1.
  const swap = { road: 1, road_info: [0, 1].map(i => ({ k: before[i]!, v: 2 - i })) }
  const career = guildOf(player)!.members[player.id]!
  // The same request succeeds further down when an officer sends it, so here only the career can
  // be the reason for the refusal.
  career.career = Career.Member
  world.answer(player, "gvg.gvg_road_change_c2s", swap)
  expect(match.roads[1].lines[side]).toEqual(before)
  career.career = Career.Leader
  // A line-up that lacks a player is refused.
  world.answer(player, "gvg.gvg_road_change_c2s", { road: 1, road_info: [{ k: before[0]!, v: 2 }] })
  expect(match.roads[1].lines[side]).toEqual(before)
  // Other members receive the new line-up, too.
  const officer = world.people.find(before[0]!)!
  guildOf(player)!.members[officer.id]!.career = Career.Leader
  // Lets messages from the earlier requests arrive before the list is emptied, so that only the
  // officer's change is counted below.
  await play.run(0.3)
  received.length = 0
  world.answer(officer, "gvg.gvg_road_change_c2s", swap)
  expect(match.roads[1].lines[side].slice(0, 2)).toEqual([before[1], before[0]])
  await play.run(0.3)
  // Exactly one message, and it carries the whole line-up although only two players changed
  // places.
  expect(received).toEqual([before.length])

  // After the exchange the player is on the other road, and after leaving the guild on none.
  const own = ([1, 2, 3] as const).find(road => match.roads[road].lines[side].includes(player.id))!
  // Any road but the player's own will do: from road 1 it is 2, from roads 2 and 3 it is 1.
  const other = own === 1 ? 2 : 1
  world.answer(player, "gvg.gvg_road_change_all_c2s", { road: own, road1: other })
  // The same exchange by another officer doesn't undo the first.
  world.answer(officer, "gvg.gvg_road_change_all_c2s", { road: other, road1: own })
  await play.run(1.2)
  expect(client.realm.ISN("GvGDataCache").myRoad).toBe(other)
  removeMember(guildOf(player)!, player)
  // Leaving has to clear both the line-up of the road and the guild's list for the match.
  expect(match.roads[other].lines[side]).not.toContain(player.id)
  expect(match.members[side]).not.toContain(player.id)
})

it("keeps unsaved moves in a line-up after a lost connection, and discards them when the battle starts", async () => {
  const { ISN, uiMgr } = client.realm
  play.world.command(player, "gvg 4 3600")
  ISN("GvGControl").reqGvGInfo()
  await play.run(0.5)
  uiMgr.openView("GvGRoadInfoView", 1)
  const rows = `${line}/members/scroll/view/content`
  await play.until("the order", () => isShown(client, `${rows}/1/txtName`))
  await play.run(0.5)
  const second = textOf(client, `${rows}/1/txtName`)
  // The move isn't saved, so it exists only in the window when the connection is cut.
  tap(client, `${rows}/1/btnUp`)
  player.session!.cut()
  await play.run(8)
  expect(textOf(client, `${rows}/0/txtName`)).toBe(second)

  tap(client, `${line}/btnClose`)
  await play.run(0.5)
  // Closing with unsaved moves first asks the player, so the window is still there behind the box.
  expect(ISN("MessageView").isBoxOpen).toBe(true)
  play.world.command(player, "gvg 5 3600")
  await play.run(1)
  // Once the battle starts the moves can't be saved any more, so the question and the window both
  // disappear.
  expect([ISN("MessageView").isBoxOpen, !!uiMgr.findOpenView("GvGRoadInfoView")]).toEqual([false, false])
  noErrors()
})

it("closes the details of a duel when the road fell during a lost connection", async () => {
  const { uiMgr } = client.realm
  play.world.command(player, "gvg 5 3600")
  client.realm.ISN("GvGControl").reqGvGInfo()
  await play.run(0.5)
  uiMgr.openView("GvGFightInfoView", 1)
  await play.until("a duel", () => isShown(client, `${view("GvGFightInfoView")}/own/txtName`))
  player.session!.cut()
  // Sent after the cut, so the client misses the change of step and has to find out on
  // reconnecting that the duel is gone.
  play.world.command(player, "gvg 6 3600")
  await play.until("the lost duel", () => !uiMgr.getOpenView("GvGFightInfoView"))
  noErrors()
})
