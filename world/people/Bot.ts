import { HOUR } from "../../src/base/seconds"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { between, pickOne, seededDraw } from "../chance"
import type { PlayerData } from "../Feature"
import { gameServers } from "../http/loginCentre"
import { Player } from "../Player"
import type { World } from "../World"
import { men, strangers, women } from "./names"

/** What some of the cast do of themselves, and whether they say yes when they are asked. */
export enum Habit {
  Chat = "chat",
  Duel = "duel",
  /** Says yes to friendship, teams, guilds and feasts. */
  Accept = "accept",
  Envelope = "envelope",
  Steal = "steal",
  /** Writes and answers moments. */
  Post = "post",
}

/** How many of ten have each habit. */
const spread: Readonly<Record<Habit, number>> = { chat: 6, duel: 6, accept: 8, envelope: 3, steal: 4, post: 4 }

export const BOT_COUNT = men.length + women.length
/** Accounts count up from 100001 and never come this far; clients take ids below 100000 for robots. */
const FIRST_ID = 900_001
/** One of so many lives on another server. */
const FROM_AFAR = 6
const HOURS = 24

/** What has happened to one of the cast, by feature; the rest follows from who they are. */
type Kept = Record<number, { level: number; data: Partial<PlayerData> }>

/** Somebody whom nobody plays. To every feature a player like others, whose data grows by itself with the realm's days. */
export class Bot extends Player {
  readonly habits: ReadonlySet<Habit>
  /** Here or away whatever the hour, if a developer wants it so. */
  staying: boolean | undefined
  readonly #wakes: number
  readonly #hoursAwake: number
  #grown: Partial<PlayerData> = {}
  /** Reckoned once a day; 0: not yet. */
  #power = 0

  /** The higher the number, the stronger. `stranger` counts those who live in other realms. */
  constructor(
    world: World,
    readonly number: number,
    stranger?: number,
  ) {
    const isStranger = stranger !== undefined
    const name = isStranger ? strangers[stranger]! : (number % 2 ? women : men)[number >> 1]!
    const draw = seededDraw(name)
    const [home, ...others] = gameServers
    const isAway = isStranger || draw() * FROM_AFAR < 1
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
      day: 0,
      goods: {},
      data: {},
    })
    this.habits = new Set(Object.values(Habit).filter(habit => draw() * 10 < spread[habit]))
    this.#wakes = between(0, HOURS - 1, draw)
    this.#hoursAwake = between(7, 16, draw)
    this.grow()
  }

  get gender(): number {
    return 1 + (this.number % 2)
  }

  /** For how many levels something has been open to them, by its row of `NewFuncOpen`; 0: not yet. */
  levelsSince(functionId: number): number {
    const opensAt = this.world.tables.NewFuncOpen.getDataByKey(functionId)?.level ?? Number.POSITIVE_INFINITY
    return Math.max(0, this.saved.level - opensAt + 1)
  }

  /** Becomes what the day makes of it, or what it was trained to. */
  grow(): void {
    const share = this.number / (BOT_COUNT - 1)
    const first = 3 * 13 ** share
    const level = Math.floor(first * this.world.openDay() ** (0.1 + 0.23 * share))
    const last = this.world.tables.Level.getDatas()!.length
    this.saved.level = Math.min(Math.max(level, this.#kept()[this.id]?.level ?? 0), last)
    this.saved.goods[ItemIdDefine.Experience] = this.world.tables.Level.getDataByKey(this.saved.level)!.expend
    this.#grown = {}
    this.#power = 0
  }

  /** Gets a level beyond its day, for good; false at the last one. */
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

  override get power(): number {
    this.#power ||= super.power
    return this.#power
  }

  override get isOnline(): boolean {
    return this.staying ?? this.#sinceWaking() < this.#hoursAwake * HOUR
  }

  override get lastSeen(): number {
    const now = this.world.seconds()
    return this.isOnline ? now : now - Math.max(this.#sinceWaking() - this.#hoursAwake * HOUR, 60)
  }

  override ask(habit: Habit, yes: () => void, no?: () => void): void {
    const answer = this.habits.has(habit) ? yes : no
    if (answer) this.world.after(2 + (this.number % 3), answer)
  }

  #sinceWaking(): number {
    const { world } = this
    return (world.seconds() + (world.timeZone + HOURS - this.#wakes) * HOUR) % (HOURS * HOUR)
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
