import { afterEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { races } from "../content/rankingRush/races"
import { DAY } from "../src/base/seconds"
import { update } from "../src/base/update"
import { ChapterType } from "../src/battle/enums"
import { ActivityType } from "../src/config/contract/activities"
import { CardItemList } from "../src/config/contract/eventGoods"
import { MailKind } from "../src/config/contract/mail"
import { PassTrack, ROAD_PASS } from "../src/config/contract/tracks"
import { goodsPairs } from "../src/config/pairs"
import { editionsOf, planOf, startNow } from "../world/activities"
import { addPassExperience, grantTrack } from "../world/features/pass"
import { book } from "../world/features/payment"
import type { Player } from "../world/Player"
import { trialOf } from "../world/trials"
import { Play } from "./harness/Play"

let play: Play
afterEach(() => play?.stop())

/** Advances the clock while the world isn't running. */
const sleep = (days: number) => {
  play.time.now += days * DAY * 1000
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
    races.map(({ type }) => [type, (hero: Player) => update(hero.edition("races", type), { before: -1e7 })]),
  ),
  ...Object.fromEntries(
    Object.entries({
      [ActivityType.Autumn]: 6,
      [ActivityType.Childhood]: 8,
      [ActivityType.Halloween]: 11,
      [ActivityType.SakuraPass]: 15,
      [ActivityType.FrogPass]: 30,
      [ActivityType.RobCasePass]: 31,
    }).map(([type, pass]) => [type, (hero: Player) => void addPassExperience(hero, pass, 1e6)]),
  ),
  [ActivityType.QiXiFlowerRank]: hero => update(hero.edition("partners", ActivityType.Qixi), { got: 1e6 }),
  [ActivityType.QiXiSendFlowerRank]: hero => update(hero.edition("partners", ActivityType.Qixi), { given: 1e6 }),
  [ActivityType.SevenBoss]: hero => update(hero.edition("sevenTrial", ActivityType.SevenBoss), { best: 1e30 }),
}

it("mails one prize to the winner of every ranked event, in each edition", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.enter(hero)
  world.command(hero, "guild Alone")
  const prizes = () =>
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
      prizes()
      // Long enough for the next scheduled edition to start.
      sleep(edition === 1 ? 2 : 40)
      expect([type, edition, prizes().length]).toEqual([type, edition, 1])
      sleep(1)
      expect([type, edition, prizes().length]).toEqual([type, edition, 0])
    }
})

it("mails what players earned in an event, but didn't claim", async () => {
  play = await Play.start()
  const { world } = play
  const [hero, stranger] = [world.addHero("anna"), world.addHero("ben")]
  const {
    AccRechargeTotal,
    AutumnFind,
    FrogEgg,
    FrogLogin,
    HorseCarnival,
    LuckyCat,
    Monopoly,
    OpenTask,
    PayRebate,
    Qixi,
    Reverse,
    SakuraPass,
    Seven,
    SlumberFight,
    Strategy,
    WeeklyCard,
  } = ActivityType
  const FINAL_REWARD = 2008
  const buy = () => (hero.data("payment").spent.total += 5)
  /** Makes both players partners with enough affection for the joint reward. */
  const love = () => {
    update(hero.edition("partners", Qixi), { partner: stranger.id, value: 200 })
    update(stranger.edition("partners", Qixi), { partner: hero.id, value: 200, isPaid: true })
  }
  const loveBot = () => {
    hero.edition("partners", Qixi).partner = world.people.bots[0]!.id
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
    for (const [i, type] of planOf(Seven).types.entries()) {
      const paidGroups = i < 6 ? [...groups!] : []
      hero.data("activity")[type] = { round: editionsOf(world)[type]!.round, before: {}, paid: paid!, paidGroups }
    }
  }
  const openEggs = () => {
    hero.edition("eggs", FrogEgg).total = 25
    // The sign-in ends on the same day.
    hero.edition("signIn", FrogLogin).days = 0
  }
  /** Wins a chapter of the strategy event. The stranger has won all chapters of an earlier one. */
  const win = () => {
    hero.edition("strategy", Strategy)
    trialOf(hero, ChapterType.StrategyActivity).best = 1
    trialOf(stranger, ChapterType.StrategyActivity).best = 10
  }
  // The way to earn something, and how many diamonds or other goods are among the rewards. 0 stands for a season of the
  // permanent pass.
  const events: readonly (readonly [type: number, earn: () => unknown, count: unknown, gtid?: number])[] = [
    [AccRechargeTotal, buy, 100],
    [FrogLogin, () => update(hero.edition("signIn", FrogLogin), { days: 2 }), 50],
    [PayRebate, buy, 200],
    [WeeklyCard, () => update(hero.edition("weekCard", WeeklyCard), { claimed: {} }), 240],
    [SakuraPass, () => addPassExperience(hero, 15, 200), 300],
    [HorseCarnival, () => update(hero.edition("drawPools", HorseCarnival), { count: 20 }), 200],
    [Qixi, love, 50, Goods.Oats],
    [Qixi, loveBot, 10, Goods.Box],
    [OpenTask, finishTasks, 10, Goods.Box],
    [Seven, finishWeek, 1, FINAL_REWARD],
    [AutumnFind, () => update(hero.edition("finds", AutumnFind), { found: [3701, 3702, 3703, 3704, 3705] }), 1500],
    [FrogEgg, openEggs, 100],
    // Two rewards are for the player's own pillows, and two for those of the realm.
    [SlumberFight, () => update(hero.edition("pillows", SlumberFight), { times: 20 }), 15, Goods.Slipper],
    [Reverse, () => Object.assign(hero.edition("reverse", Reverse).stars, { 1: 2 }), 1, Goods.Spoils],
    [Strategy, win, 20, Goods.Idea],
    [LuckyCat, buy, expect.any(Number)],
    [Monopoly, () => Object.assign(hero.saved.goods, { [Goods.TownCoin]: 60 }), 24, Goods.Box],
    [0, () => [grantTrack(hero, ROAD_PASS, PassTrack.First), addPassExperience(hero, ROAD_PASS, 100)], 60],
  ]
  for (const [type, earn, expected, reward = 2] of events) {
    const days = type === Seven ? 9 : 2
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
  const raid = (chapter: number) => {
    world.answer(hero, "act.act_reverse_war_chapter_pass_c2s", { chapter, star: 2 })
    return mailed(hero).flatMap(goods => goods.filter(({ gtid }) => gtid === Goods.Spoils).map(({ num }) => num))
  }
  startNow(world, ActivityType.Reverse, 2)
  world.answer(hero, "act.act_task_update_c2s", { type: ActivityType.Reverse })
  sleep(2)
  expect([raid(1), raid(1)]).toEqual([[1], []])
  sleep(180 / DAY)
  expect(raid(2)).toEqual([])
})

it("counts what an offline player pays, and mails the daily rewards at midnight while the event is open", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const CUP = 102
  for (const type of [ActivityType.AccRechargeDaily, ActivityType.AccRechargeTotal]) startNow(world, type, 2)
  const days = [1, 2, 3].map(day => {
    if (day !== 2) book(hero, { id: `order ${day}`, bundle: CUP })
    sleep(1)
    return mailed(hero).map(goods => goods.find(({ gtid }) => gtid === Goods.Diamond)?.num)
  })
  // The daily goals of US$1 and US$5, then the total of US$5 and the first day with a purchase.
  expect(days).toEqual([[130], [100, 50], []])
})

it("keeps the daily tasks of an event as they were at its end, and gives no more rewards for them", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const POOL = 5
  const GROUP = 501
  // Tasks
  const PLAY = 50_001
  const DAILY_TASKS = 50_004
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
  hero.saved.level = 5
  // 45 points are enough for two boxes.
  update(hero.data("task"), { daily: [1, 2, 3], boxes: [1] })
  sleep(1)
  expect(mailed(hero)).toMatchObject([[{ gtid: 2, num: 40 }, { gtid: 240_002 }]])
  sleep(1)
  expect(mailed(hero)).toEqual([])
})

it("counts tasks that were finished, but not claimed, when they begin anew", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const beginner = world.addHero("ben")
  hero.saved.level = 10
  const { AutumnCard, AutumnPass, AutumnShare } = ActivityType
  /** Returns the goods of the mails that arrive at midnight. */
  const endDay = () => {
    sleep(1)
    return mailed(hero).map(goods => Object.fromEntries(goodsPairs(goods)))
  }
  // The next day is a Sunday, and the last one of the road pass's season.
  sleep(26)
  startNow(world, AutumnPass, 5)
  for (const type of [AutumnCard, AutumnPass, AutumnShare]) world.answer(hero, "act.act_task_update_c2s", { type })
  for (const player of [hero, beginner]) {
    grantTrack(player, ROAD_PASS, PassTrack.First)
    player.data("equip").lastId += 400
    player.data("task").seconds += 15 * 60
    player.data("favor").flowers += 30
  }
  hero.data("idle").claims += 2
  hero.data("sharing").shares += 3
  // This task asks for a state, so it goes on.
  for (const card of CardItemList) hero.saved.goods[card] = 1
  expect(endDay()).toEqual([
    { [Goods.Diamond]: 75, [Goods.Box]: 23, 240002: 1, 240006: 1 },
    // The festival has a task for four daily tasks. They must not count on the next day, too.
    { [Goods.LanternTicket]: 2, [Goods.LuckySprig]: 3, [Goods.MoonPebble]: 5, [Goods.BlossomCard]: 1 },
  ])
  // The weekly tasks among friends, and the pass.
  expect(endDay()).toEqual([{ [Goods.RingSilver]: 35 }, { [Goods.Diamond]: 60, [Goods.Box]: 15, [Goods.Scroll]: 4 }])
  // At level 1, none of these functions is open.
  expect(mailed(beginner)).toEqual([])
})

it("starts a card that was paid while the player was offline at the next login", async () => {
  play = await Play.start()
  const hero = play.world.addHero("anna")
  const [CARD, BUNDLE, DAYS] = [1, 20001, 30]
  book(hero, { id: "card", bundle: BUNDLE })
  sleep(10)
  expect(hero.data("privilege").cards[CARD]!.until).toBe(play.world.midnight(DAYS) - 1)
})

it("mails the gifts of a card that its owner didn't fetch, each exactly once", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const login = () => {
    hero.session = { send() {} } as never
    world.enter(hero)
    world.entered(hero)
  }
  const card = () => hero.data("privilege").cards[1]
  const fetch = () => world.answer(hero, "privilege.privilege_card_reward_c2s", { id: 1 })
  const gifts = () => {
    const diamonds = mailed(hero).flatMap(goods => goods.filter(({ gtid }) => gtid === Goods.Diamond))
    return diamonds.reduce((sum, { num }) => sum + num / 60, 0)
  }
  book(hero, { id: "card", bundle: 20001 })
  sleep(10)
  login()
  expect(gifts()).toBe(0)

  fetch()
  // Older files lack it.
  delete card()!.unpaid
  hero.session = null
  sleep(3)
  login()
  expect(gifts()).toBe(2)

  // The clock is five days ahead for a moment.
  sleep(5)
  sleep(-5)
  const before = hero.saved.goods[Goods.Diamond]
  fetch()
  expect([gifts(), hero.saved.goods[Goods.Diamond]]).toEqual([5, before])

  // The card ends before its last day does.
  play.time.now = (card()!.until - 1) * 1000
  world.tick()
  play.time.now += 1000
  fetch()
  expect([gifts(), card()]).toEqual([30 - 1 - 2 - 5, undefined])
  sleep(1)
  expect(gifts()).toBe(0)
})

it("keeps the data of an event until the next edition opens, also from older files", async () => {
  play = await Play.start()
  const { world } = play
  const [type, days] = [ActivityType.FrogFlappy, 3]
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
