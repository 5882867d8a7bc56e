import type { Messages, Pos, SceneMove, SceneObj } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { holyPlacesOf } from "../../content/crossWar/lands"
import { monsters } from "../../content/crossWar/monsters"
import { FixMath } from "../../src/base/FixMath"
import { getOrAdd } from "../../src/base/getOrAdd"
import { WHOLE } from "../../src/base/shares"
import { ActivityType } from "../../src/config/contract/activities"
import { FighterExt } from "../../src/config/contract/fighters"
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
import { refuseWith } from "../refuse"
import type { World } from "../World"
import { decideWarFight, type WarFight } from "./warFight"

/** A player, monster or holy object on the battlefield. `id`: the object id in messages. */
interface FieldObject {
  readonly id: number
  readonly kind: SceneObjType
  readonly player?: Player
  /** The id of `Monster`. */
  readonly monster?: number
  pos: Pos
  /** The current walk. `since`: its start, in milliseconds. */
  way?: { to: Pos; from: Pos; since: number }
  /** The object that it walks to and then fights. */
  target?: FieldObject
  hp: number
  state: SceneObjState
  speed: number
  deaths: number
  /** The end of the current state, in server seconds; 0: no end. */
  until: number
}

/** Returns the index of the waiting time after a number of defeats. The first defeat has the index 0. */
function restIndex(deaths: number): number {
  return Math.max(deaths - 1, 0)
}

/** The rules of the war that depend on a player's job, and the effects of fights on scores. */
export interface Referee {
  speedOf(player: Player): number
  reachOf(player: Player): number
  /** Returns the share of the lost hit points that a winner really loses. */
  lossOf(player: Player): number
  /** Returns the seconds until a revival. `deaths`: the number of earlier defeats. */
  restOf(player: Player, deaths: number, isAtHome: boolean): number
  onVictory(winner: Player, loser: FieldObject, field: Battlefield): void
  onDefeat(loser: Player, winner: FieldObject): void
}

/** The largest coordinates of objects, in map units. */
const [MAX_X, MAX_Y] = [12_440, 4940]
/** The number of monsters on a battlefield. At first, half of them are where the bots are. */
const MONSTERS = 40
/** Object ids of monsters start here. */
const FIRST_MONSTER = 1_000_000
/** Object ids of holy objects start here. */
const FIRST_HOLY = 2_000_000
/** The hit points that a holy object loses when its guard is defeated. */
const HOLY_HIT = 500
/** The size of the area in which bots arrive and walk around. */
const [WIDE, HIGH] = [4200, 2600]
/** Each second, one of this many idle bots starts an action. */
const IDLE_BOTS = 5
/** Seconds that a fight between bots takes. */
const FIGHT = 9
/** Seconds until a defeated monster is replaced. */
const MONSTER_RETURN = 25
/** Seconds until a defeated bot leaves. Clients that fight automatically wait for it. */
const BOT_REST = 3
/** Seconds from then until the bot arrives elsewhere. */
const BOT_RETURN = 2
/** Seconds until a captured holy object is replaced. */
const HOLY_RETURN = 900
/** Seconds after the end of a fight until it is settled without the client's report. */
const REPORT_TIMEOUT = 12
/** Hit points that players regain between fights, every `RECOVERY_INTERVAL` seconds. */
const RECOVERY = 500
const RECOVERY_INTERVAL = 5
/** Seconds after a fight during which bots don't attack the player. */
const PEACE = 45

/** One map of a realm during a war, with all objects on it. It walks players, and decides their fights. */
export class Battlefield {
  readonly all = new Map<number, FieldObject>()
  /** Players whose clients show the battle map. */
  readonly here = new Set<Player>()
  /** Players whose clients show the landing map. */
  readonly choosing = new Set<Player>()
  /** Fights that clients show, by the attacker. `since`: the start in server seconds. */
  readonly #fights = new Map<FieldObject, { fight: WarFight; other: FieldObject; since: number }>()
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
    for (let i = 0; i < MONSTERS; i++) this.#addMonster(i % 2 ? this.randomPlace() : anywhere())
  }

  objectOf(player: Player): FieldObject | undefined {
    return this.all.get(player.id)
  }

  /** Adds a player, by default near the fights. Does nothing if the player is still on the battlefield. */
  enter(player: Player, place: Pos | undefined): void {
    this.callBots(player)
    this.#peaceUntil.set(player, this.world.seconds() + PEACE / 3)
    if (this.all.has(player.id)) return
    const pos = this.nearestFree(place ?? this.randomPlace())
    const speed = this.referee.speedOf(player)
    const added = this.#place({ id: player.id, kind: SceneObjType.Player, player, pos, speed })
    this.#sendAll("scene.scene_obj_add_s2c", { scene_obj_list: [this.infoOf(added)] }, player)
  }

  /** Stops sending updates to a player. The character stays on the battlefield. */
  removeViewer(player: Player): void {
    this.here.delete(player)
    this.choosing.delete(player)
  }

  leave(player: Player): void {
    this.removeViewer(player)
    // A player can't escape defeat by leaving.
    this.settleFights(player)
    const object = this.all.get(player.id)
    if (object) this.#remove(object)
    if (!this.here.size && !this.choosing.size) this.#dismissBots()
  }

  /** Sends all objects, and the player's current fight. */
  sendTo(player: Player): void {
    player.send("scene.scene_obj_static_s2c", {
      scene_obj_list: [...this.all.values()].map(object => this.infoOf(object)),
    })
    const object = this.objectOf(player)
    const running = [...this.#fights].find(([one, { other }]) => one === object || other === object)
    if (running) this.#announce(player, running[1])
  }

  /** Carries out a movement order of a player. */
  order(player: Player, { type, pos, target_id }: SceneMove): void {
    const object = this.objectOf(player)
    if (!object || object.state !== SceneObjState.Normal) return
    if (type === MoveOrder.Attack) {
      const target = this.all.get(target_id)
      if (target && this.#canAttack(object, target)) this.#attack(object, target)
      else if (target) refuseIfBusy(player, target)
    } else if (pos) {
      object.target = undefined
      this.#walk(object, this.nearestFree(pos, this.placeOf(object)), type)
    }
  }

  /** Applies the results of a player's fights, after the client has shown them. */
  settleFights(player: Player): void {
    const object = this.objectOf(player)
    for (const [one, { other }] of this.#fights) if (one === object || other === object) this.#settle(one)
  }

  /** `place`: where to revive; by default on the spot. */
  revive(object: FieldObject, place?: Pos): void {
    if (place) {
      object.pos = this.nearestFree(place)
      this.#sendAll("scene.scene_obj_move_s2c", { obj_id: object.id, pos: object.pos, speed: object.speed })
    }
    object.hp = WHOLE
    this.#set(object, SceneObjState.Normal)
  }

  setSpeed(object: FieldObject, speed: number): void {
    object.speed = speed
    this.#sendChange(object, [[SceneObjUpdateElem.Speed, speed]])
  }

  everySecond(): void {
    const now = this.world.seconds()
    if (now === this.#second) return
    this.#second = now
    for (const [one, { fight, since }] of this.#fights)
      if (now > since + fight.seconds + REPORT_TIMEOUT) this.#settle(one)
    for (const object of this.all.values()) {
      if (object.target && this.#isNear(object, object.target)) this.#startFight(object, object.target)
      if (!object.until || object.until > now || this.#isWatched(object)) continue
      object.until = 0
      // Players revive on request.
      if (object.player instanceof Bot && object.state === SceneObjState.Dead) this.#replaceBot(object)
      else if (object.kind === SceneObjType.Monster || object.player instanceof Bot) this.revive(object)
    }
    for (const object of this.all.values()) {
      if (!object.player || object.state !== SceneObjState.Normal) continue
      if (now % RECOVERY_INTERVAL === 0 && object.hp < WHOLE) {
        object.hp = Math.min(object.hp + RECOVERY, WHOLE)
        this.#sendChange(object, [[SceneObjUpdateElem.Hp, object.hp]])
      }
      if (object.player instanceof Bot && Math.random() * IDLE_BOTS < 1) this.#act(object)
    }
  }

  /** Returns the current position of an object, also while it walks. */
  placeOf({ pos, way, speed }: FieldObject): Pos {
    if (!way) return pos
    const length = Math.hypot(way.to.x - way.from.x, way.to.y - way.from.y)
    const share = Math.min(1, ((this.world.now() - way.since) / 1000) * (speed / (length || 1)))
    return {
      x: Math.round(way.from.x + (way.to.x - way.from.x) * share),
      y: Math.round(way.from.y + (way.to.y - way.from.y) * share),
    }
  }

  /** Returns the nearest point on the land and outside the holy objects. `from`: where the walk there starts. */
  nearestFree({ x, y }: Pos, from?: Pos): Pos {
    for (const { kind, pos } of this.all.values()) {
      if (kind !== SceneObjType.Holy || Math.hypot(pos.x - x, pos.y - y) >= HOLY_RADIUS) continue
      const [dx, dy] = from ? [from.x - pos.x, from.y - pos.y] : [x - pos.x || 1, y - pos.y]
      const share = (HOLY_RADIUS + 5) / (Math.hypot(dx, dy) || 1)
      return { x: Math.round(pos.x + dx * share), y: Math.round(pos.y + dy * share) }
    }
    return {
      x: Math.round(FixMath.clamp(x, -MAX_X, MAX_X)),
      y: Math.round(FixMath.clamp(y, -MAX_Y, MAX_Y)),
    }
  }

  infoOf(object: FieldObject): SceneObj {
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
      revive_count: restIndex(deaths),
    }
    return { ...info, role }
  }

  /** Whether the object takes part in a fight that a client shows. */
  #isWatched(object: FieldObject): boolean {
    return [...this.#fights].some(([one, { other }]) => one === object || other === object)
  }

  #place(object: Pick<FieldObject, "id" | "kind" | "pos"> & Partial<FieldObject>): FieldObject {
    const placed: FieldObject = { hp: WHOLE, state: SceneObjState.Normal, speed: 0, deaths: 0, until: 0, ...object }
    this.all.set(placed.id, placed)
    return placed
  }

  #remove(object: FieldObject): void {
    this.#fights.delete(object)
    this.all.delete(object.id)
    this.#sendAll("scene.scene_obj_del_s2c", { list: [{ list: [object.id] }] })
  }

  /** Returns the seconds for which a defeated object stays on the ground. */
  #restOf({ player, deaths }: FieldObject): number {
    if (!player) return 0
    if (player instanceof Bot) return BOT_REST
    return this.referee.restOf(player, deaths - 1, player.saved.server_id === this.server)
  }

  /** Lets a defeated bot leave and arrive at another place, so that clients don't keep it as their target. */
  #replaceBot(object: FieldObject): void {
    const { id, kind, player, speed } = object
    this.#remove(object)
    this.world.after(BOT_RETURN, () => {
      if (this.here.size || this.choosing.size)
        this.#sendNew(this.#place({ id, kind, player, speed, pos: this.nearestFree(this.randomPlace()) }))
      else botsOnFields(this.world).delete(id)
    })
  }

  /** Removes all bots, so that other battlefields can use them. */
  #dismissBots(): void {
    for (const { id, player } of this.all.values()) {
      if (!(player instanceof Bot)) continue
      this.all.delete(id)
      botsOnFields(this.world).delete(id)
    }
  }

  #addMonster(place: Pos): FieldObject {
    const kinds = monsters.filter(({ scene }) => scene === this.scene)
    const pos = this.nearestFree(place)
    return this.#place({ id: ++this.#lastMonster, kind: SceneObjType.Monster, monster: pickOne(kinds).id, pos })
  }

  /** Adds the bots of all realms that are on no other battlefield. */
  callBots(player: Player): void {
    const { people } = this.world
    const isFree = (bot: Bot) => !this.all.has(bot.id) && !botsOnFields(this.world).has(bot.id)
    const allies = people.bots.filter(({ saved }) => saved.server_id === player.saved.server_id).slice(-14)
    const others = people.strangers
    for (const [i, bot] of [...allies, ...others].filter(isFree).entries()) {
      if (others.includes(bot)) trainTo(bot, player.power * (0.4 + 0.08 * (i % 8)))
      botsOnFields(this.world).add(bot.id)
      const pos = this.nearestFree(this.randomPlace())
      this.#place({
        id: bot.id,
        kind: SceneObjType.Player,
        player: bot,
        pos,
        speed: this.referee.speedOf(bot),
      })
    }
  }

  /** Returns a random point south of the holy object in the middle. */
  randomPlace(): Pos {
    return { x: Math.round((Math.random() - 0.5) * 2 * WIDE), y: Math.round(-900 - Math.random() * HIGH) }
  }

  /** Lets a bot attack an object nearby, or walk on. */
  #act(object: FieldObject): void {
    const own = this.placeOf(object)
    const near = [...this.all.values()].filter(other => {
      const { x, y } = this.placeOf(other)
      return other !== object && this.#canAttack(object, other) && Math.hypot(x - own.x, y - own.y) < 1200
    })
    const targets = near.filter(other => other.kind !== SceneObjType.Holy && !this.#isSpared(other))
    if (targets.length && Math.random() < 0.4) this.#attack(object, pickOne(targets))
    else if (!object.way || this.#hasArrived(object))
      this.#walk(object, this.nearestFree(this.randomPlace(), own), MoveOrder.Walk)
  }

  /** Whether bots don't attack this object, because a player has just arrived or fought. */
  #isSpared({ player }: FieldObject): boolean {
    return !!player && !(player instanceof Bot) && this.world.seconds() < (this.#peaceUntil.get(player) ?? 0)
  }

  /** Whether an object can attack another one. */
  #canAttack(one: FieldObject, other: FieldObject): boolean {
    if (other.state !== SceneObjState.Normal) return false
    const server = one.player?.saved.server_id
    if (other.kind === SceneObjType.Holy) return server !== this.server
    return other.kind === SceneObjType.Monster || other.player?.saved.server_id !== server
  }

  #walk(object: FieldObject, to: Pos, type: MoveOrder): void {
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

  /** Starts the fight, or a walk to the target. */
  #attack(object: FieldObject, target: FieldObject): void {
    object.target = target
    if (this.#isNear(object, target)) this.#startFight(object, target)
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

  #hasArrived(object: FieldObject): boolean {
    const { x, y } = this.placeOf(object)
    return !object.way || (x === object.way.to.x && y === object.way.to.y)
  }

  /** Whether the target is within reach. */
  #isNear(object: FieldObject, target: FieldObject): boolean {
    const [own, other] = [this.placeOf(object), this.placeOf(target)]
    const reach = target.kind === SceneObjType.Holy ? HOLY_RADIUS + 60 : this.referee.reachOf(object.player!)
    return Math.hypot(own.x - other.x, own.y - other.y) <= reach
  }

  /** Starts a fight. If no client shows it, chance decides. */
  #startFight(object: FieldObject, target: FieldObject): void {
    object.target = undefined
    if (object.state !== SceneObjState.Normal) return
    if (!this.#canAttack(object, target)) {
      refuseIfBusy(object.player!, target)
      return
    }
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
    // Several players can attack a holy object at once.
    if (target.kind !== SceneObjType.Holy) this.#set(target, SceneObjState.Battle)
    for (const { player } of [object, target])
      if (player && this.here.has(player)) this.#announce(player, this.#fights.get(object)!)
  }

  #decide(object: FieldObject, target: FieldObject): WarFight {
    const snapshot = ({ player, hp }: FieldObject) => ({
      ...snapshotOf(player!),
      ext: [{ k: FighterExt.HealthShare, v: hp }],
    })
    if (target.player) return decideWarFight(this.world, [snapshot(object), snapshot(target)])
    // The guard of a holy object is the last monster of the map.
    const id = target.monster ?? monsters.findLast(({ scene }) => scene === this.scene)!.id
    return decideWarFight(this.world, [snapshot(object)], { id, attr_list: [], hp: 0 })
  }

  #announce(player: Player, { fight, since }: { fight: WarFight; since: number }): void {
    const { type, id, random_seed, roles } = fight
    const pass_sec = this.world.seconds() - since
    player.send("scene.scene_battle_s2c", { type, id, random_seed, pass_sec, roles, monsters: fight.monsters })
  }

  /** Applies the result of a fight that clients have shown. */
  #settle(object: FieldObject): void {
    const { fight, other } = this.#fights.get(object)!
    this.#fights.delete(object)
    for (const { player } of [object, other]) if (player) this.#peaceUntil.set(player, this.world.seconds() + PEACE)
    if (fight.isWon) this.#end(object, other, fight.hp)
    else this.#end(other, object, other.kind === SceneObjType.Holy ? other.hp : fight.otherHp)
  }

  /** `hp`: what the winner has left. */
  #end(winner: FieldObject, loser: FieldObject, hp: number): void {
    const now = this.world.seconds()
    const present = [winner, loser].filter(object => this.all.get(object.id) === object)
    if (present.length < 2) {
      for (const object of present) this.#set(object, SceneObjState.Normal)
      // If another player captured the holy object during the fight, the victory over its guard still counts.
      if (loser.kind === SceneObjType.Holy && winner.player && present.includes(winner))
        this.referee.onVictory(winner.player, { ...loser, hp: HOLY_HIT }, this)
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
      this.#set(loser, SceneObjState.Dead, now + this.#restOf(loser))
    }
    if (winner.player) this.referee.onVictory(winner.player, loser, this)
    if (loser.player) this.referee.onDefeat(loser.player, winner)
    if (loser.player || loser.hp > 0) return
    // Heroes who are still on their way to it can't fight it any more.
    loser.state = SceneObjState.Dead
    this.#remove(loser)
    const { id, kind, pos } = loser
    // Automatic fights only search near the hero, so monsters return to the area in which the bots fight.
    if (kind === SceneObjType.Monster)
      this.world.after(MONSTER_RETURN, () => this.#sendNew(this.#addMonster(this.randomPlace())))
    else this.world.after(HOLY_RETURN, () => this.#sendNew(this.#place({ id, kind, pos })))
  }

  #sendNew(object: FieldObject): void {
    this.#sendAll("scene.scene_obj_add_s2c", { scene_obj_list: [this.infoOf(object)] })
  }

  /** `until`: the end of the state, in server seconds; 0: no end. */
  #set(object: FieldObject, state: SceneObjState, until = 0): void {
    object.state = state
    object.until = until
    this.#sendChange(object, [
      [SceneObjUpdateElem.Hp, object.hp],
      [SceneObjUpdateElem.ReviveTime, until],
      [SceneObjUpdateElem.ReviveNum, restIndex(object.deaths)],
      [SceneObjUpdateElem.State, state],
    ])
  }

  #sendChange({ id }: FieldObject, changes: readonly (readonly [key: SceneObjUpdateElem, val: number])[]): void {
    const update_list = changes.map(([key, val]) => ({ key, val }))
    this.#sendAll("scene.scene_obj_update_elem_s2c", { obj_id: id, update_list })
  }

  #sendAll<K extends keyof Messages & `scene.${string}_s2c`>(name: K, body: Messages[K], except?: Player): void {
    this.world.broadcast(
      name,
      body,
      [...this.here, ...this.choosing].filter(player => player !== except),
    )
  }
}

function anywhere(): Pos {
  return { x: (Math.random() - 0.5) * 2 * MAX_X, y: (Math.random() - 0.5) * 2 * MAX_Y }
}

/** Tells a player that the target of an attack is fighting or defeated. */
function refuseIfBusy(player: Player, { state }: FieldObject): void {
  if (state === SceneObjState.Battle) refuseWith(player, Texts.OpponentIsFighting)
  else if (state === SceneObjState.Dead) refuseWith(player, Texts.OpponentAlreadyBeaten)
}

/** Trains a bot until it has about a given power, so that it is a suitable opponent. */
function trainTo(bot: Bot, power: number): void {
  // A level adds about 6.2 percent. Each round takes 70 percent of the estimated levels, to avoid too much power.
  for (let round = 0; round < 4 && bot.power < power * 0.9; round++) {
    const levels = Math.log(power / bot.power) / Math.log(1.062)
    for (let i = 0; i < Math.ceil(levels * 0.7); i++) if (!bot.train()) return
  }
}

/** The ids of the bots that are on a battlefield. */
const botIds = new WeakMap<World, Set<number>>()

function botsOnFields(world: World): Set<number> {
  return getOrAdd(botIds, world, () => new Set())
}
