import type { Messages, Pos, SceneMove, SceneObj } from "../../build/generated/messages"
import { holyPlacesOf } from "../../content/crossWar/lands"
import { monsters } from "../../content/crossWar/monsters"
import { ActivityType } from "../../src/config/contract/activities"
import {
  HOLY_RADIUS,
  MoveOrder,
  SceneObjState,
  SceneObjType,
  SceneObjUpdateElem,
} from "../../src/config/contract/realmWar"
import { pickOne } from "../chance"
import { headOf, snapshotOf } from "../character"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { decideWarFight, type WarFight } from "./warFight"

/** Somebody or something on the field, known to clients by `id`. */
interface Fielded {
  readonly id: number
  readonly kind: SceneObjType
  readonly player?: Player
  /** Its row of `Monster`. */
  readonly monster?: number
  pos: Pos
  /** Where it walks, and when it set out, in milliseconds. */
  way?: { to: Pos; from: Pos; since: number }
  target?: Fielded
  hp: number
  state: SceneObjState
  speed: number
  deaths: number
  /** When it lives again, or is free again, in server seconds. */
  until: number
}

/** The waits are numbered from 0, so the fall from which somebody rests doesn't count yet. */
function restsBefore(deaths: number): number {
  return Math.max(deaths - 1, 0)
}

/** What becomes of those who fight: the war keeps the score. */
export interface Referee {
  speedOf(player: Player): number
  reachOf(player: Player): number
  /** What somebody really loses of the hit points that a victory costs. */
  lossOf(player: Player): number
  /** Seconds until somebody who has fallen may stand up. */
  restOf(player: Player, deaths: number, isAtHome: boolean): number
  /** Somebody has won; what it brings is theirs to say. */
  onVictory(winner: Player, loser: Fielded, field: Battlefield): void
  onDefeat(loser: Player, winner: Fielded): void
}

const [ACROSS, UP] = [12_440, 4940]
const MONSTERS = 26
const FIRST_MONSTER = 1_000_000
const FIRST_HOLY = 2_000_000
const FULL = 10_000
/** How much of a holy object a victory over its guard takes. */
const HOLY_HIT = 500
/** How far from the middle of the fighting the cast comes to the field. */
const [WIDE, HIGH] = [4200, 2600]
/** One of so many who have nothing to do begins something each second. */
const RESTLESS = 5
/** Seconds that the cast's fights take, and until a fallen monster is back. */
const [FIGHT, AGAIN] = [9, 25]
/** Seconds until a holy object that was taken stands again. */
const REBUILT = 900
/** Clients see their fights to the end; later than this the field doesn't wait. */
const PATIENCE = 12
/** Whoever doesn't fight recovers so much, each time after so many seconds. */
const [RECOVERED, RECOVERS] = [500, 5]
/** Nobody of the cast attacks a player more often. */
const PEACE = 45

/** One map of the war with all who are on it, for as long as the war and the world last. */
export class Battlefield {
  readonly all = new Map<number, Fielded>()
  /** Those who look at the battle map, and those who choose a place to land. */
  readonly here = new Set<Player>()
  readonly choosing = new Set<Player>()
  /** Fights that players watch, by the first side. */
  readonly #fights = new Map<Fielded, { fight: WarFight; other: Fielded; since: number }>()
  readonly #peaceUntil = new Map<Player, number>()
  #second = 0
  #lastMonster = FIRST_MONSTER

  constructor(
    readonly world: World,
    readonly server: number,
    readonly scene: number,
    private readonly referee: Referee,
  ) {
    const land = world.tables.Scene.getDataByKey(scene)?.map_path ?? ""
    for (const [i, pos] of holyPlacesOf(land).entries())
      this.#place({ id: FIRST_HOLY + i, kind: SceneObjType.Holy, pos: { ...pos } })
    for (let i = 0; i < MONSTERS; i++) this.#addMonster()
  }

  objectOf(player: Player): Fielded | undefined {
    return this.all.get(player.id)
  }

  /** Brings somebody to the field; without a place to where the fighting is. Whoever still stands there stays as they are. */
  land(player: Player, place: Pos | undefined): void {
    this.callBots(player)
    this.#peaceUntil.set(player, this.world.seconds() + PEACE / 3)
    if (this.all.has(player.id)) return
    const pos = this.free(place ?? this.somewhere())
    const speed = this.referee.speedOf(player)
    const arrived = this.#place({ id: player.id, kind: SceneObjType.Player, player, pos, speed })
    this.#sendAll("scene.scene_obj_add_s2c", { scene_obj_list: [this.infoOf(arrived)] }, player)
  }

  /** The player's line is broken; the hero still stands there. */
  lookAway(player: Player): void {
    this.here.delete(player)
    this.choosing.delete(player)
  }

  leave(player: Player): void {
    this.lookAway(player)
    // Nobody flees from a fight that is decided.
    this.seen(player)
    const object = this.all.get(player.id)
    if (object) this.#remove(object)
    if (!this.here.size && !this.choosing.size) this.#dismissBots()
  }

  /** Everything as it is now, for somebody who has come. */
  sendTo(player: Player): void {
    player.send("scene.scene_obj_static_s2c", {
      scene_obj_list: [...this.all.values()].map(object => this.infoOf(object)),
    })
    const object = this.objectOf(player)
    const running = [...this.#fights].find(([one, { other }]) => one === object || other === object)
    if (running) this.#announce(player, running[1])
  }

  order(player: Player, { type, pos, target_id }: SceneMove): void {
    const object = this.objectOf(player)
    if (!object || object.state !== SceneObjState.Normal) return
    if (type === MoveOrder.Attack) {
      const target = this.all.get(target_id)
      if (target && this.#isFair(object, target)) this.#attack(object, target)
    } else if (pos) {
      object.target = undefined
      this.#walk(object, this.free(pos, this.placeOf(object)), type)
    }
  }

  /** The fight that a player was in has been seen. */
  seen(player: Player): void {
    const object = this.objectOf(player)
    for (const [one, { other }] of this.#fights) if (one === object || other === object) this.#settle(one)
  }

  revive(object: Fielded, place?: Pos): void {
    if (place) {
      object.pos = this.free(place)
      this.#sendAll("scene.scene_obj_move_s2c", { obj_id: object.id, pos: object.pos, speed: object.speed })
    }
    object.hp = FULL
    this.#set(object, SceneObjState.Normal)
  }

  hurry(object: Fielded, speed: number): void {
    object.speed = speed
    this.#sendChange(object, [[SceneObjUpdateElem.Speed, speed]])
  }

  everySecond(): void {
    const now = this.world.seconds()
    if (now === this.#second) return
    this.#second = now
    for (const [one, { fight, since }] of this.#fights) if (now > since + fight.seconds + PATIENCE) this.#settle(one)
    for (const object of this.all.values()) {
      if (object.target && this.#isNear(object, object.target)) this.#meet(object, object.target)
      if (!object.until || object.until > now || this.#isSeen(object)) continue
      object.until = 0
      // What nobody watches ends by itself.
      if (object.kind === SceneObjType.Monster || object.player instanceof Bot) this.revive(object)
    }
    for (const object of this.all.values()) {
      if (!object.player || object.state !== SceneObjState.Normal) continue
      if (now % RECOVERS === 0 && object.hp < FULL) {
        object.hp = Math.min(object.hp + RECOVERED, FULL)
        this.#sendChange(object, [[SceneObjUpdateElem.Hp, object.hp]])
      }
      if (object.player instanceof Bot && Math.random() * RESTLESS < 1) this.#act(object)
    }
  }

  placeOf({ pos, way, speed }: Fielded): Pos {
    if (!way) return pos
    const length = Math.hypot(way.to.x - way.from.x, way.to.y - way.from.y)
    const share = Math.min(1, ((this.world.now() - way.since) / 1000) * (speed / (length || 1)))
    return {
      x: Math.round(way.from.x + (way.to.x - way.from.x) * share),
      y: Math.round(way.from.y + (way.to.y - way.from.y) * share),
    }
  }

  /** The nearest point where one can stand: on the land, and outside holy places. */
  free({ x, y }: Pos, from?: Pos): Pos {
    for (const { kind, pos } of this.all.values()) {
      if (kind !== SceneObjType.Holy || Math.hypot(pos.x - x, pos.y - y) >= HOLY_RADIUS) continue
      const [across, up] = from ? [from.x - pos.x, from.y - pos.y] : [x - pos.x || 1, y - pos.y]
      const share = (HOLY_RADIUS + 5) / (Math.hypot(across, up) || 1)
      return { x: Math.round(pos.x + across * share), y: Math.round(pos.y + up * share) }
    }
    return {
      x: Math.round(Math.min(Math.max(x, -ACROSS), ACROSS)),
      y: Math.round(Math.min(Math.max(y, -UP), UP)),
    }
  }

  infoOf(object: Fielded): SceneObj {
    const { id, kind, player, monster, hp, state, speed, deaths, until } = object
    const info = { obj_id: id, obj_type: kind, pos: this.placeOf(object), hp, state, speed }
    if (monster) return { ...info, monster: { base_id: monster } }
    if (!player) return info
    const role = {
      serv_id: player.saved.server_id,
      name: player.saved.name,
      job: player.edition("crossWar", ActivityType.CrossWar).job,
      power: player.power,
      head: headOf(player),
      revive_time: state === SceneObjState.Dead ? until : 0,
      revive_count: restsBefore(deaths),
    }
    return { ...info, role }
  }

  /** Whether one of both is a player whose client shows the fight. */
  #isSeen(object: Fielded): boolean {
    return [...this.#fights].some(([one, { other }]) => one === object || other === object)
  }

  #place(what: Pick<Fielded, "id" | "kind" | "pos"> & Partial<Fielded>): Fielded {
    const object: Fielded = { hp: FULL, state: SceneObjState.Normal, speed: 0, deaths: 0, until: 0, ...what }
    this.all.set(object.id, object)
    return object
  }

  #remove(object: Fielded): void {
    this.#fights.delete(object)
    this.all.delete(object.id)
    this.#sendAll("scene.scene_obj_del_s2c", { list: [{ list: [object.id] }] })
  }

  /** Frees the cast for other fields. */
  #dismissBots(): void {
    for (const { id, player } of this.all.values()) {
      if (!(player instanceof Bot)) continue
      this.all.delete(id)
      fielded(this.world).delete(id)
    }
  }

  #addMonster(): Fielded {
    const kinds = monsters.filter(({ scene }) => scene === this.scene)
    const pos = this.free({ x: (Math.random() - 0.5) * 2 * ACROSS, y: (Math.random() - 0.5) * 2 * UP })
    return this.#place({ id: ++this.#lastMonster, kind: SceneObjType.Monster, monster: pickOne(kinds).id, pos })
  }

  /** Heroes of all realms come where a player is; nobody can be in two places. */
  callBots(player: Player): void {
    const { people } = this.world
    const isFree = (member: Bot) => !this.all.has(member.id) && !fielded(this.world).has(member.id)
    const allies = people.bots.filter(({ saved }) => saved.server_id === player.saved.server_id).slice(-14)
    const others = people.strangers
    for (const [i, member] of [...allies, ...others].filter(isFree).entries()) {
      if (others.includes(member)) trainTo(member, player.power * (0.45 + 0.1 * (i % 8)))
      fielded(this.world).add(member.id)
      const pos = this.free(this.somewhere())
      this.#place({
        id: member.id,
        kind: SceneObjType.Player,
        player: member,
        pos,
        speed: this.referee.speedOf(member),
      })
    }
  }

  /** Around the holy object in the middle. */
  somewhere(): Pos {
    return { x: Math.round((Math.random() - 0.5) * 2 * WIDE), y: Math.round(-900 - Math.random() * HIGH) }
  }

  /** One of the cast sets out for an opponent, or strolls on. */
  #act(object: Fielded): void {
    const own = this.placeOf(object)
    const near = [...this.all.values()].filter(other => {
      const { x, y } = this.placeOf(other)
      return other !== object && this.#isFair(object, other) && Math.hypot(x - own.x, y - own.y) < 1200
    })
    const targets = near.filter(other => other.kind !== SceneObjType.Holy && !this.#isSpared(other))
    if (targets.length && Math.random() < 0.4) this.#attack(object, pickOne(targets))
    else if (!object.way || this.#hasArrived(object))
      this.#walk(object, this.free(this.somewhere(), own), MoveOrder.Walk)
  }

  /** Players are left alone for a while after each fight. */
  #isSpared({ player }: Fielded): boolean {
    return !!player && !(player instanceof Bot) && this.world.seconds() < (this.#peaceUntil.get(player) ?? 0)
  }

  #isFair(one: Fielded, other: Fielded): boolean {
    if (other.state !== SceneObjState.Normal) return false
    const server = one.player?.saved.server_id
    if (other.kind === SceneObjType.Holy) return server !== this.server
    return other.kind === SceneObjType.Monster || other.player?.saved.server_id !== server
  }

  #walk(object: Fielded, to: Pos, type: MoveOrder): void {
    const from = this.placeOf(object)
    object.pos = to
    object.way = { to, from, since: this.world.now() }
    this.#sendAll("scene.scene_obj_move_s2c", {
      obj_id: object.id,
      move_info: { type, pos: to, target_id: object.target?.id ?? 0, target_type: object.target?.kind ?? 0 },
      pos: from,
      speed: object.speed,
    })
  }

  #attack(object: Fielded, target: Fielded): void {
    object.target = target
    if (this.#isNear(object, target)) this.#meet(object, target)
    else {
      const [own, { x, y }] = [this.placeOf(object), this.placeOf(target)]
      const far = Math.hypot(x - own.x, y - own.y)
      const stop = target.kind === SceneObjType.Holy ? HOLY_RADIUS + 5 : 90
      const share = Math.max(0, (far - stop) / far)
      this.#walk(
        object,
        { x: Math.round(own.x + (x - own.x) * share), y: Math.round(own.y + (y - own.y) * share) },
        MoveOrder.Attack,
      )
    }
  }

  #hasArrived(object: Fielded): boolean {
    const { x, y } = this.placeOf(object)
    return !object.way || (x === object.way.to.x && y === object.way.to.y)
  }

  #isNear(object: Fielded, target: Fielded): boolean {
    const [own, other] = [this.placeOf(object), this.placeOf(target)]
    const reach = target.kind === SceneObjType.Holy ? HOLY_RADIUS + 60 : this.referee.reachOf(object.player!)
    return Math.hypot(own.x - other.x, own.y - other.y) <= reach
  }

  /** Two stand before each other. */
  #meet(object: Fielded, target: Fielded): void {
    object.target = undefined
    if (object.state !== SceneObjState.Normal || !this.#isFair(object, target)) return
    for (const each of [object, target]) {
      each.pos = this.placeOf(each)
      each.way = undefined
      each.target = undefined
    }
    const watched = [object, target].some(({ player }) => player && this.here.has(player))
    if (!watched) {
      const [winner, loser] = Math.random() < 0.5 ? [object, target] : [target, object]
      this.#set(object, SceneObjState.Battle, this.world.seconds() + FIGHT)
      if (target.kind !== SceneObjType.Holy) this.#set(target, SceneObjState.Battle, this.world.seconds() + FIGHT)
      this.world.after(FIGHT - 1, () => this.#end(winner, loser, Math.round(winner.hp * 0.8)))
      return
    }
    const fight = this.#decide(object, target)
    this.#fights.set(object, { fight, other: target, since: this.world.seconds() })
    this.#set(object, SceneObjState.Battle)
    // Many may storm a holy object at once.
    if (target.kind !== SceneObjType.Holy) this.#set(target, SceneObjState.Battle)
    for (const { player } of [object, target])
      if (player && this.here.has(player)) this.#announce(player, this.#fights.get(object)!)
  }

  #decide(object: Fielded, target: Fielded): WarFight {
    const snapshot = ({ player, hp }: Fielded) => ({ ...snapshotOf(player!), ext: [{ k: 2, v: hp }] })
    if (target.player) return decideWarFight(this.world, [snapshot(object), snapshot(target)])
    // Holy objects send a guard.
    const id = target.monster ?? monsters.findLast(({ scene }) => scene === this.scene)!.id
    return decideWarFight(this.world, [snapshot(object)], { id, attr_list: [], hp: 0 })
  }

  #announce(player: Player, { fight, since }: { fight: WarFight; since: number }): void {
    const { type, id, random_seed, roles, monsters } = fight
    const pass_sec = this.world.seconds() - since
    player.send("scene.scene_battle_s2c", { type, id, random_seed, pass_sec, roles, monsters })
  }

  #settle(object: Fielded): void {
    const { fight, other } = this.#fights.get(object)!
    this.#fights.delete(object)
    for (const { player } of [object, other]) if (player) this.#peaceUntil.set(player, this.world.seconds() + PEACE)
    if (fight.isWon) this.#end(object, other, fight.hp)
    else this.#end(other, object, other.kind === SceneObjType.Holy ? other.hp : fight.otherHp)
  }

  #end(winner: Fielded, loser: Fielded, hp: number): void {
    const now = this.world.seconds()
    const present = [winner, loser].filter(object => this.all.get(object.id) === object)
    if (present.length < 2) {
      for (const object of present) this.#set(object, SceneObjState.Normal)
      return
    }
    const share = winner.player ? this.referee.lossOf(winner.player) : 1
    winner.hp = Math.max(Math.round(winner.hp - (winner.hp - hp) * share), 1)
    this.#set(winner, SceneObjState.Normal)
    if (loser.kind === SceneObjType.Holy) {
      loser.hp -= HOLY_HIT
      this.#sendChange(loser, [[SceneObjUpdateElem.Hp, Math.max(loser.hp, 0)]])
    } else {
      loser.hp = 0
      loser.deaths++
      const isAtHome = loser.player?.saved.server_id === this.server
      const rest = loser.player ? this.referee.restOf(loser.player, loser.deaths - 1, isAtHome) : 0
      this.#set(loser, SceneObjState.Dead, now + rest)
    }
    if (winner.player) this.referee.onVictory(winner.player, loser, this)
    if (loser.player) this.referee.onDefeat(loser.player, winner)
    if (loser.player || loser.hp > 0) return
    this.#remove(loser)
    const { id, kind, pos } = loser
    if (kind === SceneObjType.Monster) this.world.after(AGAIN, () => this.#sendNew(this.#addMonster()))
    else this.world.after(REBUILT, () => this.#sendNew(this.#place({ id, kind, pos })))
  }

  #sendNew(object: Fielded): void {
    this.#sendAll("scene.scene_obj_add_s2c", { scene_obj_list: [this.infoOf(object)] })
  }

  #set(object: Fielded, state: SceneObjState, until = 0): void {
    object.state = state
    object.until = until
    this.#sendChange(object, [
      [SceneObjUpdateElem.Hp, object.hp],
      [SceneObjUpdateElem.ReviveTime, until],
      [SceneObjUpdateElem.ReviveNum, restsBefore(object.deaths)],
      [SceneObjUpdateElem.State, state],
    ])
  }

  #sendChange({ id }: Fielded, changes: readonly (readonly [key: SceneObjUpdateElem, val: number])[]): void {
    const update_list = changes.map(([key, val]) => ({ key, val }))
    this.#sendAll("scene.scene_obj_update_elem_s2c", { obj_id: id, update_list })
  }

  #sendAll<K extends keyof Messages & `scene.${string}_s2c`>(name: K, body: Messages[K], but?: Player): void {
    this.world.broadcast(
      name,
      body,
      [...this.here, ...this.choosing].filter(player => player !== but),
    )
  }
}

/** Has one of the cast become about so strong, so that opponents are neither prey nor walls. */
function trainTo(member: Bot, power: number): void {
  // Each level brings about this much; the last steps are taken with care.
  for (let round = 0; round < 4 && member.power < power * 0.9; round++) {
    const levels = Math.log(power / member.power) / Math.log(1.062)
    for (let i = 0; i < Math.ceil(levels * 0.7); i++) if (!member.train()) return
  }
}

/** Those of the cast who are on some field. */
const busy = new WeakMap<World, Set<number>>()

function fielded(world: World): Set<number> {
  const known = busy.get(world) ?? new Set()
  busy.set(world, known)
  return known
}
