import { afterEach, expect, it } from "vitest"
import { races } from "../content/rankingRush/races"
import { ChapterType } from "../src/battle/enums"
import { MailKind } from "../src/config/contract/mail"
import { PassTrack, ROAD_PASS } from "../src/config/contract/tracks"
import { editionsOf, planOf, startNow } from "../world/activities"
import { addPassExperience, grantTrack } from "../world/features/pass"
import { book } from "../world/features/payment"
import type { Player } from "../world/Player"
import { trialOf } from "../world/trials"
import { Play } from "./harness/Play"

const DAY = 86_400_000

let play: Play
afterEach(() => play?.stop())

/** Advances the clock while the world isn't running. */
const sleep = (days: number) => {
  play.time.now += days * DAY
  play.world.tick()
}

/** Removes a player's mails. Returns the goods of those with unclaimed rewards. */
const mailed = (to: Player) => {
  const mails = to.data("mail").mails.splice(0)
  return mails.filter(({ cfg_id }) => cfg_id === MailKind.Unclaimed).map(({ goods_list }) => goods_list)
}

/** Makes a hero the first in the ranking of each activity. */
const winners: Readonly<Record<number, (hero: Player) => void>> = {
  ...Object.fromEntries(
    races.map(({ type }) => [type, (hero: Player) => Object.assign(hero.edition("races", type), { before: -1e7 })]),
  ),
  ...Object.fromEntries(
    Object.entries({ 34: 6, 45: 8, 49: 11, 5005: 15, 114: 30, 122: 31 }).map(([type, pass]) => [
      type,
      (hero: Player) => void addPassExperience(hero, pass, 1e6),
    ]),
  ),
  25: hero => Object.assign(hero.edition("partners", 21), { got: 1e6 }),
  26: hero => Object.assign(hero.edition("partners", 21), { given: 1e6 }),
  72: hero => Object.assign(hero.edition("sevenTrial", 72), { best: 1e30 }),
}

it("mails one prize to the winner of every ranked event, in each edition", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.enter(hero)
  world.command(hero, "guild Alone")
  const letters = () =>
    hero
      .data("mail")
      .mails.splice(0)
      .filter(({ cfg_id, content }) => cfg_id === MailKind.EventRank && content?.arg_list[0]?.v === 1)
  const ranked = [...new Set(world.tables.Activity_rank_reward.rows.map(({ type }) => type))]
  for (const edition of [1, 2])
    for (const type of ranked) {
      startNow(world, type, 2)
      sleep(1)
      winners[type]!(hero)
      letters()
      // Long enough for the next scheduled edition to start.
      sleep(edition === 1 ? 2 : 40)
      expect([type, edition, letters().length]).toEqual([type, edition, 1])
      sleep(1)
      expect([type, edition, letters().length]).toEqual([type, edition, 0])
    }
})

it("mails what players earned in an event, but didn't claim", async () => {
  play = await Play.start()
  const { world } = play
  const [hero, stranger] = [world.addHero("anna"), world.addHero("ben")]
  const [TOTAL, SIGN_IN, BOXES, CARD, PASS, POOL, COUPLES, FIRST_DAY, LEAVES] = [3, 119, 2002, 2003, 5005, 5, 21, 56, 1]
  const [FINDS, EGGS, PILLOWS, WAR, STRATEGY, CAT, TOWN] = [37, 117, 18, 83, 40, 69, 4003]
  const [OATS, FINAL_REWARD, SLIPPER, SPOILS, IDEA, BOX, TOWN_COIN] = [1008, 2008, 1029, 2108, 1038, 1001, 1401]
  const buy = () => (hero.data("payment").spent.total += 5)
  /** Makes both players partners with enough affection for the joint reward. */
  const love = () => {
    Object.assign(hero.edition("partners", COUPLES), { partner: stranger.id, value: 200 })
    Object.assign(stranger.edition("partners", COUPLES), { partner: hero.id, value: 200, isPaid: true })
  }
  const loveBot = () => {
    hero.edition("partners", COUPLES).partner = world.people.bots[0]!.id
  }
  /** Finishes tasks of the opening event's pass for 80 experience. The first level needs 100. */
  const finishTasks = () => {
    addPassExperience(hero, 2, 20)
    world.answer(hero, "war_token.war_token_info_c2s", { id: 2 })
    hero.data("equip").lastId += 20
    hero.data("mainChapter").kills += 100
    hero.data("task").seconds += 15 * 60
  }
  /** Claims all tasks of the first week except the last reward of the last day. */
  const finishWeek = () => {
    const { Activity_task, Activity_task_group } = world.tables
    const [paid, groups] = [Activity_task, Activity_task_group].map(table => table.rows.map(({ id }) => id))
    for (const [i, type] of planOf(FIRST_DAY).types.entries()) {
      const paidGroups = i < 6 ? [...groups!] : []
      hero.data("activity")[type] = { round: editionsOf(world)[type]!.round, before: {}, paid: paid!, paidGroups }
    }
  }
  const openEggs = () => {
    hero.edition("eggs", EGGS).total = 25
    // The sign-in ends on the same day.
    hero.edition("signIn", SIGN_IN).days = 0
  }
  /** Wins a chapter of the strategy event. The stranger has won all chapters of an earlier one. */
  const win = () => {
    hero.edition("strategy", STRATEGY)
    trialOf(hero, ChapterType.StrategyActivity).best = 1
    trialOf(stranger, ChapterType.StrategyActivity).best = 10
  }
  // The way to earn something, and how many diamonds or other goods are among the rewards. 0 stands for a season of the
  // permanent pass.
  const events: readonly (readonly [type: number, earn: () => unknown, count: unknown, gtid?: number])[] = [
    [TOTAL, buy, 100],
    [SIGN_IN, () => Object.assign(hero.edition("signIn", SIGN_IN), { days: 2 }), 50],
    [BOXES, buy, 200],
    [CARD, () => Object.assign(hero.edition("weekCard", CARD), { claimed: {} }), 240],
    [PASS, () => addPassExperience(hero, 15, 200), 300],
    [POOL, () => Object.assign(hero.edition("drawPools", POOL), { count: 20 }), 200],
    [COUPLES, love, 50, OATS],
    [COUPLES, loveBot, 10, BOX],
    [LEAVES, finishTasks, 10, BOX],
    [FIRST_DAY, finishWeek, 1, FINAL_REWARD],
    [FINDS, () => Object.assign(hero.edition("finds", FINDS), { found: [3701, 3702, 3703, 3704, 3705] }), 1500],
    [EGGS, openEggs, 100],
    // Two rewards are for the player's own pillows, and two for those of the realm.
    [PILLOWS, () => Object.assign(hero.edition("pillows", PILLOWS), { times: 20 }), 15, SLIPPER],
    [WAR, () => Object.assign(hero.edition("reverse", WAR).stars, { 1: 2 }), 1, SPOILS],
    [STRATEGY, win, 20, IDEA],
    [CAT, buy, expect.any(Number)],
    [TOWN, () => Object.assign(hero.saved.goods, { [TOWN_COIN]: 60 }), 24, BOX],
    [0, () => [grantTrack(hero, ROAD_PASS, PassTrack.First), addPassExperience(hero, ROAD_PASS, 100)], 60],
  ]
  for (const [type, earn, expected, reward = 2] of events) {
    const days = type === FIRST_DAY ? 9 : 2
    if (type) startNow(world, type, days)
    world.answer(hero, "act.act_task_update_c2s", { type })
    mailed(hero)
    earn()
    sleep(type ? days : 28)
    const mails = mailed(hero)
    const count = mails.flat().find(({ gtid }) => gtid === reward)?.num
    expect([type, mails.length, count]).toEqual([type, 1, expected])
  }
  expect(mailed(stranger)).toEqual([])
})

it("mails the rewards of a raid that ends within two minutes after the event", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const [WAR, SPOILS] = [83, 2108]
  const raid = (chapter: number) => {
    world.answer(hero, "act.act_reverse_war_chapter_pass_c2s", { chapter, star: 2 })
    return mailed(hero).flatMap(goods => goods.filter(({ gtid }) => gtid === SPOILS).map(({ num }) => num))
  }
  startNow(world, WAR, 2)
  world.answer(hero, "act.act_task_update_c2s", { type: WAR })
  sleep(2)
  expect([raid(1), raid(1)]).toEqual([[1], []])
  sleep(180 / 86_400)
  expect(raid(2)).toEqual([])
})

it("counts what an offline player pays, and mails the daily rewards at midnight while the event is open", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const [DAILY, TOTAL, CUP] = [2, 3, 102]
  for (const type of [DAILY, TOTAL]) startNow(world, type, 2)
  const days = [1, 2, 3].map(day => {
    if (day !== 2) book(hero, { id: `order ${day}`, bundle: CUP })
    sleep(1)
    return mailed(hero).map(goods => goods.find(({ gtid }) => gtid === 2)?.num)
  })
  // The daily goals of US$1 and US$5, then the total of US$5 and the first day with a purchase.
  expect(days).toEqual([[130], [100, 50], []])
})

it("keeps the daily tasks of an event as they were at its end, and gives no more rewards for them", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const [POOL, GROUP, PLAY, DAILY_TASKS] = [5, 501, 50_001, 50_004]
  startNow(world, POOL, 2)
  world.answer(hero, "act.act_task_update_c2s", { type: POOL })
  const claimed = () => hero.data("activity")[POOL]!.paid
  hero.data("task").seconds += 30 * 60
  sleep(2)
  expect(claimed()).toEqual([PLAY])
  hero.data("task").dailyDone += 8
  world.answer(hero, "act.act_task_reward_c2s", { type: POOL, task_id: DAILY_TASKS, group_id: GROUP })
  sleep(1)
  expect(claimed()).toEqual([PLAY])
})

it("mails the boxes of the daily tasks that were reached, but not opened", async () => {
  play = await Play.start()
  const hero = play.world.addHero("anna")
  // 45 points are enough for two boxes.
  Object.assign(hero.data("task"), { daily: [1, 2, 3], boxes: [1] })
  sleep(1)
  expect(mailed(hero)).toMatchObject([[{ gtid: 2, num: 40 }, { gtid: 240_002 }]])
  sleep(1)
  expect(mailed(hero)).toEqual([])
})

it("starts a card that was paid while the player was offline at the next login", async () => {
  play = await Play.start()
  const hero = play.world.addHero("anna")
  const [CARD, BUNDLE, DAYS] = [1, 20001, 30]
  book(hero, { id: "card", bundle: BUNDLE })
  sleep(10)
  expect(hero.data("privilege").cards[CARD]!.until).toBe(play.world.midnight(DAYS) - 1)
})

it("keeps the data of an event until the next edition opens, also from older files", async () => {
  play = await Play.start()
  const { world } = play
  const [type, days] = [118, 3]
  startNow(world, type, days)
  const hero = world.addHero("anna")
  hero.saved.data.flappy = { round: 1, best: 7 } as never
  const best = () => hero.edition("flappy", type).best
  expect(best()).toBe(7)
  sleep(days)
  expect(best()).toBe(7)
  startNow(world, type, days, 1)
  expect(best()).toBe(7)
  sleep(1)
  expect(best()).toBe(0)
})
