import { Goods } from "../../build/generated/goods"
import { FixMath } from "../../src/base/FixMath"
import { MINUTE } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { COIN, LORE, ParkKind } from "../../src/config/contract/parking"
import { pickOne, seededDraw } from "../chance"
import { type GoodsPair, summed } from "../economy"
import { roadGold } from "../features/mainChapter"
import type { Player } from "../Player"
import type { World } from "../World"

/** The owner id of the public car park. */
export const PUBLIC_OWNER = 1

/** The time after which a parked mount earns no more, in seconds. */
export const LIMIT = ConfigGlobal.park_time_limit * MINUTE

/** A parked mount. Times are in server seconds. */
export interface Stay {
  type: ParkKind
  /** The id of the car park's owner. */
  master: number
  pos: number
  owner: number
  mount: number
  start: number
  /** The share of the coins that the car park's owner receives, in percent. */
  tax: number
  /** Whether the car park's owner defends the mount. */
  isGuarded: boolean
  /** Minutes of full income. After them the mount earns less until midnight. */
  fresh: number
  /** Stolen coins. */
  stolen: number
  /** The defender's health in ten-thousandths. */
  health: number
  /** The number of recent robberies, until `beatenUntil`. */
  beaten: number
  beatenUntil: number
  safeUntil: number
}

interface Stables {
  stays: Stay[]
  /** When bots last arrived in a car park, by `"type owner"`. */
  visited: Record<string, number>
}

/** A find of gold is worth as much as this time on the road, in minutes. */
const ROAD_MINUTES = 10
/** The smallest find of gold. */
const LEAST_GOLD = 5000
/** The sizes of other finds, by goods id. The default is 1. */
const finds: Readonly<Record<number, number>> = {
  [Goods.Box]: 2,
  [Goods.Oats]: 3,
  [Goods.Horseshoe]: 1,
}
/** The chance to find an item per hour, without bonuses. */
const LUCK = 0.5

export function stablesIn(world: World): Stables {
  return world.store.shared<Stables>("parking", () => ({ stays: [], visited: {} }))
}

/** Returns the mounts in a car park; in the public one on all floors. */
export function staysIn(world: World, type: ParkKind, master: number): Stay[] {
  return stablesIn(world).stays.filter(stay => stay.type === type && stay.master === master)
}

export function staysOf({ world, id }: Player): Stay[] {
  return stablesIn(world).stays.filter(({ owner }) => owner === id)
}

export function floorOf(pos: number): number {
  return Math.ceil(pos / ConfigGlobal.park_public_each_num)
}

export function secondsOf(world: World, { start }: Stay): number {
  return FixMath.clamp(world.seconds() - start, 0, LIMIT)
}

export interface Bonus {
  coin: number
  exp: number
  spec: number
}

/** Returns the income bonuses of a car park, in ten-thousandths. */
export function bonusOf(world: World, type: ParkKind, master: number): Bonus {
  const bonus: Bonus = { coin: 0, exp: 0, spec: 0 }
  const add = (pairs: readonly (readonly (string | number)[])[]) => {
    for (const [kind, value] of pairs) if (String(kind) in bonus) bonus[kind as keyof Bonus] += Number(value)
  }
  if (type === ParkKind.Public) add(ConfigGlobal.park_public_buff)
  else
    for (const [id, level] of Object.entries(world.people.find(master)?.data("parking").skins ?? {}))
      add(world.tables.Parking_design.getDataByKeys("id", +id, "level", level)?.effect ?? [])
  return bonus
}

/**
 * Returns the current income per minute, which is reduced after `fresh` minutes until midnight. Bonuses add fractions.
 */
export function currentRatesOf(world: World, stay: Stay): [coins: number, lore: number] {
  const seconds = secondsOf(world, stay)
  if (seconds === LIMIT) return [0, 0]
  const [coins, lore] = ratesOf(world, stay)
  const isReduced = seconds >= stay.fresh * MINUTE && world.day(stay.start) === world.day()
  const share = isReduced ? 1 - ConfigGlobal.park_mount_limit_rate / 100 : 1
  return [coins * share, lore * share]
}

/** Returns the income per minute before it is reduced. Bonuses add fractions. */
function ratesOf(world: World, stay: Stay): [coins: number, lore: number] {
  const { coin, exp } = bonusOf(world, stay.type, stay.master)
  const car = world.people.find(stay.owner)?.data("parking").cars[stay.mount] ?? 0
  const rate = levelOf(world, stay.mount, car)?.rate ?? 0
  const lore = ConfigGlobal.park_exp_rate[0][1]
  return [rate * (1 + coin / WHOLE), lore * (1 + exp / WHOLE)]
}

/** Returns the row of a mount's parking level. */
export function levelOf(world: World, mount: number, experience: number) {
  return world.tables.Parking_mount.getDataByList("id", mount)?.findLast(({ expend }) => expend <= experience)
}

/** Returns the earnings so far, without the stolen coins. */
export function earningsOf(world: World, stay: Stay): GoodsPair[] {
  const minutes = Math.floor(secondsOf(world, stay) / MINUTE)
  const midnight = world.midnight(world.day(stay.start) - world.day() + 1)
  const minutesOfFirstDay = Math.min(minutes, Math.floor((midnight - stay.start) / MINUTE))
  const reduced = Math.max(minutesOfFirstDay - stay.fresh, 0)
  const paid = minutes - (reduced * ConfigGlobal.park_mount_limit_rate) / 100
  const [coins, lore] = ratesOf(world, stay)
  return summed([
    [COIN, Math.max(Math.round(coins * paid) - stay.stolen, 0)],
    [LORE, Math.round(lore * paid)],
    ...findsOf(world, stay, Math.floor(minutes / 60)),
  ]).filter(([, count]) => count)
}

/** Returns the found items: one chance per hour. The seed keeps the result the same for each call. */
function findsOf(world: World, stay: Stay, hours: number): GoodsPair[] {
  const draw = seededDraw(`${stay.owner} ${stay.mount} ${stay.start}`)
  const { spec } = bonusOf(world, stay.type, stay.master)
  const things = levelOf(world, stay.mount, 0)?.drop_show ?? []
  const countOf = (thing: number) => (thing === Goods.Gold ? goldFor(world, stay) : (finds[thing] ?? 1))
  return Array.from({ length: hours }, () => [draw(), pickOne(things, draw)] as const).flatMap(([luck, thing]) =>
    luck < LUCK * (1 + spec / WHOLE) ? [[thing, countOf(thing)]] : [],
  )
}

/** Returns the size of a find of gold. */
function goldFor(world: World, { owner }: Stay): number {
  const player = world.people.find(owner)
  return Math.max(LEAST_GOLD, player ? ROAD_MINUTES * roadGold(player) : 0)
}
