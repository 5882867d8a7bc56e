/*
 * Tests the world itself: resets, timed actions, duels, connections, and saved files from other
 * circumstances. Many tests need no client and pass requests straight to `world.answer`, moving
 * `play.time` to let hours or days go by. Tests of a restart stop the play, which writes the state
 * file, and start another one with the same file. Others open real HTTP and WebSocket connections
 * to the world's address. Whichever play was started last is stopped after each test.
 */
import { once } from "node:events"
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmdirSync, writeFileSync } from "node:fs"
import { type RequestOptions, request } from "node:http"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { afterEach, expect, it, vi } from "vitest"
import { WebSocket } from "ws"
import { TaskKind } from "../content/tasks/kinds"
import { ChapterType } from "../src/battle/enums"
import { AttribDefine } from "../src/config/contract/attributes"
import { ItemIdDefine } from "../src/config/contract/goods"
import { IdleType } from "../src/config/contract/idle"
import { MailKind } from "../src/config/contract/mail"
import { countOf } from "../world/counts"
import { repeatLostDuels } from "../world/duels"
import { amountOf, give } from "../world/economy"
import { feature } from "../world/Feature"
import { buy } from "../world/features/mall"
import { Hours } from "../world/Hours"
import { mergeParts } from "../world/loadFeatures"
import { freshLoadouts } from "../world/loadouts"
import type { Player } from "../world/Player"
import type { SavedRole } from "../world/Store"
import { enterAs, isRunning } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, textOf, view } from "./harness/screen"

/**
 * These are milliseconds, as in `play.time.now`. `world.seconds()` and `world.midnight()` count in
 * seconds.
 */
const HOUR = 3_600_000
const DAY = 24 * HOUR
const PILLOW = 240_003

let play: Play
// The first test never starts a play.
afterEach(() => play?.stop())

/** Advances the clock while the world isn't running. */
const sleep = (ms: number) => {
  // However long the jump is, one tick follows it, so the world has to catch up in a single step.
  play.time.now += ms
  play.world.tick()
}

it("refuses to start if two features handle the same request, and names both", () => {
  // Both features claim the same request. The error has to name them in the order in which they
  // were given.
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
  // Takes one limited offer of each kind: the first is renewed daily, the second weekly. Offers
  // with a condition are left out, as the hero might not meet it.
  const limited = [1, 2].map(
    way => world.tables.Mall.rows.find(row => row.refresh_way === way && row.limit > 0 && !row.condition.length)!,
  )
  // With a million of each currency, only the limit can prevent a purchase.
  for (const { price } of limited) hero.saved.goods[price[0]] = 1e6
  // Buys the full limit of both offers at once, so a second call fails until the limits are
  // renewed.
  const canBuy = () => limited.map(row => buy(hero, row, row.limit))
  const equip = hero.data("equip")
  Object.assign(equip, { tickets: 5 })
  // The box will be finished in an hour, long before the hero's next request.
  Object.assign(equip.box, { etime: world.seconds() + 3600 })
  expect(canBuy()).toEqual([true, true])
  expect(canBuy()).toEqual([false, false])

  // Tuesday in the server's time zone.
  while (world.weekday() !== 1) sleep(DAY)
  // Uses up both limits on Tuesday. One day later only the daily offer is back, and the tickets
  // are reset to 0.
  canBuy()
  sleep(DAY)
  expect([equip.tickets, ...canBuy()]).toEqual([0, true, false])
  // These six days include a Monday, so the weekly offer is available again as well.
  sleep(6 * DAY)
  expect(canBuy()).toEqual([true, true])
  expect(equip.box.lv).toBe(1)
  // The finished box isn't completed by the passing of time but when the hero's next request is
  // answered. Until then its level stays at 1.
  world.answer(hero, "goods.goods_info_c2s", {})
  expect(equip.box.lv).toBe(2)
})

it("applies bonuses from goods", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  world.enter(hero)
  // Grants an hour of idle time, claims its income and returns the gold gained. The world answers
  // within the call, so the gold can be read right after it.
  const rested = () => {
    hero.data("idle").seconds[IdleType.Online] = 3600
    const before = amountOf(hero, ItemIdDefine.Gold)
    world.answer(hero, "main_chapter.main_chapter_claim_reward_c2s", { type: IdleType.Online })
    return amountOf(hero, ItemIdDefine.Gold) - before
  }
  const usual = rested()
  expect(usual).toBeGreaterThan(0)
  give(hero, [[PILLOW, 1]])
  // The next request uses up the pillow, after which the same hour brings 1.2 times the usual
  // gold.
  world.answer(hero, "goods.goods_info_c2s", {})
  expect([rested(), amountOf(hero, PILLOW)]).toEqual([1.2 * usual, 0])
})

it("runs timed actions at their hour, and missed ones once after a restart", async () => {
  play = await Play.start()
  const { world } = play
  while (world.weekday() !== 1) sleep(DAY)
  // Noon on a Tuesday, which lies between the two times of the plan.
  play.time.now = (world.midnight() + 12 * 3600) * 1000
  const done: string[] = []
  // A new `Hours` on the same world stands for a restart.
  const start = () =>
    new Hours(world, [
      ["21:30", () => done.push("evening")],
      ["Mon 05:00", () => done.push("Monday")],
    ])
  let hours = start()
  // Lets hours pass, ticks once, and returns what was done. `splice` empties the list, so each
  // call reports only its own actions.
  const passed = (hoursLong: number) => {
    play.time.now += hoursLong * HOUR
    hours.tick()
    return done.splice(0)
  }
  // The clock shows 12:00, 21:00 and 22:00 on Tuesday and then 22:00 on Wednesday. The evening
  // action runs at the first tick after 21:30 on each of the two days.
  expect([0, 9, 1, 24].map(passed)).toEqual([[], [], ["evening"], ["evening"]])
  hours = start()
  // Six days pass without a tick until Tuesday at 22:00. Several evenings were missed, yet the
  // action runs once. Monday comes first, because its latest time, Monday 05:00, is before Tuesday
  // 21:30. An hour later nothing is left to do.
  expect([6 * 24, 1].map(passed)).toEqual([["Monday", "evening"], []])
})

it("pays the arena for each night in which the world was off, by the ranks of its last day", async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  play = await Play.start({ stateFile })
  // The clock of the first play outlives it and drives the second one.
  const { time } = play
  while (play.world.weekday() !== 1) sleep(DAY)
  const anna = play.world.addHero("anna")
  growTo(anna, 40, 5)
  play.world.enter(anna)
  // More points than at the start, so that the rank is earned and not that of a newcomer.
  anna.data("arena").score += 150
  // Replies go out through `send`, so watching it gives the rank that the world itself reports.
  // The first reply with `my_rank` is used.
  const send = vi.spyOn(anna, "send")
  play.world.answer(anna, "arena.arena_rank_list_c2s", {})
  const place = send.mock.calls.flatMap(([, body]) => ("my_rank" in body ? body.my_rank : []))[0]
  await play.stop()

  time.now += 4 * DAY
  // The second world wakes up four days later with the saved file.
  play = await Play.start({ stateFile, clock: () => time.now })
  const hero = play.world.player(play.world.store.roles[0]!)
  // The first login can come before the first tick.
  play.world.catchUp()
  const mails = hero.data("mail").mails.filter(({ cfg_id }) => cfg_id === MailKind.ArenaDay)
  // One mail covers the whole absence. Its arguments are the four nights and the rank read before
  // the stop.
  expect(mails.map(({ content }) => content?.arg_list.map(({ v }) => v))).toEqual([[4, place]])
})

it("treats the time in which the computer slept as an absence of the players", async () => {
  // Without a clock of its own, the world has a pulse.
  play = await Play.start({ clock: undefined })
  // The world now reads `Date.now`, so this lets the test move the time that the world sees.
  const now = vi.spyOn(Date, "now").mockImplementation(() => play.time.now)
  const client = await enterAs(play, "anna")
  const { player } = play
  const asleep = play.world.seconds()
  // The clock jumps at once, as it does when a computer wakes up.
  play.time.now += 14 * HOUR
  await play.until("the lost connection", () => !isRunning(client))
  // The precision of -1 allows a difference of less than five seconds. The player was last seen
  // before the sleep, not after it.
  expect(player.lastSeen).toBeCloseTo(asleep, -1)
  // The client comes back by itself and is shown the income of its absence.
  await play.until("the income", () => isShown(client, view("IdleRewardView")), 10)
  now.mockRestore()
})

it("sends duels again until the client has reported them, also after a restart", async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  play = await Play.start({ stateFile })
  const anna = play.world.addHero("anna")
  const [rival] = play.world.people.rivals(anna, [1])
  // The ticket pays for one challenge in the arena.
  give(anna, [[ItemIdDefine.ArenaTicket, 1]])
  // This request fills `offered`, from which the opponent is taken.
  play.world.answer(anna, "arena.arena_info_c2s", {})
  const eid = anna.data("arena").offered[0]!
  play.world.answer(anna, "arena.arena_combat_c2s", { eid })
  play.world.answer(anna, "solo.solo_start_c2s", { target_id: rival!.id })
  // Neither duel has been reported yet, so both must be in the file.
  await play.stop()

  play = await Play.start({ stateFile })
  const hero = play.world.player(play.world.store.roles[0]!)
  // The duels are kept in the order in which they were started.
  const [arena, solo] = hero.data("duel").sent
  const send = vi.spyOn(hero, "send")
  // Forgets earlier calls, runs the action and returns the arena and solo replies it caused. Other
  // messages would only disturb the comparison.
  const repliesTo = (action: () => void) => {
    send.mockClear()
    action()
    return send.mock.calls.filter(([name]) => /^(arena|solo)\./.test(name))
  }
  const logIn = () => repeatLostDuels(hero)
  const challenge = () => play.world.answer(hero, "arena.arena_combat_c2s", { eid })
  const both = [
    ["arena.arena_combat_s2c", { vid: arena!.vid }],
    ["solo.solo_start_s2c", { vid: solo!.vid }],
  ]
  expect(repliesTo(logIn)).toMatchObject(both)
  // Sending a duel again doesn't remove it. Only a report or the passing of time does.
  expect(repliesTo(logIn)).toMatchObject(both)
  // A new challenge is answered with the waiting duel and its old `vid`, not with another duel.
  expect(repliesTo(challenge)).toMatchObject([both[0]])

  const { vid, winner } = solo!
  const report = () => play.world.answer(hero, "solo.solo_result_c2s", { vid, winner })
  // After the report the solo duel is gone, and only the one from the arena remains.
  expect(repliesTo(report)).toMatchObject([["solo.solo_result_s2c", { vid }]])
  // The client may have waited for a minute, but the duel must not answer a later challenge.
  sleep(HOUR / 60)
  // After a minute the waiting duel is sent one last time. The next login no longer gets it.
  expect(repliesTo(logIn)).toMatchObject([both[0]])
  expect(repliesTo(logIn)).toEqual([])
})

/** A packet: its length, a sequence number, and the id of `heart_beat_c2s`. */
const HEARTBEAT = [0, 0, 0, 4, 0, 0, 1, 4]

// Code 1002 is sent in a close frame and means a protocol error. Code 1006 is never sent: the
// socket reports it when the connection was cut without a close frame.
it.each([
  ["invalid data", [[0, 0, 9, 9, 1]], 1002],
  ["too many messages", Array.from({ length: 301 }, () => HEARTBEAT), 1006],
])("closes only the connection that sends %s", async (_, frames, expected) => {
  play = await Play.start()
  const connect = async () => {
    const socket = new WebSocket(`${play.world.address.replace("http", "ws")}/game`)
    await once(socket, "open")
    socket.send(Uint8Array.of(0))
    return socket
  }
  const calm = await connect()
  const busy = await connect()
  // Both listeners are attached before the other connection misbehaves. If the calm one were
  // closed along with it, the promise would settle as false, and a later message couldn't change
  // that.
  const isAnswered = new Promise(done => {
    calm.once("message", () => done(true))
    calm.once("close", () => done(false))
  })
  for (const frame of frames) busy.send(Uint8Array.from(frame))
  // The close event can't come before this line is reached, because the loop above doesn't give
  // way to other events.
  const [code] = await once(busy, "close")
  expect(code).toBe(expected)
  calm.send(Uint8Array.from(HEARTBEAT))
  expect(await isAnswered).toBe(true)
})

// Each case is a set of request options that makes a request look as if it came from elsewhere.
// `statusOf` uses it unless it is given other options.
it.each<[string, RequestOptions]>([
  ["a web page", { headers: { Origin: "http://example.com" } }],
  ["a proxy", { headers: { "X-Forwarded-For": "192.0.2.1" } }],
  // macOS has no second address for this.
  ...(process.platform === "darwin" ? [] : [["another machine", { localAddress: "127.0.0.2" }] as [string, object]]),
])("accepts error reports, but no commands from %s", async (_, foreign) => {
  play = await Play.start()
  const statusOf = async (path: string, body?: string, options = foreign) => {
    // The second address in the table is an IPv4 one, so the connection has to use that family. A
    // body makes the request a POST.
    const call = request(play.world.address + path, { family: 4, method: body ? "POST" : "GET", ...options }).end(body)
    const [answer] = await once(call, "response")
    // The body isn't needed, but it has to be drained to release the connection.
    return answer.resume().statusCode
  }
  // Of the foreign requests only the posted error report succeeds. Reading the same path, the
  // source map, the console and the levers are all forbidden. The last call repeats the console
  // command without the foreign options and is allowed.
  expect([
    await statusOf("/api/apm/", "&code=7&code_msg=broken&os=web"),
    await statusOf("/api/apm/"),
    await statusOf("/boot.js.map"),
    await statusOf("/console", "people"),
    await statusOf("/levers", '{"failNext":2}'),
    await statusOf("/console", "people", {}),
  ]).toEqual([200, 403, 403, 403, 403, 200])
  // The refused request to the same path has left no report.
  expect(play.world.reports).toHaveLength(1)
})

it("accepts connections from its own pages and from programs, but not from other web pages", async () => {
  play = await Play.start()
  // Opens a socket with the given headers and tells whether it was accepted. Setting `Host` by
  // hand lets one local server be asked under many names.
  const isAccepted = (headers: Record<string, string>) => {
    const socket = new WebSocket(`${play.world.address.replace("http", "ws")}/game`, { headers })
    return new Promise(done => socket.once("open", () => done(true)).once("error", () => done(false)))
  }
  // Without an origin the caller is a program. An origin is accepted if it is this computer under
  // any port, or the same local name or address as the host. A name such as
  // `127.0.0.1.example.com` only begins like a local address and is refused, and so is a public
  // name that equals the host.
  const requests: [isAccepted: boolean, host: string, origin?: string, more?: Record<string, string>][] = [
    [true, "localhost:8080"],
    [true, "localhost:8080", "http://localhost:8080"],
    [true, "localhost:8080", "http://localhost:8081"],
    [true, "localhost:8080", "http://127.0.0.1:8081"],
    [true, "127.0.0.1:8080", "http://game.localhost:8080"],
    [true, "localhost:8080", "http://[::1]:8080"],
    [true, "192.168.1.23:8080", "http://192.168.1.23:8080"],
    [true, "[fd00::23]:8080", "http://[fd00::23]:8080"],
    [true, "desk:8080", "http://desk:8080"],
    [true, "desk.local:8080", "http://desk.local:8080"],
    [true, "desk.home.arpa:8080", "http://desk.home.arpa:8080"],
    [true, "localhost:8080", "https://play.example.com", { "X-Forwarded-For": "192.0.2.1" }],
    [false, "localhost:8080", "https://example.com"],
    [false, "localhost:8080", "http://192.168.1.66"],
    [false, "localhost:8080", "http://127.0.0.1.example.com"],
    [false, "192.168.1.23:8080", "http://192.168.1.66:8080"],
    // A frame without an origin of its own
    [false, "localhost:8080", "null"],
    // A name that leads to this machine
    [false, "example.com:8080", "http://example.com:8080"],
  ]
  // A missing origin must leave out the header entirely, not send it empty.
  const accepted = requests.map(([, Host, Origin, more]) => isAccepted({ Host, ...(Origin && { Origin }), ...more }))
  expect(await Promise.all(accepted)).toEqual(requests.map(([expected]) => expected))
})

it("goes on while the state can't be saved, and saves it later", async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  play = await Play.start({ stateFile })
  play.world.addHero("anna")
  // A folder with the name that the store writes to makes each attempt to save fail.
  const obstacle = `${stateFile}.new`
  mkdirSync(obstacle)
  const { now } = Date
  // Ticks once as if the given time had passed, then restores the real clock. Both calls therefore
  // count from the real time and not from each other.
  const tickAfter = (ms: number) => {
    vi.spyOn(Date, "now").mockReturnValue(now() + ms)
    play.world.tick()
    vi.restoreAllMocks()
  }
  // This tick tries to save and fails, but it must not throw. The direct call of `save` below does
  // throw, which proves that the obstacle works.
  tickAfter(6000)
  expect(() => play.world.store.save()).toThrow()
  rmdirSync(obstacle)
  expect(existsSync(stateFile)).toBe(false)
  // With the obstacle gone, a later tick writes the file without being asked to.
  tickAfter(12_000)
  expect(existsSync(stateFile)).toBe(true)
})

it("renames a damaged state file and saves a new one", async () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"))
  const stateFile = join(folder, "state.json")
  // The JSON breaks off in the middle, as after an interrupted write.
  writeFileSync(stateFile, '{"nextRoleId": 100')
  play = await Play.start({ stateFile })
  const { id } = play.world.addHero("anna")
  play.world.store.save()
  // Changed after the explicit save, so the 77 can reach the file only through `stop`.
  play.world.store.role(id)!.goods[2] = 77
  await play.stop()
  play = await Play.start({ stateFile })
  expect(amountOf(play.world.people.find(id)!, 2)).toBe(77)
  // The damaged file is kept under another name. There is just one, because the second start found
  // a valid file.
  expect(readdirSync(folder).filter(name => name.includes("damaged"))).toHaveLength(1)
})

it("keeps the time zone in which the world began, and players see it", async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  /** Starts the world on a computer in a time zone, and returns the world's own. */
  const startIn = async (timeZone: number) => {
    play = await Play.start({ stateFile, timeZone })
    await play.stop()
    return play.world.timeZone
  }
  // The second computer is in another zone, but the saved one of the first start wins.
  expect([await startIn(-3.5), await startIn(2)]).toEqual([-3.5, -3.5])
  // Earlier versions saved no time zone, and lived in UTC+8.
  writeFileSync(stateFile, readFileSync(stateFile, "utf8").replace('"timeZone"', '"unknown"'))
  // The assumed zone is saved in turn, so a later start on yet another computer keeps it.
  expect([await startIn(2), await startIn(3)]).toEqual([8, 8])
  writeFileSync(stateFile, "damaged")
  // From a damaged file nothing can be taken over. The world begins anew in the zone of the
  // computer and keeps that one.
  expect([await startIn(0), await startIn(2)]).toEqual([0, 0])

  play = await Play.start({ stateFile })
  const client = await enterAs(play, "anna")
  client.realm.uiMgr.openView("MailView")
  const sent = `${view("MailView")}/mails/scroll/view/content/0/txtTime`
  await play.until("a mail", () => textOf(client, sent))
  // The time is shown in the world's zone, and the zone is named after it.
  expect(textOf(client, sent)).toBe("2030/5/6  02:00 (UTC+0)")
})

it("adapts saved heroes to tables from which rows were removed", async () => {
  play = await Play.start()
  const { world } = play
  const { Relic, Science } = world.tables
  const [{ id: relic, type: place }, { id: science }] = [Relic.rows[0]!, Science.rows[0]!]
  const hero = world.addHero("anna")
  // Serves both as an id that no table has and as a level above the highest one.
  const GONE = 99_999
  // Written into the saved data directly, before anything has read these records through
  // `hero.data`.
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
  // A missing chapter is replaced by one without a successor, which is the end of the story.
  expect(world.tables.Chapter.getDataByKey(hero.data("mainChapter").part)?.next_part).toBe(0)
  // The unknown relic is dropped, and the known one is lowered to the last level in its table. In
  // the second layout the place of the unknown relic becomes empty, which is 0.
  expect(hero.data("relic")).toMatchObject({
    levels: [[relic, Relic.getDataListByKey(relic)!.at(-1)!.level]],
    sets: { layouts: { 1: { [place]: relic }, 2: { [place]: 0 } } },
  })
  const last = Science.getDataListByKey(science)!.at(-1)!.level
  // Research on a removed row is stopped: both its id and its end time become 0.
  expect(hero.data("science")).toEqual({ levels: { [science]: last }, doing: 0, etime: 0 })
})

it("keeps levels and progress of saved heroes when the tables ask for other experience", async () => {
  const stateFile = join(mkdtempSync(join(tmpdir(), "world-")), "state.json")
  const FEATHER = 1001
  const MOUNT = 1
  const DRESS = 10
  const PASS = 6
  /** The experience that a hero has, by the names in the file. */
  const experienceOf = ({ goods, data }: SavedRole) => ({
    hero: goods[ItemIdDefine.Experience]!,
    mount: data.mount!.exp,
    artifact: data.artifact!.exp,
    farm: data.farm!.exp,
    statue: data.statue!.exp,
    [`wing ${FEATHER}`]: data.wing!.feathers[FEATHER]!,
    [`parking ${MOUNT}`]: data.parking!.cars[MOUNT]!,
    [`pass ${PASS}`]: data.pass![PASS]!.experience,
  })
  // Stops the world so that it writes its file, lets `change` edit the parsed content, and starts
  // again from the result. It returns a new player object, so callers have to replace the one they
  // hold.
  const restart = async (
    change: (role: SavedRole, shared: { levels?: { starts: Record<string, number[]> } }) => void,
  ) => {
    await play.stop()
    const file = JSON.parse(readFileSync(stateFile, "utf8"))
    change(file.roles[0], file.shared)
    writeFileSync(stateFile, JSON.stringify(file))
    play = await Play.start({ stateFile })
    return play.world.player(play.world.store.roles[0]!)
  }
  /** Returns levels with the progress to the next ones as a fraction. The first level is 0. */
  const levelsOf = ({ saved, world }: Player) => {
    const { starts } = world.store.shared<{ starts: Record<string, number[]> }>("levels", () => ({ starts: {} }))
    return Object.entries(experienceOf(saved)).map(([name, exp]) => {
      // The last start that isn't above the experience gives the level. With starts of 0, 100 and
      // 300, an experience of 200 is level 1 and halfway to the next, so the result is "1.5".
      const level = starts[name]!.findLastIndex(start => start <= exp)
      const [from = 0, to = 0] = starts[name]!.slice(level)
      return `${name}: ${(level + (exp - from) / (to - from)).toFixed(1)}`
    })
  }
  // Levels are counted from 0 here, so 99.5 means that the hero of level 100 is halfway to 101.
  const expected = [
    "hero: 99.5",
    "mount: 40.5",
    "artifact: 40.5",
    "farm: 10.5",
    "statue: 10.5",
    `wing ${FEATHER}: 41.5`,
    `parking ${MOUNT}: 4.5`,
    `pass ${PASS}: 8.6`,
  ]

  play = await Play.start({ stateFile })
  play.world.addHero("anna")
  const gem = { id: 1, quality: 4, lv: 3, exp: 0, suit: 1, pos: 1, rand_attr: [], is_red: 0, is_lock: 0 }
  // A file from before levels became dearer.
  let hero = await restart((role, shared) => {
    // Without this record the world can't know which tables the file was made with, and it treats
    // the experience as that of the old, cheaper levels.
    delete shared.levels
    Object.assign(role, { level: 100, goods: { [ItemIdDefine.Experience]: 3_721_639 } })
    Object.assign(role.data, {
      mount: { exp: 1625 },
      looks: { owned: { [DRESS]: 3 } },
      artifact: { exp: 2165 },
      farm: { exp: 3630 },
      statue: { exp: 7260 },
      wing: { feathers: { [FEATHER]: 1550 } },
      parking: { cars: { [MOUNT]: 25_000 } },
      pass: { [PASS]: { experience: 430 } },
      dungeon: { records: { [ChapterType.Fate]: { best: 45 } } },
      gem: { gems: { 1: { ...gem, base_attr: [{ k: AttribDefine.att, v: 36 }] } } },
    })
  })
  // Races count the oats: 1625 for the mount and 30 for the dress.
  const oats = () => countOf(hero, [TaskKind.MountFood])
  expect([levelsOf(hero), oats()]).toEqual([expected, 1655])
  // The stored attributes of a gem are brought up to date as well, so its attack must exceed the
  // saved 36.
  expect(hero.data("gem").gems[1]!.base_attr[0]!.v).toBeGreaterThan(36)
  const { mails } = hero.data("mail")
  // The conversion sends one mail with two goods, 45 of the first and 2 of the second.
  expect(mails.map(({ goods_list }) => goods_list.map(({ num }) => num))).toEqual([[45, 2]])

  const before = experienceOf(hero.saved)
  // A restart without changes must convert nothing again: the experience, the oats and the single
  // mail stay as they were.
  hero = await restart(() => {})
  expect([experienceOf(hero.saved), oats(), hero.data("mail").mails.length]).toEqual([before, 1655, 1])

  // A file from the previous version, in which the hero was never online. Only the records behind its power are converted.
  hero = await restart(({ data }, shared) => {
    delete shared.levels
    // The mark shows that these records have been converted already, so they have to stay as they
    // are. The farm and the pass get their old values back without a mark and must be converted
    // again.
    for (const part of ["mount", "artifact", "statue", "wing", "parking"] as const)
      Object.assign(data[part]!, { scale: 1 })
    data.farm!.exp = 3630
    data.pass![PASS]!.experience = 430
  })
  // Converted or left alone, everything ends at the same values as before. The missing record of
  // levels brings a second mail.
  expect([experienceOf(hero.saved), oats(), hero.data("mail").mails.length]).toEqual([before, 1655, 2])

  // A file from a version whose levels needed twice as much.
  hero = await restart(({ goods, data }, { levels }) => {
    // The starts of the levels and the experience are doubled together, so the levels in the file
    // stay the same. The world has to notice that its own starts are half as high and halve the
    // experience accordingly. The entries are changed in place, by index.
    for (const starts of Object.values(levels!.starts)) for (const i of starts.keys()) starts[i]! *= 2
    goods[ItemIdDefine.Experience]! *= 2
    for (const record of [data.mount!, data.artifact!, data.farm!, data.statue!]) record.exp *= 2
    data.wing!.feathers[FEATHER]! *= 2
    data.parking!.cars[MOUNT]! *= 2
    data.pass![PASS]!.experience *= 2
  })
  expect(experienceOf(hero.saved)).toEqual(before)
})
