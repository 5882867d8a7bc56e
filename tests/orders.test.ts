/**
 * Orders that the store reports too late or once too often. Bundles that unlock something must still bring it, or the
 * store must return the money.
 */

import { afterAll, beforeAll, expect, it, vi } from "vitest"
import { schedule } from "../content/activities/schedule"
import { md5 } from "../src/base/md5"
import { DAY } from "../src/base/seconds"
import { ActivityType } from "../src/config/contract/activities"
import { ROAD_PASS } from "../src/config/contract/tracks"
import type { Row } from "../src/config/Tables"
import { startNow } from "../world/activities"
import { addPassExperience } from "../world/features/pass"
import { takeOrder } from "../world/http/orders"
import type { Player } from "../world/Player"
import { Play } from "./harness/Play"

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

type Bundle = Row<"Pay_mall">
type Couple = readonly [buyer: Player, partner: Player]

/** Creates a player with a partner. Both have reached the last level of each pass. */
function newCouple(name: string): Couple {
  const couple = [play.world.addHero(name), play.world.addHero(`partner of ${name}`)] as const
  for (const [i, hero] of couple.entries()) {
    hero.session = { send() {} } as never
    hero.edition("partners", ActivityType.Qixi).partner = couple[1 - i]!.id
    for (const pass of play.world.tables.Wartoken.rows) addPassExperience(hero, pass.id, 10_000)
    // The login creates the records of all events.
    play.world.entered(hero)
  }
  return couple
}

let orders = 0
/** Reports a paid order. Returns whether the store may keep the money. */
function order([buyer]: Couple, { id, price, pid }: Bundle, name = `order ${++orders}`): boolean {
  const report = { id: name, price: String(price), productId: pid, callbackInfo: `${buyer.id}_${id}` }
  const sign = md5([...Object.values(report), "publisher"].join())
  const { status, body } = takeOrder(play.world, JSON.stringify({ ...report, sign }))
  // The store would repeat the order after any other status.
  expect(status).toBe(200)
  return JSON.parse(String(body)).code === 0
}

/** Returns what the couple has unlocked. */
const unlocked = (couple: Couple) =>
  JSON.stringify(couple.map(({ saved }) => ({ ...saved.data, payment: undefined, mail: undefined })))

/** Returns what the couple has unlocked independently of events. */
const lasting = (couple: Couple) =>
  JSON.stringify(
    couple.map(hero => [
      hero.data("privilege"),
      hero.data("fund"),
      hero.data("pass")[ROAD_PASS],
      hero.data("marry").paid,
    ]),
  )

/** Returns the number of all goods in the bags and mails of the couple. */
function wealth(couple: Couple): number {
  const counts = couple.flatMap(hero => [
    ...Object.values(hero.saved.goods),
    ...hero.data("mail").mails.flatMap(({ goods_list }) => goods_list.map(({ num }) => num)),
  ])
  return counts.reduce((sum, count) => sum + count, 0)
}

/** Orders a bundle three times. Returns whether the store may keep the money, and whether something was unlocked. */
function orderOften(couple: Couple, row: Bundle) {
  return [1, 2, 3].map(() => {
    const before = unlocked(couple)
    return { isPaid: order(couple, row), isDelivered: unlocked(couple) !== before }
  })
}

it("gives the same answer to an order that is reported again after the limit was reset", () => {
  const { world } = play
  const pack = world.tables.Pay_mall.getDataByKey(19011)!
  const couple = newCouple("daily buyer")
  expect([order(couple, pack, "first"), order(couple, pack, "second")]).toEqual([true, false])
  play.time.now += DAY * 1000
  world.tick()
  expect([order(couple, pack, "first"), order(couple, pack, "second")]).toEqual([true, false])
  expect(couple[0].data("payment").bundles[pack.id]).toBeUndefined()
  expect(order(couple, pack)).toBe(true)
})

it("confirms an order only when it is saved", () => {
  const couple = newCouple("buyer with a full disk")
  const cup = play.world.tables.Pay_mall.getDataByKey(102)!
  const save = vi.spyOn(play.world.store, "save").mockImplementation(() => {
    throw new Error("The disk is full")
  })
  for (let i = 0; i < 2; i++) expect(() => order(couple, cup, "unsaved")).toThrow("full")
  save.mockRestore()
  expect(order(couple, cup, "unsaved")).toBe(true)
  expect(couple[0].data("payment").bundles[cup.id]!.bought).toBe(1)
})

it("sells a tier for a partner who is a bot only once", () => {
  const { world } = play
  startNow(world, ActivityType.Qixi, 7)
  const gift = world.tables.Pay_mall.getDataByKey(21014)!
  const buyer = world.addHero("lover")
  const bot = world.people.bots[0]!
  buyer.session = { send() {} } as never
  buyer.edition("partners", ActivityType.Qixi).partner = bot.id
  expect(order([buyer, bot], gift)).toBe(true)
  // Most data of bots is created anew each day.
  play.time.now += DAY * 1000
  world.tick()
  expect(order([buyer, bot], gift)).toBe(false)
})

it("delivers an order for a bundle that unlocks something, or refuses it to the store", () => {
  const { world } = play
  const startAll = (days: number) => {
    for (const { types } of schedule) startNow(world, types[0]!, days)
  }
  startAll(7)
  const first = newCouple("first")
  const unlocks = (couple: Couple, row: Bundle) => {
    const before = unlocked(couple)
    return order(couple, row) ? unlocked(couple) !== before : undefined
  }
  const unlocking = world.tables.Pay_mall.rows.filter(row => {
    if (!row.price) return false
    // Some bundles exclude others, so another couple buys them.
    return unlocks(first, row) ?? unlocks(newCouple(`buyer of ${row.id}`), row)
  })
  // A card, a fund, two passes, a gift for the partner, the weekly card, the double card, and a wedding.
  expect(unlocking.map(({ id }) => id)).toEqual(
    expect.arrayContaining([20001, 20101, 20201, 29005, 21014, 303001, 19015, 20302]),
  )

  const faults: unknown[] = []
  const late = unlocking.map(row => [row, newCouple(`late ${row.id}`)] as const)
  play.time.now += 3_600_000
  startAll(0)
  for (const [row, couple] of late) {
    const [owned, before] = [wealth(couple), lasting(couple)]
    const own = row.reward.reduce((sum, [, count]) => sum + count, 0)
    const isPaid = order(couple, row)
    const isDelivered = wealth(couple) - owned > own || lasting(couple) !== before
    if (isPaid !== isDelivered) faults.push(["too late", row.id, isPaid])
  }

  startAll(7)
  for (const row of unlocking) {
    const results = orderOften(newCouple(`online ${row.id}`), row)
    if (results.some(({ isPaid, isDelivered }) => isPaid !== isDelivered)) faults.push(["too often", row.id, results])
    const offline = newCouple(`offline ${row.id}`)
    offline[0].session = null
    const isPaid = orderOften(offline, row).map(result => result.isPaid)
    if (results.some((result, i) => result.isPaid !== isPaid[i]))
      faults.push(["too often while offline", row.id, isPaid])
  }
  expect(faults).toEqual([])
})
