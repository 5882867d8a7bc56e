import { createServer, type IncomingMessage, type Server } from "node:http"
import { type AddressInfo, createServer as createSocketServer, type Server as SocketServer } from "node:net"
import { WebSocketServer } from "ws"
import type { Messages } from "../build/generated/messages"
import { getOrAdd } from "../src/base/getOrAdd"
import { printLogException, printLogWarn } from "../src/base/log"
import { DAY, HOUR } from "../src/base/seconds"
import type { Protocol, ReplyName, RequestName } from "../src/base/wire/Protocol"
import type { ActivityType } from "../src/config/contract/activities"
import type { Tables } from "../src/config/Tables"
import { editionsOf } from "./activities"
import { loadProtocol, loadTables, releasedIn } from "./content"
import { taskCountsOf } from "./counts"
import { repeatLostDuels } from "./duels"
import type { Count, Feature, HasEditions, PlayerData, Requests } from "./Feature"
import { guard } from "./guard"
import { Hours } from "./Hours"
import { addressFor } from "./http/addressFor"
import { answerHttp, type ErrorReport, MAX_SIZE } from "./http/answerHttp"
import { isFromHere } from "./http/isFromHere"
import { isOwnPage } from "./http/isOwnPage"
import { momentsAddress } from "./http/moments"
import { keepLevels } from "./keepLevels"
import { Levers } from "./Levers"
import { loadFeatures, mergeParts } from "./loadFeatures"
import { newHero } from "./newHero"
import { Player } from "./Player"
import { People } from "./people/People"
import { Refusal, refuse } from "./refuse"
import { Session } from "./Session"
import { type SavedRole, Store } from "./Store"
import { cacheTotals } from "./strength"

/** Number of players who are updated in one tick. With more than 200 online players it is a tenth of them. */
const UPDATED_PER_TICK = 20
/** Seconds without a tick after which the computer must have slept. */
const SLEEP = 60
/**
 * Seconds without a message after which a player is absent. Pages in the background send no heartbeats. The time is long
 * enough for players who look at another tab until the guild's hunt begins.
 */
const MAX_SILENCE = 900

export interface WorldOptions {
  /** The built client: pages, bundles, tables and the protocol's descriptor. */
  clientDir: string
  /** Files of a newer build. The release channels serve them instead of those in `clientDir`. */
  releaseDir?: string
  /** 0: any free port. */
  port?: number
  /** Another address of this machine, at which devices in its network reach the world. */
  host?: string
  /** File in which the state is saved. Without it nothing is saved. */
  stateFile?: string
  /** Hours east of Greenwich, 8 by default. A saved world keeps its own, so that no day is repeated or left out. */
  timeZone?: number
  /** Milliseconds since 1970. Tests pass a clock of their own and call `tick`. */
  clock?: () => number
}

/**
 * The local stand-in for everything the client talks to: CDN, login centre, small services and the game server, on one
 * port. Rules come from the tables that the client reads too.
 */
export class World {
  readonly levers = new Levers()
  readonly store: Store
  readonly reports: ErrorReport[] = []
  /** Answers to questionnaires. */
  readonly answers: { role: number; answers: string }[] = []
  readonly sessions = new Set<Session>()
  readonly #requests: Requests
  /** Names of received requests that have no handler, and how many of them are logged. */
  readonly #unhandled = new Set<string>()
  #loggedCount = 0
  readonly tables: Tables
  readonly protocol: Protocol
  /** Hours east of Greenwich, for days and schedules. */
  readonly timeZone: number
  address = ""
  readonly people: People
  /** Functions that return the progress in each kind of task. */
  readonly counts: Readonly<Partial<Record<number, Count>>>
  readonly #byName: ReadonlyMap<string, Feature>
  readonly #hours: Hours
  #planned: { at: number; action: () => void; isOwed: boolean }[] = []
  readonly #players = new Map<number, Player>()
  #server: Server | null = null
  #pulse: NodeJS.Timeout | null = null
  #lastSecond = 0
  /** The time of the last tick before the world stopped, in server seconds. 0: `onResume` has run. */
  #stoppedAt = 0
  /** The time of the last tick of the pulse, in server seconds. */
  #awakeAt = 0
  /** Online players who haven't been updated in the current second. */
  readonly #outdated = new Set<Player>()
  #today = 0

  static async start(options: WorldOptions): Promise<World> {
    const world = new World(options, await loadFeatures())
    await world.#listen()
    return world
  }

  private constructor(
    readonly options: WorldOptions,
    readonly features: readonly Feature[],
  ) {
    this.store = new Store(options.stateFile)
    // Worlds that were saved without a time zone are in UTC+8.
    this.timeZone = this.store.shared("timeZone", () => (this.store.isNew ? options.timeZone : undefined) ?? 8)
    this.#byName = new Map(features.map(feature => [feature.name, feature]))
    this.#requests = mergeParts("request", features, ({ requests }) => requests)
    mergeParts("command", features, ({ console = {} }) => console)
    this.counts = mergeParts("count", features, ({ counts = {}, countedTasks = [] }) => ({
      ...counts,
      ...taskCountsOf(countedTasks),
    }))
    this.#hours = new Hours(
      this,
      features.flatMap(({ hours = {} }) => Object.entries(hours)),
    )
    const read = releasedIn(options.clientDir)
    this.tables = loadTables(read)
    this.protocol = loadProtocol(read)
    this.#lastSecond = this.seconds()
    this.#stoppedAt = this.store.shared("hours", () => ({ until: this.seconds() })).until
    this.people = new People(this)
    keepLevels(this)
  }

  now(): number {
    return this.options.clock?.() ?? Date.now()
  }

  /** Server time in seconds since 1970. */
  seconds(): number {
    return Math.floor(this.now() / 1000)
  }

  wait(ms: number): Promise<void> {
    return new Promise(done => setTimeout(done, ms))
  }

  /** Accounts by login ticket. They are saved, so that clients can reconnect after a restart. */
  get tickets(): Record<string, string> {
    return this.store.shared("tickets", () => ({}))
  }

  /** Players with a connected client. */
  get online(): Player[] {
    return [...this.sessions].flatMap(({ player }) => player ?? [])
  }

  /** Sends a message to all online players, or only to the given ones. */
  broadcast<K extends ReplyName>(name: K, body: Messages[K], to: Iterable<Player> = this.online): void {
    for (const player of to) player.send(name, body)
  }

  /** Runs an action later. If the world stops before, it runs then if `isOwed` is true, and is lost otherwise. */
  after(seconds: number, action: () => void, isOwed = false): void {
    this.#planned.push({ at: this.seconds() + seconds, action, isOwed })
  }

  feature<K extends keyof PlayerData>(name: K): Feature<K> {
    const known = this.#byName.get(name)
    if (!known) throw new Error(`The world has no feature ${name}`)
    return known as Feature as Feature<K>
  }

  player(saved: SavedRole): Player {
    return getOrAdd(this.#players, saved.role_id, () => new Player(this, saved))
  }

  /** Creates a character for an account. `gameKey` names the game server that the client chose. */
  addHero(uid: string, gameKey?: string): Player {
    const hero = this.player(this.store.addRole(newHero(uid, this.seconds(), gameKey)))
    hero.saved.name = this.people.freeName(hero, hero.saved.name)
    return hero
  }

  /** Time at which this server opened. Some features unlock by its age. */
  get openTime(): number {
    return this.store.shared("openTime", () => this.seconds())
  }

  answer<K extends RequestName>(player: Player, name: K, body: Messages[K]): void {
    if (name === `${this.levers.refuse}_c2s`) {
      this.levers.refuse = ""
      refuse(player, Refusal.Invalid)
      player.send(name.replace(/c2s$/, "s2c") as "solo.solo_start_s2c", { code: Refusal.Invalid, seed: 0, vid: 0 })
      return
    }
    const rule = this.#requests[name]
    this.beginEditions(player)
    this.#doDue(player)
    if (rule) rule(player, body)
    else this.#unhandled.add(name)
    this.#doDue(player)
    this.#afterChanges(player)
  }

  /** Runs a line of the developer console, such as "add 2 500". `done` is false if the command is unknown. */
  command(player: Player, line: string): { done: boolean; answer?: unknown } {
    const [name = "", ...words] = line.trim().split(/\s+/)
    const consoles = [this.people, ...this.features].map(({ console = {} }) => console)
    for (const console of consoles)
      if (Object.hasOwn(console, name)) return { done: true, answer: console[name]!(player, words) }
    return { done: false, answer: `known commands: ${consoles.flatMap(Object.keys).sort().join(", ")}` }
  }

  /**
   * Ends all connections if the computer has slept. For the players, this time is an absence, as if the world had been
   * off. It also runs before each message, because a page can wake up before the world's next tick.
   */
  noticeSleep(): void {
    // Tests advance the clock in large steps. They have no pulse.
    if (!this.#pulse) return
    const now = this.seconds()
    if (now > this.#awakeAt + SLEEP) {
      this.#stoppedAt = this.#awakeAt
      for (const session of this.sessions) session.end(this.#awakeAt)
    }
    this.#awakeAt = now
  }

  /** Completes the time before a login, if no tick has done so since a start, a sleep or midnight. */
  catchUp(): void {
    if (this.#stoppedAt || this.#today !== this.day()) this.#beginSecond(this.seconds())
  }

  /** Prepares a character after its login was accepted, before the client knows. */
  enter(player: Player): void {
    this.people.follow(player)
    this.#beginDay(player)
  }

  /** Runs after the login or reconnect was confirmed, and sends the initial state. */
  entered(player: Player): void {
    // Open pages request this address only once, and a restart makes it invalid.
    player.send("login.pnode_url_s2c", { url: momentsAddress(player) })
    this.beginEditions(player)
    for (const feature of this.features) feature.onEnter?.(player)
    repeatLostDuels(player)
    this.#doDue(player)
    this.#afterChanges(player)
  }

  /** Creates the player's records of newly opened editions. */
  beginEditions(player: Player): void {
    for (const feature of this.features)
      for (const type of feature.editions?.types ?? [])
        guard(feature, () => player.edition(feature.name as HasEditions, type))
  }

  /** Runs `onEventEnd` of all features. `onDayEnd` runs before it, because it can finish tasks of the event. */
  endEvent(type: ActivityType): void {
    for (const player of this.people.all) this.#endDay(player)
    for (const feature of this.features) guard(feature, () => feature.onEventEnd?.(this, type))
  }

  /** Days since 1970 in the server's time zone. */
  day(seconds = this.seconds()): number {
    return Math.floor((seconds + this.timeZone * HOUR) / DAY)
  }

  /** Time at which the current day began, or another day does, in server seconds. */
  midnight(daysFromNow = 0): number {
    return (this.day() + daysFromNow) * DAY - this.timeZone * HOUR
  }

  /** Number of the week. Weeks begin on Monday. Day 0, in 1970, was a Thursday. */
  week(day = this.day()): number {
    return Math.floor((day + 3) / 7)
  }

  /** 0 is Monday. */
  weekday(day = this.day()): number {
    return (day + 3) % 7
  }

  nextMonday(): number {
    return this.midnight(7 - this.weekday())
  }

  /** Days since this server opened. The first is 1. */
  openDay(day = this.day()): number {
    return day - this.day(this.openTime) + 1
  }

  /**
   * Sends delayed packets and does the work of the current second. With more than 20 players it takes up to ten calls,
   * so that requests don't have to wait for all of it.
   */
  tick(): void {
    for (const session of this.sessions) session.deliver()
    const now = this.seconds()
    if (now !== this.#lastSecond) this.#beginSecond(now)
    let count = Math.max(UPDATED_PER_TICK, this.sessions.size / 10)
    for (const player of this.#outdated) {
      if (count-- <= 0) break
      this.#outdated.delete(player)
      if (player.isOnline) this.#updatePlayer(player)
    }
    this.store.saveSoon()
  }

  async stop(): Promise<void> {
    if (this.#pulse) clearInterval(this.#pulse)
    for (const session of this.sessions) session.end()
    this.#doPlanned(({ isOwed }) => isOwed)
    this.store.save()
    this.#server?.closeAllConnections()
    await new Promise(done => this.#server?.close(done))
  }

  #endSilent(): void {
    const limit = this.seconds() - MAX_SILENCE
    for (const session of this.sessions) if (session.lastHeard < limit) session.end(session.lastHeard)
  }

  #beginSecond(now: number): void {
    // Skipped seconds needn't be repeated: rules use the clock and don't count calls.
    this.#lastSecond = now
    if (this.#loggedCount < this.#unhandled.size) {
      printLogWarn(`world: no handler for ${[...this.#unhandled].slice(this.#loggedCount).join(", ")}`)
      this.#loggedCount = this.#unhandled.size
    }
    if (this.#stoppedAt) {
      for (const feature of this.features) guard(feature, () => feature.onResume?.(this, this.#stoppedAt))
      this.#stoppedAt = 0
    }
    const isNewDay = this.#today !== this.day()
    // Ended events are settled before the new day resets data.
    if (isNewDay) editionsOf(this)
    this.#hours.tick()
    this.#doPlanned(({ at }) => at <= now)
    this.people.everySecond()
    if (isNewDay) {
      this.#today = this.day()
      for (const player of this.people.all) this.#beginDay(player)
    }
    for (const player of this.online) this.#outdated.add(player)
  }

  #updatePlayer(player: Player): void {
    this.beginEditions(player)
    this.#doDue(player)
    this.#forEach("everySecond", feature => feature.everySecond!(player))
    this.#afterChanges(player)
  }

  #afterChanges(player: Player): void {
    cacheTotals(player, () => this.#forEach("afterChanges", feature => feature.afterChanges!(player)))
  }

  #doDue(player: Player): void {
    const now = this.seconds()
    this.#forEach("due", feature => {
      if ([feature.due!(player)].flat().some(time => time > 0 && time <= now)) feature.onDue?.(player)
    })
  }

  /** Runs `onDayEnd` of all features if the player's day is over, once per day. */
  #endDay(player: Player): void {
    const { saved } = player
    if (saved.day === this.day() || saved.endedDay === saved.day) return
    saved.endedDay = saved.day
    const isWeekEnd = this.week(saved.day) !== this.week()
    for (const feature of this.features.filter(({ name }) => player.hasData(name)))
      guard(feature, () => feature.onDayEnd?.(player, isWeekEnd))
  }

  /** Resets a player's daily and weekly data, once per day. */
  #beginDay(player: Player): void {
    const { saved } = player
    const today = this.day()
    if (saved.day === today) return
    editionsOf(this)
    this.#endDay(player)
    const isNewWeek = this.week(saved.day) !== this.week(today)
    saved.day = today
    const features = this.features.filter(({ name }) => player.hasData(name))
    for (const { name, daily, weekly } of features)
      if (daily || weekly) {
        const kept: object = player.data(name)
        Object.assign(kept, daily?.(), isNewWeek && weekly?.())
      }
    for (const feature of features) guard(feature, () => feature.onNewDay?.(player, isNewWeek))
    player.lastPower = 0
  }

  /** Runs a hook of all features. An error in one doesn't stop the others. */
  #forEach(hook: "due" | "everySecond" | "afterChanges", action: (feature: Feature) => void): void {
    for (const feature of this.features) if (feature[hook]) guard(feature, () => action(feature))
  }

  #doPlanned(isDue: (planned: { at: number; isOwed: boolean }) => boolean): void {
    const due = this.#planned.filter(isDue)
    if (!due.length) return
    this.#planned = this.#planned.filter(planned => !isDue(planned))
    for (const { action } of due) {
      try {
        action()
      } catch (error) {
        printLogException(error, "world: planned")
      }
    }
  }

  async #listen(): Promise<void> {
    const { host, clock } = this.options
    const server = createServer((request, response) => {
      answerHttp(this, request, response).catch(error => {
        printLogException(error, `world: ${request.url}`)
        response.writeHead(500).end()
      })
    })
    await listen(server, this.options.port ?? 0, "127.0.0.1")
    const { port } = server.address() as AddressInfo
    if (this.options.port) await listenOnIPv6(server, port)
    if (host) await listenAt(host, server, port)
    const sockets = new WebSocketServer({ server, maxPayload: MAX_SIZE, verifyClient })
    sockets.on("connection", (socket, request) => {
      this.noticeSleep()
      const { url = "" } = request
      const gameKey = new URLSearchParams(url.replace(/^[^?]*/, "")).get("token") ?? ""
      if (this.levers.refuseSockets) socket.terminate()
      else this.sessions.add(new Session(this, socket, gameKey, isFromHere(request), addressFor(this, request)))
    })
    this.#server = server
    this.address = `http://localhost:${port}`
    if (clock) return
    this.#awakeAt = this.seconds()
    this.#pulse = setInterval(() => {
      this.noticeSleep()
      this.#endSilent()
      this.tick()
    }, 50)
  }
}

/** Accepts WebSockets, except from foreign pages. */
function verifyClient({ req }: { req: IncomingMessage }): boolean {
  const isAccepted = isOwnPage(req)
  if (!isAccepted)
    printLogWarn(
      `world: refused a connection from ${req.headers.origin}: other web pages could command the game. ` +
        "Open the game itself at localhost or at a numeric address. A proxy must send X-Forwarded-For.",
    )
  return isAccepted
}

/**
 * Accepts the server's connections at ::1, too. Browsers look for "localhost" there first, and another program could
 * answer them.
 */
async function listenOnIPv6(server: Server, port: number): Promise<void> {
  await listenAt("::1", server, port).catch((error: NodeJS.ErrnoException) => {
    // Any other error means that the machine has no IPv6.
    if (error.code === "EADDRINUSE") throw error
  })
}

/** Accepts the server's connections at another address, too. */
function listenAt(host: string, server: Server, port: number): Promise<void> {
  // The options are those of HTTP servers.
  const second = createSocketServer({ allowHalfOpen: true, noDelay: true }, socket => server.emit("connection", socket))
  server.once("close", () => second.close())
  return listen(second, port, host)
}

function listen(server: SocketServer, port: number, host: string): Promise<void> {
  return new Promise((done, failed) => {
    server.once("error", failed)
    server.listen(port, host, done)
  })
}
