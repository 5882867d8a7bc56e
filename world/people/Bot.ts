import { DAY, HOUR } from "../../src/base/seconds"
import type { OpenFunction } from "../../src/config/contract/functions"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { between, pickOne, seededDraw } from "../chance"
import type { PlayerData } from "../Feature"
import { gameServers } from "../http/loginCentre"
import { Player } from "../Player"
import type { World } from "../World"
import { men, strangers, women } from "./names"

/** What a bot does by itself, and which requests it accepts. */
export enum Habit {
  Chat = "chat",
  Duel = "duel",
  /** Accepts invitations and requests: friends, teams, guilds, weddings. */
  Accept = "accept",
  Envelope = "envelope",
  Steal = "steal",
  /** Writes posts and comments in the moments. */
  Post = "post",
}

/** How many of ten bots have each habit. */
const spread: Readonly<Record<Habit, number>> = { chat: 6, duel: 6, accept: 8, envelope: 3, steal: 4, post: 4 }

export const BOT_COUNT = men.length + women.length
/** Above the ids of players, which start at 100001. Clients treat ids below 100000 as computer-controlled opponents. */
const FIRST_ID = 900_001
/** One bot in this many belongs to another game server. */
const OTHER_SERVER = 6

/** Saved data by bot id. All other data is derived from the bot's name and level. */
type Kept = Record<number, { level: number; data: Partial<PlayerData> }>

/** A computer-controlled player. Features treat it like other players. Its level rises with the server's age. */
export class Bot extends Player {
  readonly habits: ReadonlySet<Habit>
  /** Set by developers: always online (true) or always offline (false). */
  forcedOnline: boolean | undefined
  /** The day of the level and the data: days since 1970. After a start, it is the day on which the world last ran. */
  grownDay: number
  readonly #wakesAt: number
  readonly #hoursAwake: number
  #grown: Partial<PlayerData> = {}

  /** Bots with higher numbers are stronger. `stranger` is the index of a bot from another realm. */
  constructor(
    world: World,
    readonly number: number,
    stranger?: number,
  ) {
    const isStranger = stranger !== undefined
    const name = isStranger ? strangers[stranger]! : (number % 2 ? women : men)[number >> 1]!
    const draw = seededDraw(name)
    const [home, ...others] = gameServers
    const isAway = isStranger || draw() * OTHER_SERVER < 1
    const server = !isAway ? home! : isStranger ? others[stranger % others.length]! : pickOne(others, draw)
    super(world, {
      role_id: FIRST_ID + (isStranger ? BOT_COUNT + stranger : number),
      uid: "",
      server_id: Number(server.id),
      serv_name: server.name,
      name,
      level: 1,
      created: world.openTime,
      last_login_time: 0,
      last_seen: 0,
      // The world resets the daily data of all bots, so the day on which it last ran counts.
      day: world.day(world.store.shared("hours", () => ({ until: world.seconds() })).until),
      goods: {},
      data: {},
    })
    this.habits = new Set(Object.values(Habit).filter(habit => draw() * 10 < spread[habit]))
    this.#wakesAt = between(0, 23, draw)
    this.#hoursAwake = between(7, 16, draw)
    this.grownDay = this.saved.day
    this.grow()
  }

  get gender(): number {
    return 1 + (this.number % 2)
  }

  /** Returns the number of levels since a function opened, by its key of `NewFuncOpen`. 0: it isn't open. */
  levelsSince(functionId: OpenFunction): number {
    const opensAt = this.world.tables.NewFuncOpen.getDataByKey(functionId)?.level ?? Number.POSITIVE_INFINITY
    return Math.max(0, this.saved.level - opensAt + 1)
  }

  /** Sets the level for a day, or the trained one if it is higher, and discards derived data. */
  grow(day = this.grownDay): void {
    this.grownDay = day
    const share = this.number / (BOT_COUNT - 1)
    const first = 3 * 13 ** share
    const level = Math.floor(first * this.world.openDay(day) ** (0.1 + 0.23 * share))
    const last = this.world.tables.Level.rows.length
    this.saved.level = Math.min(Math.max(level, this.#kept()[this.id]?.level ?? 0), last)
    this.saved.goods[ItemIdDefine.Experience] = this.world.tables.Level.getDataByKey(this.saved.level)!.expend
    this.#grown = {}
    this.lastPower = 0
  }

  /** Raises the level permanently. Returns false at the highest level. */
  train(): boolean {
    const { level } = this.saved
    this.#keep().level = level + 1
    this.grow()
    return this.saved.level > level
  }

  override data<K extends keyof PlayerData>(name: K): PlayerData[K] {
    const feature = this.world.feature(name)
    if (feature.botData) this.#grown[name] ??= feature.botData(this, seededDraw(`${this.saved.name} ${name}`))
    else if (!this.#kept()[this.id]?.data[name]) this.#keep().data[name] = feature.fresh(this)
    return (this.#grown[name] ?? this.#keep().data[name]) as PlayerData[K]
  }

  override hasData(feature: keyof PlayerData): boolean {
    return !!this.#kept()[this.id]?.data[feature]
  }

  override get isOnline(): boolean {
    return this.forcedOnline ?? this.#sinceWaking() < this.#hoursAwake * HOUR
  }

  override get lastSeen(): number {
    const now = this.world.seconds()
    return this.isOnline ? now : now - Math.max(this.#sinceWaking() - this.#hoursAwake * HOUR, 60)
  }

  override ask(habit: Habit, yes: () => void, no?: () => void): void {
    const answer = this.habits.has(habit) ? yes : no
    if (answer) this.world.after(2 + (this.number % 3), answer, true)
  }

  #sinceWaking(): number {
    const { world } = this
    return (world.seconds() + (world.timeZone - this.#wakesAt) * HOUR) % DAY
  }

  #kept(): Kept {
    return this.world.store.shared<Kept>("cast", () => ({}))
  }

  #keep(): Kept[number] {
    const kept = this.#kept()
    kept[this.id] ??= { level: 0, data: {} }
    return kept[this.id]!
  }
}
