import type { GuildAreaMember, Pos } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { AreaUpdate } from "../../src/config/contract/grounds"
import { pickOne } from "../chance"
import { figureOf } from "../character"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import type { Guild } from "./Guild"
import { membersOf } from "./guilds"

const SPEED = ConfigGlobal.guild_scene_walk_speed
/** Places where bots stand. They cover neither the signs of the houses nor each other. */
const places: readonly Pos[] = [
  { x: 0, y: -20 },
  { x: -560, y: -230 },
  { x: -400, y: -200 },
  { x: -260, y: -250 },
  { x: -120, y: -215 },
  { x: 115, y: -215 },
  { x: 390, y: -200 },
  { x: 520, y: -230 },
  { x: -480, y: -420 },
  { x: -330, y: -440 },
  { x: -190, y: -440 },
  { x: 0, y: -410 },
  { x: 235, y: -420 },
  { x: 402, y: -430 },
  { x: -110, y: -620 },
  { x: 120, y: -610 },
  { x: 320, y: -620 },
]
/** Largest distance of a bot from its place, in units of the map. */
const ROOM = 12
/** Smallest distance of a free place from other members. Characters are about twice as high as they are wide. */
const DISTANCE = 80
/** One in this number of idle bots starts to walk each second. */
const RESTLESS = 7

interface Place {
  pos: Pos
  /** 1: the map is closed. */
  isAway: number
  /** The time at which the player arrives, in seconds. */
  until: number
}

/** The positions of members on a guild's grounds. They aren't saved. */
export class Grounds {
  readonly #places = new Map<number, Place>()
  #second = 0

  constructor(
    readonly world: World,
    readonly guild: Guild,
  ) {}

  get here(): Player[] {
    return membersOf(this.world, this.guild).filter(({ id }) => this.#places.has(id))
  }

  /** Places a player on the grounds, sends them the members who are there, and informs those members. */
  enter(player: Player, pos: Pos, isAway: number): void {
    this.#bringBots()
    const before = this.#places.get(player.id)
    this.#places.set(player.id, { pos, isAway, until: 0 })
    this.#sendUpdate(player, before ? AreaUpdate.Break : AreaUpdate.Arrived)
    player.send("guild.guild_area_enter_s2c", { member_list: this.here.map(member => this.#infoOf(member)) })
  }

  /** The player has opened or closed the map. */
  setAway(player: Player, isAway: number): void {
    const place = this.#places.get(player.id)
    if (!place) return
    place.isAway = isAway
    this.#sendUpdate(player, AreaUpdate.Break)
  }

  leave(player: Player): void {
    if (!this.#places.has(player.id)) return
    this.#sendUpdate(player, AreaUpdate.Left)
    this.#places.delete(player.id)
  }

  walk(player: Player, path: readonly Pos[]): void {
    const place = this.#places.get(player.id)
    const goal = path.at(-1)
    if (!place || !goal) return
    const length = Math.hypot(goal.x - place.pos.x, goal.y - place.pos.y)
    place.pos = goal
    place.until = this.world.seconds() + Math.ceil(length / SPEED)
    this.#sendUpdate(player, AreaUpdate.Walks, path)
  }

  /** Lets bots arrive, leave and walk around. Runs at most once a second. */
  moveBots(): void {
    const now = this.world.seconds()
    if (now === this.#second) return
    this.#second = now
    this.#bringBots()
    for (const member of this.here)
      if (this.isFree(member) && Math.random() * RESTLESS < 1)
        this.walk(member, [this.#placeOf(member), near(this.#freePlace())])
  }

  /** Whether a member is a bot that stands still. */
  isFree(member: Player): boolean {
    return member instanceof Bot && this.world.seconds() >= (this.#places.get(member.id)?.until ?? 0)
  }

  #bringBots(): void {
    for (const id of this.#places.keys()) {
      const gone = this.guild.members[id] ? undefined : this.world.people.find(id)
      if (gone) this.leave(gone)
    }
    for (const member of membersOf(this.world, this.guild)) {
      if (!(member instanceof Bot)) {
        if (!member.isOnline) this.leave(member)
        continue
      }
      if (!member.isOnline) this.leave(member)
      else if (!this.#places.has(member.id)) {
        this.#places.set(member.id, { pos: near(this.#freePlace()), isAway: 0, until: 0 })
        this.#sendUpdate(member, AreaUpdate.Arrived)
      }
    }
  }

  /** Returns a free place, or any place if all are taken. */
  #freePlace(): Pos {
    const taken = [...this.#places.values()].map(({ pos }) => pos)
    const free = places.filter(({ x, y }) => taken.every(pos => Math.hypot(pos.x - x, (pos.y - y) / 2) > DISTANCE))
    return pickOne(free.length ? free : places)
  }

  #placeOf(member: Player): Pos {
    return this.#places.get(member.id)!.pos
  }

  #infoOf(member: Player): GuildAreaMember {
    const { pos, isAway } = this.#places.get(member.id)!
    return {
      role_id: member.id,
      role_name: member.saved.name,
      pos,
      figure: figureOf(member),
      break: isAway,
      pos_list: [],
    }
  }

  #sendUpdate(about: Player, type: AreaUpdate, path: readonly Pos[] = []): void {
    const others = this.here.filter(member => member !== about)
    const update = { type, action_member: this.#infoOf(about), pos_list: [...path] }
    this.world.broadcast("guild.guild_area_broadcast_s2c", update, others)
  }
}

/** Returns a random point near a place. */
export function near({ x, y }: Pos): Pos {
  const aside = () => Math.round((Math.random() - 0.5) * 2 * ROOM)
  return { x: x + aside(), y: Math.min(y + Math.round(aside() / 2), 40) }
}
