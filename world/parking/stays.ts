import { MINUTE } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { COIN, LORE, ParkKind } from "../../src/config/contract/parking"
import { pickOne, seededDraw } from "../chance"
import { type GoodsPair, summed } from "../economy"
import type { Player } from "../Player"
import type { World } from "../World"

export const PUBLIC = 1

/** Nobody earns for longer, in seconds. */
export const LIMIT = ConfigGlobal.park_time_limit * MINUTE
/** Some things are counted in parts of this many. */
export const WHOLE = 10_000

/** A mount that stands somewhere. */
export interface Stay {
  type: ParkKind
  /** Whose yard it is. */
  master: number
  pos: number
  owner: number
  mount: number
  start: number
  /** The share of its coins that goes to the yard's owner, in percent. */
  tax: number
  /** The yard's owner fights for it. */
  isGuarded: boolean
  /** Minutes until it is tired for today and earns less. */
  fresh: number
  stolen: number
  /** What its guard has left, of `WHOLE`. */
  health: number
  beaten: number
  beatenUntil: number
  safeUntil: number
}

interface Stables {
  stays: Stay[]
  /** When each yard was last looked after, by its key. */
  visited: Record<string, number>
}

/** What is found in an hour, and how often. */
const finds: Readonly<Record<number, number>> = { 1: 5000, 1001: 2, 1008: 3, 1025: 1 }
const LUCK = 0.5

export function stablesIn(world: World): Stables {
  return world.store.shared<Stables>("parking", () => ({ stays: [], visited: {} }))
}

/** The mounts in a yard; in a public one on all floors. */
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
  return Math.min(Math.max(world.seconds() - start, 0), LIMIT)
}

export interface Bonus {
  coin: number
  exp: number
  spec: number
}

/** What a yard adds, in parts of 10000. */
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

/** Coins and lore a minute. */
export function ratesOf(world: World, stay: Stay): [coins: number, lore: number] {
  const { coin, exp } = bonusOf(world, stay.type, stay.master)
  const car = world.people.find(stay.owner)?.data("parking").cars[stay.mount] ?? 0
  const rate = levelOf(world, stay.mount, car)?.rate ?? 0
  const lore = ConfigGlobal.park_exp_rate[0]![1]!
  return [Math.round(rate * (1 + coin / WHOLE)), Math.round(lore * (1 + exp / WHOLE))]
}

/** The level that a mount has as a car, by its experience. */
export function levelOf(world: World, mount: number, experience: number) {
  return world.tables.Parking_mount.getDataByList("id", mount)?.findLast(({ expend }) => expend <= experience)
}

/** What it has earned so far, the robbers' part taken off. */
export function earningsOf(world: World, stay: Stay): GoodsPair[] {
  const minutes = Math.floor(secondsOf(world, stay) / MINUTE)
  const tired = Math.max(minutes - stay.fresh, 0)
  const paid = minutes - (tired * ConfigGlobal.park_mount_limit_rate) / 100
  const [coins, lore] = ratesOf(world, stay)
  return summed([
    [COIN, Math.max(Math.floor(coins * paid) - stay.stolen, 0)],
    [LORE, Math.floor(lore * paid)],
    ...findsOf(world, stay, Math.floor(minutes / 60)),
  ]).filter(([, count]) => count)
}

/** One chance an hour, which comes out the same whenever somebody looks. */
function findsOf(world: World, stay: Stay, hours: number): GoodsPair[] {
  const draw = seededDraw(`${stay.owner} ${stay.mount} ${stay.start}`)
  const { spec } = bonusOf(world, stay.type, stay.master)
  const things = levelOf(world, stay.mount, 0)?.drop_show ?? []
  return Array.from({ length: hours }, () => [draw(), pickOne(things, draw)] as const).flatMap(([luck, thing]) =>
    luck < LUCK * (1 + spec / WHOLE) ? [[thing, finds[thing] ?? 1]] : [],
  )
}
