import { HOUR, MINUTE } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ParkKind } from "../../src/config/contract/parking"
import { type Draw, pickOne, seededDraw, shuffled } from "../chance"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { floorOf, LIMIT, PUBLIC_OWNER, type Stay, stablesIn, staysIn, staysOf } from "./stays"

/** The maximum number of bots in a private car park. The other spots stay free for players. */
const MAX_IN_PARK = 2
/** The maximum number of bots on a public floor. */
const MAX_ON_FLOOR = 7
/** Seconds that bots stay after the time limit. */
const EXTRA_TIME = 70 * MINUTE
/** The minimum time between two arrivals, in seconds. */
const PAUSE = 20 * MINUTE
/** The first id of the `found` mounts in `content/mounts`. */
const FOUND = 101
/** The number of `found` mounts. */
const FOUND_COUNT = 3

/** Catches up on the bots that have parked and left since the last call. `leave` ends a parking. */
export function updateBots(world: World, type: ParkKind, master: number, leave: (stay: Stay) => void): void {
  const now = world.seconds()
  for (const stay of staysIn(world, type, master))
    if (now - stay.start > LIMIT + EXTRA_TIME && world.people.find(stay.owner) instanceof Bot) leave(stay)

  const { visited } = stablesIn(world)
  const key = `${type} ${master}`
  const since = visited[key] ?? 0
  if (now - since < PAUSE) return
  visited[key] = now
  const draw = seededDraw(`${key} ${now}`)
  if (type === ParkKind.Private) {
    const host = world.people.find(master)
    if (host) fillPark(world, host, draw, since)
  } else for (let floor = 1; floor <= ConfigGlobal.park_public_num; floor++) fillFloor(world, floor, draw, since)
}

function fillPark(world: World, host: Player, draw: Draw, since: number): void {
  const stays = staysIn(world, ParkKind.Private, host.id)
  const free = range(1, ConfigGlobal.park_num).filter(pos => !stays.some(stay => stay.pos === pos))
  const parkedBots = stays.filter(({ owner }) => world.people.find(owner) instanceof Bot)
  const room = Math.min(MAX_IN_PARK - parkedBots.length, free.length - 1)
  const guests = world.people.near(
    host,
    12,
    member => member !== host && !stays.some(({ owner }) => owner === member.id) && freeMountsOf(member).length > 0,
  )
  const { tax } = host.data("parking")
  for (const [i, guest] of shuffled(guests, draw).slice(0, Math.max(room, 0)).entries())
    parkBot(
      guest,
      ParkKind.Private,
      host.id,
      free[(i * 2 + 1) % free.length]!,
      draw,
      since,
      tax.is_open ? tax.protect_ratio : 0,
    )
  // In a new car park, one mount has already reached the time limit and can be sent home.
  const first = staysIn(world, ParkKind.Private, host.id).find(({ owner }) => owner !== host.id)
  if (!since && first && !(host instanceof Bot)) first.start = world.seconds() - LIMIT - MINUTE
}

/** Parks bots on a public floor. Higher floors have stronger bots. */
function fillFloor(world: World, floor: number, draw: Draw, since: number): void {
  const { park_public_each_num: size, park_public_num: floors } = ConfigGlobal
  const all = staysIn(world, ParkKind.Public, PUBLIC_OWNER)
  const free = range(size * (floor - 1) + 1, size).filter(pos => !all.some(stay => stay.pos === pos))
  const room = MAX_ON_FLOOR - all.filter(({ pos }) => floorOf(pos) === floor).length
  const { bots } = world.people
  const guests = bots.filter(
    ({ id, number }) =>
      Math.floor((number * floors) / bots.length) === floor - 1 && !all.some(({ owner }) => owner === id),
  )
  const places = shuffled(free, draw)
  for (const [i, guest] of shuffled(guests, draw).slice(0, Math.max(room, 0)).entries())
    parkBot(guest, ParkKind.Public, PUBLIC_OWNER, places[i]!, draw, since)
}

/** Parks one of the bot's free mounts. `since`: the earliest start, in server seconds. */
function parkBot(guest: Bot, type: ParkKind, master: number, pos: number, draw: Draw, since: number, tax = 0): void {
  const { world } = guest
  const now = world.seconds()
  const free = freeMountsOf(guest)
  if (!free.length) return
  const earliest = Math.max(since, now - LIMIT)
  const start = Math.floor(now - draw() * (now - earliest))
  stablesIn(world).stays.push(newStay({ type, master, pos, owner: guest.id, mount: pickOne(free, draw), start, tax }))
}

/** Returns the ids of the bot's mounts that aren't parked. */
function freeMountsOf(bot: Bot): number[] {
  const parked = staysOf(bot).map(({ mount }) => mount)
  const tamed = range(1, Math.max(bot.data("mount").use, 1))
  return [...tamed, ...range(FOUND, FOUND_COUNT)].filter(mount => !parked.includes(mount))
}

export function newStay(stay: Pick<Stay, "type" | "master" | "pos" | "owner" | "mount" | "start" | "tax">): Stay {
  return {
    ...stay,
    isGuarded: false,
    fresh: ConfigGlobal.park_mount_limit_time,
    stolen: 0,
    health: WHOLE,
    beaten: 0,
    beatenUntil: 0,
    safeUntil: stay.tax ? stay.start + 2 * HOUR : 0,
  }
}

function range(from: number, count: number): number[] {
  return Array.from({ length: count }, (_, i) => from + i)
}
