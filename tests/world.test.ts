import { existsSync, mkdirSync, mkdtempSync, readdirSync, rmdirSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { afterEach, expect, it, vi } from "vitest"
import { WebSocket } from "ws"
import { TaskKind } from "../content/tasks/kinds"
import { countOf } from "../world/counts"
import { amountOf, give } from "../world/economy"
import { feature } from "../world/Feature"
import { buy } from "../world/features/mall"
import { Hours } from "../world/Hours"
import { mergeParts } from "../world/loadFeatures"
import { freshLoadouts } from "../world/loadouts"
import { Player } from "../world/Player"
import { Play } from "./harness/Play"

const HOUR = 3_600_000
const DAY = 24 * HOUR
const [GOLD, PILLOW] = [1, 240_003]
/** Kind of idle rewards. */
const ONLINE = 1

let play: Play
afterEach(() => play?.stop())

/** Advances the clock while the world isn't running. */
const sleep = (ms: number) => {
  play.time.now += ms
  play.world.tick()
}

it("refuses to start if two features handle the same request, and names both", () => {
  const one = feature({ name: "hurry", fresh: () => ({}), requests: { "mail.mail_list_c2s": () => {} } })
  const other = feature({ name: "gainBuff", fresh: () => ({}), requests: { "mail.mail_list_c2s": () => {} } })
  expect(() => mergeParts("request", [one, other], ({ requests }) => requests)).toThrow(
    /mail\.mail_list_c2s .*hurry and gainBuff/,
  )
})

it("resets daily and weekly data for all players, and completes what ended while they were offline", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.enter(hero)
  const limited = [1, 2].map(
    way =>
      world.tables.Mall.getDatas()!.find(row => row.refresh_way === way && row.limit > 0 && !row.condition.length)!,
  )
  for (const { price } of limited) hero.saved.goods[price[0]] = 1e6
  const canBuy = () => limited.map(row => buy(hero, row, row.limit))
  const equip = hero.data("equip")
  Object.assign(equip, { tickets: 5 })
  Object.assign(equip.box, { etime: world.seconds() + 3600 })
  expect(canBuy()).toEqual([true, true])
  expect(canBuy()).toEqual([false, false])

  // Tuesday in the server's time zone.
  while (world.weekday() !== 1) sleep(DAY)
  canBuy()
  sleep(DAY)
  expect([equip.tickets, ...canBuy()]).toEqual([0, true, false])
  sleep(6 * DAY)
  expect(canBuy()).toEqual([true, true])
  expect(equip.box.lv).toBe(1)
  world.answer(hero, "goods.goods_info_c2s", {})
  expect(equip.box.lv).toBe(2)
})

it("applies bonuses from goods", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.enter(hero)
  const rested = () => {
    hero.data("idle").seconds[ONLINE] = 3600
    const before = amountOf(hero, GOLD)
    world.answer(hero, "main_chapter.main_chapter_claim_reward_c2s", { type: ONLINE })
    return amountOf(hero, GOLD) - before
  }
  const usual = rested()
  expect(usual).toBeGreaterThan(0)
  give(hero, [[PILLOW, 1]])
  world.answer(hero, "goods.goods_info_c2s", {})
  expect([rested(), amountOf(hero, PILLOW)]).toEqual([1.2 * usual, 0])
})

it("runs timed actions at their hour, and missed ones once after a restart", async () => {
  play = await Play.start()
  const { world } = play
  while (world.weekday() !== 1) sleep(DAY)
  play.time.now = (world.midnight() + 12 * 3600) * 1000
  const done: string[] = []
  const hours = new Hours(world, [
    ["21:30", () => done.push("evening")],
    ["Mon 05:00", () => done.push("Monday")],
  ])
  const passed = (hoursLong: number) => {
    play.time.now += hoursLong * HOUR
    hours.tick()
    return done.splice(0)
  }
  expect([0, 9, 1, 24, 6 * 24].map(passed)).toEqual([[], [], ["evening"], ["evening"], ["Monday", "evening"]])
})

it("closes only the connection that sends invalid data", async () => {
  play = await Play.start()
  const socket = new WebSocket(`${play.world.address.replace("http", "ws")}/game`)
  const code = await new Promise(done => {
    socket.onopen = () => {
      for (const frame of [[0], [0, 0, 9, 9, 1]]) socket.send(Uint8Array.from(frame))
    }
    socket.onclose = close => done(close.code)
  })
  expect(code).toBe(1002)
})

it("closes only the connection that sends too many messages", async () => {
  play = await Play.start()
  const [calm, busy] = [1, 301].map(count => {
    const socket = new WebSocket(`${play.world.address.replace("http", "ws")}/game`)
    socket.onopen = () => {
      for (let i = 0; i < count; i++) socket.send(Uint8Array.of(0))
    }
    return socket
  })
  await new Promise(done => busy!.on("close", done))
  expect(calm!.readyState).toBe(WebSocket.OPEN)
})

it.each(["Origin", "X-Forwarded-For"])("accepts error reports, but no commands from elsewhere: %s", async header => {
  play = await Play.start()
  const statusOf = async (path: string, body?: string, headers = { [header]: "http://example.com" }) =>
    (await fetch(play.world.address + path, { method: body ? "POST" : "GET", body, headers })).status
  expect([
    await statusOf("/api/apm/", "&code=7&code_msg=broken&os=web"),
    await statusOf("/api/apm/"),
    await statusOf("/console", "people"),
    await statusOf("/levers", '{"failNext":2}'),
    await statusOf("/console", "people", {}),
  ]).toEqual([200, 403, 403, 403, 200])
  expect(play.world.reports).toHaveLength(1)
})

it("goes on while the state can't be saved, and saves it later", async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  play = await Play.start({ stateFile })
  play.world.addHero("anna")
  const obstacle = `${stateFile}.new`
  mkdirSync(obstacle)
  const { now } = Date
  const tickAfter = (ms: number) => {
    vi.spyOn(Date, "now").mockReturnValue(now() + ms)
    play.world.tick()
    vi.restoreAllMocks()
  }
  tickAfter(6000)
  expect(() => play.world.store.save()).toThrow()
  rmdirSync(obstacle)
  expect(existsSync(stateFile)).toBe(false)
  tickAfter(12_000)
  expect(existsSync(stateFile)).toBe(true)
})

it("renames a damaged state file and saves a new one", async () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"))
  const stateFile = join(folder, "state.json")
  writeFileSync(stateFile, '{"nextRoleId": 100')
  play = await Play.start({ stateFile })
  const { id } = play.world.addHero("anna")
  play.world.store.save()
  play.world.store.role(id)!.goods[2] = 77
  play.world.store.touch(play.world.store.role(id)!)
  await play.stop()
  play = await Play.start({ stateFile })
  expect(amountOf(play.world.people.find(id)!, 2)).toBe(77)
  expect(readdirSync(folder).filter(name => name.includes("damaged"))).toHaveLength(1)
})

it("adapts saved heroes to tables from which rows were removed", async () => {
  play = await Play.start()
  const { world } = play
  const { Relic, Science } = world.tables
  const [{ id: relic, type: place }, { id: science }] = [Relic.getDatas()![0]!, Science.getDatas()![0]!]
  const hero = world.addHero("anna")
  const GONE = 99_999
  Object.assign(hero.saved.data, {
    mainChapter: { part: GONE },
    relic: {
      levels: [
        [GONE, 3],
        [relic, GONE],
      ],
      sets: { ...freshLoadouts(), layouts: { 1: { [place]: relic }, 2: { [place]: GONE } } },
    },
    science: { levels: { [science]: GONE, [GONE]: 1 }, doing: GONE, etime: 1 },
  })
  // Rankings read the strength of heroes who aren't online.
  expect(hero.power).toBeGreaterThan(0)
  expect(world.tables.Chapter.getDataByKey(hero.data("mainChapter").part)?.next_part).toBe(0)
  expect(hero.data("relic")).toMatchObject({
    levels: [[relic, Relic.getDataListByKey(relic)!.at(-1)!.level]],
    sets: { layouts: { 1: { [place]: relic }, 2: { [place]: 0 } } },
  })
  const last = Science.getDataListByKey(science)!.at(-1)!.level
  expect(hero.data("science")).toEqual({ levels: { [science]: last }, doing: 0, etime: 0 })
})

it("keeps the levels of heroes who were saved when levels needed less experience", async () => {
  play = await Play.start()
  const { world } = play
  const { Artifact_level, Back_level, Farm_level, Level, Mount_level, Parking_mount, Statue_level } = world.tables
  const [EXPERIENCE, FEATHER, MOUNT, DRESS] = [3, 1001, 1, 10]
  const { saved } = world.addHero("anna")
  Object.assign(saved, { level: 100, goods: { [EXPERIENCE]: 3_700_000 } })
  Object.assign(saved.data, {
    mount: { exp: 906 },
    looks: { owned: { [DRESS]: 3 } },
    artifact: { exp: 2990 },
    farm: { exp: 2700 },
    statue: { exp: 5400 },
    wing: { feathers: { [FEATHER]: 2100 } },
    parking: { cars: { [MOUNT]: 20_000 } },
  })
  // The second time stands for a restart.
  for (const hero of [new Player(world, saved), new Player(world, saved)]) {
    hero.data("role")
    expect({
      hero: saved.goods[EXPERIENCE],
      mount: hero.data("mount").exp,
      oats: countOf(hero, [TaskKind.MountFood]),
      artifact: hero.data("artifact").exp,
      farm: hero.data("farm").exp,
      statue: hero.data("statue").exp,
      feather: hero.data("wing").feathers[FEATHER],
      parked: hero.data("parking").cars[MOUNT],
    }).toEqual({
      hero: Level.getDataByKey(100)!.expend,
      mount: Mount_level.getDataByKey(30)!.expend_exp,
      // Races count them: 906 for the mount and 30 for the dress.
      oats: 936,
      artifact: Artifact_level.getDataByKey(50)!.expend_exp,
      farm: Farm_level.getDataByKey(10)!.expend,
      statue: Statue_level.getDataByKey(10)!.expend,
      feather: Back_level.getDataByKeys("id", FEATHER, "level", 50)!.expend_exp,
      parked: Parking_mount.getDataByKeys("id", MOUNT, "level", 5)!.expend,
    })
  }
})
