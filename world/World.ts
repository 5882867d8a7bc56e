import { readdirSync } from "node:fs"
import { createServer, type Server } from "node:http"
import type { AddressInfo } from "node:net"
import { WebSocketServer } from "ws"
import type { Messages } from "../build/generated/messages"
import { printLogException, printLogWarn } from "../src/base/log"
import type { Protocol, RequestName } from "../src/base/wire/Protocol"
import type { Tables } from "../src/config/Tables"
import { loadProtocol, loadTables } from "./content"
import type { Feature, PlayerData, Requests } from "./Feature"
import { answerHttp, type ErrorReport } from "./http/HttpDoor"
import { Levers } from "./Levers"
import { newHero } from "./newHero"
import { Player } from "./Player"
import { People } from "./people/People"
import { Session } from "./Session"
import { type SavedRole, Store } from "./Store"

export interface WorldOptions {
  /** The built client: pages, bundles, tables and the protocol's descriptor. */
  clientDir: string
  /** Files of a newer build: the release channels have them in place of the client's own. */
  releaseDir?: string
  /** 0 takes any free port. */
  port?: number
  host?: string
  /** Where the state is kept; without it nothing survives the world. */
  stateFile?: string
  /** Milliseconds since 1970. Tests give their driven clock and call `tick` themselves. */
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
  /** Tickets of the login centre and the accounts they were given to. Who plays goes on with theirs after a restart. */
  readonly tickets: Record<string, string>
  readonly sessions = new Set<Session>()
  readonly #requests: Requests = {}
  /** Requests of features that this world doesn't have yet, and how many of them it has told of. */
  readonly #unanswered = new Set<string>()
  #told = 0
  readonly tables: Tables
  readonly protocol: Protocol
  /** Hours east of Greenwich, for days and schedules. */
  readonly timeZone = 8
  address = ""
  /** The character's own first. */
  readonly features: Feature[] = []
  readonly people: People
  #planned: { at: number; action: () => void }[] = []
  readonly #players = new Map<number, Player>()
  #server: Server | null = null
  #pulse: NodeJS.Timeout | null = null
  #lastSecond = 0

  static async start(options: WorldOptions): Promise<World> {
    const world = new World(options)
    await world.#loadFeatures()
    await world.#listen()
    return world
  }

  private constructor(readonly options: WorldOptions) {
    this.store = new Store(options.stateFile)
    this.tickets = this.store.shared("tickets", () => ({}))
    this.tables = loadTables(options.clientDir)
    this.protocol = loadProtocol(options.clientDir)
    this.#lastSecond = this.seconds()
    this.people = new People(this)
  }

  now(): number {
    return this.options.clock?.() ?? Date.now()
  }

  /** The server's clock. */
  seconds(): number {
    return Math.floor(this.now() / 1000)
  }

  wait(ms: number): Promise<void> {
    return new Promise(done => setTimeout(done, ms))
  }

  /** Does something later, if the world still stands. */
  after(seconds: number, action: () => void): void {
    this.#planned.push({ at: this.seconds() + seconds, action })
  }

  feature<K extends keyof PlayerData>(name: K): Feature<K> {
    const known = this.features.find(feature => feature.name === name)
    if (!known) throw new Error(`The world has no feature ${name}`)
    return known as Feature as Feature<K>
  }

  player(saved: SavedRole): Player {
    let player = this.#players.get(saved.role_id)
    if (!player) {
      player = new Player(this, saved)
      this.#players.set(saved.role_id, player)
    }
    return player
  }

  /** A new character for an account. */
  addHero(uid: string): Player {
    return this.player(this.store.addRole(newHero(uid, this.seconds())))
  }

  /** When this server opened; some features unlock by its age. */
  get openTime(): number {
    return this.store.shared("openTime", () => this.seconds())
  }

  answer<K extends RequestName>(player: Player, name: K, body: Messages[K]): void {
    const rule = this.#requests[name]
    if (rule) rule(player, body)
    else this.#unanswered.add(name)
    this.#settle(player)
  }

  /** Does what a developer types, such as "add 2 500"; not done when nobody knows the first word. */
  command(player: Player, line: string): { done: boolean; answer?: unknown } {
    const [name = "", ...words] = line.trim().split(/\s+/)
    for (const { console = {} } of [this.people, ...this.features])
      if (Object.hasOwn(console, name)) return { done: true, answer: console[name]!(player, words) }
    return { done: false }
  }

  /** Makes a character ready that has just been let in. */
  enter(player: Player): void {
    const today = this.day()
    const newDay = player.saved.day !== today
    player.saved.day = today
    for (const feature of this.features) {
      player.data(feature.name)
      if (newDay) feature.onNewDay?.(player)
    }
  }

  /** The client knows that it is in, or back: what a server tells unasked follows. */
  entered(player: Player): void {
    for (const feature of this.features) feature.onEnter?.(player)
  }

  /** Days since 1970 in the server's time zone. */
  day(seconds = this.seconds()): number {
    return Math.floor((seconds + this.timeZone * 3600) / 86_400)
  }

  /** When the server's day began, or begins so many days from now. */
  midnight(daysFromNow = 0): number {
    return (this.day() + daysFromNow) * 86_400 - this.timeZone * 3600
  }

  /** When the next week begins: weeks do on Mondays, and the first day counted was a Thursday. */
  nextMonday(): number {
    return this.midnight(7 - ((this.day() + 3) % 7))
  }

  /** The day of this server's life; its first is 1. */
  openDay(): number {
    return this.day() - this.day(this.openTime) + 1
  }

  /** Runs every whole second that has passed since the last call. */
  tick(): void {
    const now = this.seconds()
    if (now === this.#lastSecond) return
    // After a long sleep one second is enough: rules look at the clock, not at the count of calls.
    this.#lastSecond = now
    if (this.#told < this.#unanswered.size) {
      printLogWarn(`world: nothing answers ${[...this.#unanswered].slice(this.#told).join(", ")}`)
      this.#told = this.#unanswered.size
    }
    this.#doPlanned(now)
    this.people.everySecond()
    const today = this.day()
    for (const { player } of this.sessions) {
      if (!player) continue
      const newDay = player.saved.day !== today
      player.saved.day = today
      for (const feature of this.features) {
        try {
          if (newDay) feature.onNewDay?.(player)
          feature.everySecond?.(player)
        } catch (error) {
          printLogException(error, `world: ${feature.name}`)
        }
      }
      this.#settle(player)
    }
    this.store.saveSoon()
  }

  async stop(): Promise<void> {
    if (this.#pulse) clearInterval(this.#pulse)
    for (const session of this.sessions) session.cut()
    this.store.save()
    this.#server?.closeAllConnections()
    await new Promise(done => this.#server?.close(done))
  }

  #settle(player: Player): void {
    for (const feature of this.features) feature.settle?.(player)
  }

  #doPlanned(now: number): void {
    const due = this.#planned.filter(({ at }) => at <= now)
    if (!due.length) return
    this.#planned = this.#planned.filter(({ at }) => at > now)
    for (const { action } of due) {
      try {
        action()
      } catch (error) {
        printLogException(error, "world: planned")
      }
    }
  }

  async #loadFeatures(): Promise<void> {
    const folder = new URL("./features/", import.meta.url)
    const files = readdirSync(folder).filter(name => name.endsWith(".ts") && !name.endsWith(".test.ts"))
    // All else builds on the character.
    for (const file of ["role.ts", ...files.filter(name => name !== "role.ts").sort()]) {
      const { default: feature } = (await import(new URL(file, folder).href)) as { default?: Feature }
      if (!feature) continue
      this.features.push(feature)
      Object.assign(this.#requests, feature.requests)
    }
  }

  async #listen(): Promise<void> {
    const { port = 0, host = "127.0.0.1", clock } = this.options
    const server = createServer((request, response) => {
      answerHttp(this, request, response).catch(error => {
        printLogException(error, `world: ${request.url}`)
        response.writeHead(500).end()
      })
    })
    await new Promise<void>((done, failed) => {
      server.once("error", failed)
      server.listen(port, host, done)
    })
    const sockets = new WebSocketServer({ server })
    sockets.on("connection", socket => {
      if (this.levers.refuseSockets) socket.terminate()
      else this.sessions.add(new Session(this, socket))
    })
    this.#server = server
    this.address = `http://localhost:${(server.address() as AddressInfo).port}`
    if (!clock) this.#pulse = setInterval(() => this.tick(), 200)
  }
}
