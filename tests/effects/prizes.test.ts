/*
 * Compares the prizes that the client's lists show for a rank or grade with the goods that the
 * world then hands out. Most tests force the hero into a chosen rank, read the prizes from the
 * open view, trigger the settlement and collect what arrived by mail or message. The tournament
 * has no view here and takes its promise from the table. All tests share one world, client and
 * hero, so each clears the mailbox or the recorded messages before a settlement. Mismatches gather
 * in `wrong`, which is emptied before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest"
import type { Reward } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import { ActivityType } from "../../src/config/contract/activities"
import { ArenaReward } from "../../src/config/contract/arena"
import { GVG_LAST_STEP, GVG_ROUNDS } from "../../src/config/contract/guildWar"
import { MailKind } from "../../src/config/contract/mail"
import { RankKind } from "../../src/config/contract/ranks"
import { goodsPairs } from "../../src/config/pairs"
import { warRanks } from "../../src/game/people/crossWar/ranks/warRanks"
import type { Board } from "../../src/game/people/guildWar/ranks/WarBoardView"
import type { ViewName } from "../../src/ui/view/enterViews"
import { startNow } from "../../world/activities"
import { summed } from "../../world/economy"
import { placeIn } from "../../world/features/rank"
import { addGuild, guildOf, guildsIn, removeGuild } from "../../world/guilds/guilds"
import { warIn } from "../../world/guildWar/War"
import type { Player } from "../../world/Player"
import { textOf } from "../../world/refuse"
import { enterAs, keepAwake } from "../harness/enter"
import { growTo } from "../harness/grow"
import { Play } from "../harness/Play"
import { tap, view } from "../harness/screen"
import type { TestClient } from "../harness/TestClient"

/**
 * Lists of numbers whose first entry is the id of the goods. The functions below pass prizes
 * around in this form, so that shown and received ones can be compared.
 */
type Goods = readonly (readonly number[])[]

let play: Play
let client: TestClient
let hero: Player
let wrong: string[]

beforeAll(async () => {
  play = await Play.start()
  // The hero has to exist and be grown before the client enters under the same name.
  growTo(play.world.addHero("anna"), 60, 5)
  client = await enterAs(play, "anna")
  hero = play.player
  play.world.command(hero, "lead Papiertiger")
  play.sendBotsOffline()
  keepAwake(client)
  // With equal scores, ranks follow the order of `people.all`.
  for (const { scores = {} } of play.world.features)
    for (const type of Object.keys(scores)) vi.spyOn(scores as Record<string, () => number>, type).mockReturnValue(1)
})
afterAll(() => play.stop())
beforeEach(() => {
  wrong = []
})

/** Gives the hero and the hero's guild a rank in all lists. */
function setRank(rank: number): void {
  const { world } = play
  // For rank 3, the list holds the same bot twice and then the hero. For rank 1 it holds just the
  // hero. As all scores are mocked to 1, the place in this list decides the rank.
  const others = Array<Player>(rank - 1).fill(world.people.bots.at(-1)!)
  vi.spyOn(world.people, "all", "get").mockReturnValue([...others, hero])
  const own = guildOf(hero)!
  // Also clears away the guilds that an earlier call has added, so that calls with different ranks
  // don't add up.
  for (const guild of guildsIn(world)) if (guild !== own) removeGuild(world, guild)
  // The added guilds have the hero's own members and a stranger besides, so none of them is
  // smaller than the hero's guild.
  const members = { ...own.members, [world.people.strangers[0]!.id]: { career: 1, joined: 0 } }
  for (let id = 1; id < rank; id++) addGuild(world, { ...own, id: own.id + id, members })
}

/** Returns the first, a middle and the last rank that a table has prizes for. */
function ranksOf(ranges: readonly (readonly number[])[]): number[] {
  const starts = ranges.map(([from = 0]) => from)
  // Takes the rank at which a range starts. With the ranges 1–1, 2–3, 4–10, 11–20 and 21–50, the
  // result is 1, 4 and 21. A table with a single range gives the same rank three times.
  return [starts[0]!, starts[starts.length >> 1]!, starts.at(-1)!]
}

/** Opens a list of prizes, and returns those that it marks as the player's own once `isLoaded`. */
async function prizesIn(isLoaded: () => unknown, name: ViewName, ...args: unknown[]): Promise<Goods | undefined> {
  const { uiMgr } = client.realm
  // A view left open from the previous rank would still show that rank's prizes, so it is closed
  // and given time to go before it opens again.
  uiMgr.close(name)
  await play.run(0.1, 0.1)
  uiMgr.openNamed<string>(name, ...args)
  await play.until(name, () => uiMgr.findOpenView(name) && isLoaded(), 10, 0.1)
  await play.run(0.1, 0.1)
  // Undefined if the view marks no entry as the player's own. `compare` then treats the list as
  // empty.
  return (uiMgr.findOpenView(name) as { own?: { goods: Goods } }).own?.goods
}

/** Whether the client knows the hero's current rank. `type`: an id of `Ranktype`. */
function isRankLoaded(type: number): boolean {
  // Before the client has received the list, the left side is undefined and can't equal the rank,
  // so waiting goes on.
  return client.realm.ISN("RankModel").GetRankInfoByType(type)?.my_info?.rank === placeIn(hero, type)
}

/** Returns the goods of the mails of a kind and with a title, if there is one, and deletes all mails. */
function mailed(kind: MailKind, title?: string): Goods {
  // `splice(0)` empties the mailbox and hands back its contents in one step. Mails of other kinds
  // are lost, which keeps them out of the next comparison.
  const mails = hero.data("mail").mails.splice(0)
  const wanted = mails.filter(mail => mail.cfg_id === kind && (!title || mail.title?.arg_list[0]?.name === title))
  return wanted.flatMap(({ goods_list }) => goodsPairs(goods_list))
}

/**
 * Sorted by id, so that [[5, 1], [3, 2]] and [[3, 2], [5, 1]] give the same text. Adding up comes
 * first, because the same goods can come from several lists or mails.
 */
const listed = (goods: Goods) => JSON.stringify([...summed(goods)].sort(([a = 0], [b = 0]) => a - b))

function compare(what: string, shown: Goods = [], received: Goods): void {
  // Receiving nothing is a failure even if nothing was shown. Otherwise a settlement that never
  // ran would pass.
  if (!received.length || listed(shown) !== listed(received))
    wrong.push(`${what}: shows ${listed(shown)}, brings ${listed(received)}`)
}

/** Runs what the world does at a time of day. */
function strike(hour: "00:00" | "Mon 00:00"): void {
  // Calls the handlers directly and leaves the clock alone. Features without a handler for this
  // hour are skipped.
  for (const { hours } of play.world.features) hours?.[hour]?.(play.world)
}

it("the guild war brings the prizes that its lists show, each week and each season", async () => {
  const { world } = play
  const rows = world.tables.Familiybrawl_rank_reward.getDataByList("group", 1)!
  const sent = vi.spyOn(hero, "send")
  const guild = guildOf(hero)!.id
  for (const rank of ranksOf(rows.map(row => row.rank_range))) {
    world.command(hero, `gvg ${GVG_LAST_STEP} 60`)
    const war = warIn(world)
    // Gives ids from 1 to rank - 1 the same score: for rank 3, { 1: score, 2: score }. Rank 1 has
    // no rivals.
    const rivals = <T>(score: T) => Object.fromEntries(Array.from({ length: rank - 1 }, (_, i) => [i + 1, score]))
    const own = war.seasonGuilds[guild]!
    // Rivals have 2 points and the hero and the guild 1, so exactly rank - 1 others are ahead. In
    // the season's list of guilds, the rivals copy the guild's own entry with one point more.
    Object.assign(war, {
      number: GVG_ROUNDS,
      people: { ...rivals(2), [hero.id]: 1 },
      guilds: { ...rivals(2), [guild]: 1 },
      seasonPeople: { ...rivals(2), [hero.id]: 1 },
      seasonGuilds: { ...rivals({ ...own, score: own.score + 1 }), [guild]: own },
    })
    await play.run(1, 0.5)
    // Both views are read before the clock moves on, while the war still has the scores set above.
    const week = await warPrizes("GvGRankRewardView", ["guild", "role"], rank)
    const season = await warPrizes("GvGSeasonRankView", ["guildPrizes", "rolePrizes"], rank)
    // Forgets what was sent while the lists were open, so that the search below finds the messages
    // of the settlement.
    sent.mockClear()
    play.time.advance(60_000)
    await play.run(1, 0.5)
    const received = (name: string) => {
      // If the message was never sent, the result is an empty list, and `compare` reports it.
      const body = sent.mock.calls.find(call => call[0] === name)?.[1] as { reward_list: Reward[] } | undefined
      return goodsPairs(body?.reward_list ?? [])
    }
    compare(`week, rank ${rank}`, week, received("gvg.gvg_settlement_week_s2c"))
    compare(`season, rank ${rank}`, season, received("gvg.gvg_settlement_season_s2c"))
  }
  // Gives the shared hero its real `send` back for the tests that follow.
  sent.mockRestore()
  expect(wrong).toEqual([])
})

/** Returns the prizes for a rank on some tabs of a list of the guild war. */
async function warPrizes(name: ViewName, tabs: readonly string[], rank: number): Promise<Goods> {
  // The returned prizes are of no use here. The call serves to open the view anew, so that its
  // instance can be spied on below.
  await prizesIn(() => true, name)
  // The spy still runs the real method. It records the board that each tap on a tab passes on.
  const shown = vi.spyOn(
    client.realm.uiMgr.findOpenView(name) as unknown as { showBoard(board: Board): void },
    "showBoard",
  )
  const goods: Goods[] = []
  for (const tab of tabs) {
    tap(client, `${view(name)}/content/tabs/${tab}`)
    await play.run(0.5, 0.1)
    // Takes the board shown last and looks for the range around the rank: rank 7 belongs to [5,
    // 10]. Without such a range nothing is added, and the comparison then shows the gap.
    goods.push(
      shown.mock.lastCall?.[0].prizes?.find(({ rank: [from = 0, to = 0] }) => from <= rank && rank <= to)?.goods ?? [],
    )
  }
  client.realm.uiMgr.close(name)
  return goods.flat()
}

it("events mail the prizes that their rank lists show", async () => {
  const { Activity_rank_reward, Activity_term, Ranktype } = play.world.tables
  const rows = Activity_rank_reward.rows
  // The table has a row for each range, so the set makes every type of event run once.
  for (const type of new Set(rows.map(row => row.type))) {
    const { rank_id } = Activity_term.rows.find(row => row.type === type)!
    const { id, name, rank_type } = Ranktype.getDataByKey(rank_id)!
    for (const rank of ranksOf(rows.filter(row => row.type === type).map(row => row.rank_range))) {
      startNow(play.world, type, 3)
      setRank(rank)
      await play.run(1, 0.5)
      const event = client.realm.ISN("ActivityDataCache").GetActivityInfo(type)
      // Waits for the rank forced by `setRank`. Without this, the view could be read while the
      // client still has the rank of the previous round.
      const isLoaded = () => isRankLoaded(id)
      const shown = await (rank_type === RankKind.ServerGuilds
        ? prizesIn(isLoaded, "RankingRushMainView_2", event)
        : prizesIn(isLoaded, "ActivityAutumnRankView", type))
      // Emptied just before the event is moved on, so that the mails counted are those sent from
      // here on.
      hero.data("mail").mails = []
      startNow(play.world, type, 0)
      // Ranks of different events share one kind of mail, so the name of the rank list in the
      // title has to tell them apart.
      compare(`event ${type}, rank ${rank}`, shown, mailed(MailKind.EventRank, textOf(hero, Number(name))))
    }
  }
  expect(wrong).toEqual([])
})

it("the arena mails the prizes that it shows, each day and each week", async () => {
  const { Pvp_reward } = play.world.tables
  // A score of 1 matches the mocked scores of the others.
  hero.data("arena").score = 1
  for (const rank of ranksOf(Pvp_reward.getDataByList("type", ArenaReward.Daily)!.map(row => row.rank))) {
    setRank(rank)
    // The view doesn't bring a new rank by itself here, so the list is requested first, and
    // `isLoaded` waits until it has the forced rank.
    client.realm.ISN("PvpControl").reqRankList()
    const isLoaded = () => client.realm.ISN("PvpDataCache").rankList?.my_rank === rank
    await prizesIn(isLoaded, "PvpRewardView")
    // Each tab is paired with the hour that pays it and the kind of mail it pays with. The view
    // stays open for both.
    for (const [tab, hour, mail] of [
      ["Today", "00:00", MailKind.ArenaDay],
      ["Season", "Mon 00:00", MailKind.ArenaSeason],
    ] as const) {
      tap(client, `${view("PvpRewardView")}/root/btn${tab}`)
      await play.run(0.5, 0.1)
      const shown = client.realm.uiMgr.getOpenView("PvpRewardView")?.own?.goods
      // The mailbox is emptied for each tab, so that the daily mail isn't still there when the
      // weekly one is counted.
      hero.data("mail").mails = []
      strike(hour)
      compare(`${tab}, rank ${rank}`, shown, mailed(mail))
    }
  }
  expect(wrong).toEqual([])
})

it("the world boss mails the prizes that it shows", async () => {
  hero.data("worldBoss").damage = 1
  for (const rank of ranksOf(play.world.tables.World_boss_rank.rows.map(row => row.rank))) {
    setRank(rank)
    const shown = await prizesIn(() => true, "WorldBossRankRewardView", rank)
    hero.data("mail").mails = []
    strike("00:00")
    compare(`rank ${rank}`, shown, mailed(MailKind.WorldBossRank))
  }
  expect(wrong).toEqual([])
})

it("the tournament mails the prizes that it shows for each grade", async () => {
  for (const { id, show_reward } of play.world.tables.Cross_pvp_grade.rows) {
    // Set anew in each round, as the settlement of the round before may have changed the hero's
    // state.
    update(hero.data("tournament"), { grade: id, takesPart: true })
    hero.data("mail").mails = []
    strike("Mon 00:00")
    compare(`grade ${id}`, show_reward, mailed(MailKind.Tournament))
  }
  expect(wrong).toEqual([])
})

it("the realm war mails the sum of the prizes that its lists show", async () => {
  const { Cross_war_rank_reward } = play.world.tables
  for (const rank of ranksOf(Cross_war_rank_reward.getDataByList("type", 1)!.map(row => row.range))) {
    startNow(play.world, ActivityType.CrossWar, 3)
    await play.run(1, 0.5)
    setRank(rank)
    hero.edition("crossWar", ActivityType.CrossWar).score = 1
    // Gathers the prizes of all lists before the war ends. One mail kind covers them together, so
    // the flattened sum is compared and not each list by itself.
    const shown: Goods[] = []
    for (const [tab, list] of Object.entries(warRanks))
      shown.push((await prizesIn(() => isRankLoaded(list.rank), "CrossWarRewardView", Number(tab))) ?? [])
    hero.data("mail").mails = []
    startNow(play.world, ActivityType.CrossWar, 0)
    compare(`rank ${rank}`, shown.flat(), mailed(MailKind.War))
  }
  expect(wrong).toEqual([])
})
