/*
 * Turns parking data into the shapes of the game's messages. The builders read stays and
 * `player.data("parking")`, and work out rates, earnings and levels at each call, so a result
 * describes the moment of that call. `spaceOf` shows a stay to visitors and `carOf` shows it to
 * the owner; both take the robbery count from `beatenNow`, so they agree on when it runs out.
 * `sendCars` and `sendUnread` also send what they build, so call them after the change they should
 * show.
 */
import type { ParkCar, ParkSkin, ParkSpace, ParkSummary } from "../../build/generated/messages"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { RoleRedPointSystemEnum } from "../../src/config/contract/character"
import { UNSEEN } from "../../src/config/contract/fights"
import { CarExt, COIN, ParkKind, SpaceExt } from "../../src/config/contract/parking"
import { ParkingRed } from "../../src/config/contract/redDots"
import { figureOf, publicInfoOf } from "../character"
import { rewardsOf } from "../economy"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import type { World } from "../World"
import {
  bonusOf,
  currentRatesOf,
  earningsOf,
  floorOf,
  LIMIT,
  levelOf,
  PUBLIC_OWNER,
  type Stay,
  secondsOf,
  staysIn,
  staysOf,
} from "./stays"

/** Returns a parked mount as visitors of the car park see it. */
export function spaceOf(world: World, stay: Stay): ParkSpace {
  // The stay's owner must be found, be it a player or a bot: the name and figure below are read
  // from it without a check.
  const owner = world.people.find(stay.owner)!
  const [coins] = currentRatesOf(world, stay)
  return {
    pos: stay.pos,
    role_id: stay.owner,
    mount_id: stay.mount,
    start_time: stay.start,
    car_master_name: owner.saved.name,
    figure: figureOf(owner),
    info_list: publicInfoOf(owner, owner.power),
    ext: pairsOf({
      [SpaceExt.health]: stay.health,
      [SpaceExt.maxHealth]: WHOLE,
      [SpaceExt.canSendHome]: Number(stay.type === ParkKind.Private && secondsOf(world, stay) >= LIMIT),
      [SpaceExt.coinRate]: Math.round(coins),
      [SpaceExt.beaten]: beatenNow(world, stay),
      [SpaceExt.beatenUntil]: beatenNow(world, stay) && stay.beatenUntil,
      [SpaceExt.coins]: earningsOf(world, stay).find(([gtid]) => gtid === COIN)?.[1] ?? 0,
      [SpaceExt.safeUntil]: stay.safeUntil,
    }),
  }
}

/** Returns the number of recent robberies, which weaken the defender. */
export function beatenNow(world: World, { beaten, beatenUntil }: Stay): number {
  // The stored count isn't cleared when its time runs out, so read it through this function. With
  // `beaten` 3 and `beatenUntil` 1000, the result is 3 at second 999 and 0 from second 1000.
  return beatenUntil > world.seconds() ? beaten : 0
}

/**
 * Sends the whole list, not just the changed mount. Without a session nothing is built or sent, so
 * this can be called for a player who is offline.
 */
export function sendCars(player: Player): void {
  if (player.session) player.send("car_park.car_park_car_info_s2c", { car_list: carsOf(player) })
}

/**
 * Keeping the rows of level 1 lists a mount once, even if the table has a row for each of its
 * levels. Mounts that aren't parked or have no experience are included.
 */
function carsOf(player: Player): ParkCar[] {
  const { world } = player
  const mounts = world.tables.Parking_mount.rows.filter(({ level }) => level === 1).map(({ id }) => id)
  return mounts.map(mount => carOf(player, mount))
}

/**
 * Also works for a mount that isn't parked: the parking fields are then 0 or empty, while level,
 * experience and minutes are still filled in.
 */
export function carOf(player: Player, mount: number): ParkCar {
  const { world } = player
  const { cars, minutes } = player.data("parking")
  const experience = cars[mount] ?? 0
  const stay = staysOf(player).find(stay => stay.mount === mount)
  // The guard of a guarded stay is the master of the car park, the same one who fights in `rob`.
  // Otherwise this is falsy and `info_list` stays empty.
  const guard = stay?.isGuarded && world.people.find(stay.master)
  const [coins = 0, lore = 0] = stay ? currentRatesOf(world, stay) : []
  const beaten = stay ? beatenNow(world, stay) : 0
  return {
    mount_id: mount,
    car_lev: levelOf(world, mount, experience)?.level ?? 1,
    car_exp: experience,
    minute: minutes[mount] ?? 0,
    parking_data: {
      type: stay?.type ?? 0,
      master_id: stay?.master ?? 0,
      pos: stay?.pos ?? 0,
      start_time: stay?.start ?? 0,
      reward_list: stay ? rewardsOf(earningsOf(world, stay)) : [],
      ext: stay
        ? pairsOf({
            [CarExt.health]: stay.health,
            [CarExt.maxHealth]: WHOLE,
            [CarExt.coinRate]: Math.round(coins),
            [CarExt.loreRate]: Math.round(lore),
            [CarExt.beaten]: beaten,
            [CarExt.beatenUntil]: beaten && stay.beatenUntil,
            [CarExt.safeUntil]: stay.safeUntil,
          })
        : [],
      protect_ratio: Number(!!stay?.tax),
      is_replace: Number(!!stay?.isGuarded),
      info_list: guard ? publicInfoOf(guard, guard.power) : { kv: [], ks: [] },
    },
  }
}

/**
 * `worn` holds skins by position, so the position is found by searching for the skin. With `worn`
 * `{ 2: 7 }`, skin 7 gets `pos` 2 and an owned skin that isn't worn gets 0.
 */
export function skinsOf(player: Player): ParkSkin[] {
  const { skins, worn } = player.data("parking")
  return Object.entries(skins).map(([id, level]) => ({
    skin_id: +id,
    skin_lev: level,
    pos: Number(Object.entries(worn).find(([, skin]) => skin === +id)?.[0] ?? 0),
  }))
}

/** Returns the row of a player's car park in search results. */
export function summaryOf(player: Player, master: Player): ParkSummary {
  // `player` is the one searching and `master` the host: bonuses and free spots come from the
  // host's car park, the waiting time from the searcher.
  const { world } = player
  const { coin, exp, spec } = bonusOf(world, ParkKind.Private, master.id)
  return {
    park_type: ParkKind.Private,
    master_id: master.id,
    ceng: 0,
    null_num: ConfigGlobal.park_num - staysIn(world, ParkKind.Private, master.id).length,
    skin_plus: pairsOf({ 1: coin, 2: exp, 3: spec }),
    info_list: publicInfoOf(master, master.power),
    ext: pairsOf({ 1: waitOf(player, ParkKind.Private, master.id) }),
  }
}

/**
 * All public floors share `PUBLIC_OWNER`, so the stays must be narrowed down by position to count
 * one floor. The waiting time has no floor in its key and is the same on each of them.
 */
export function floorSummaryOf(player: Player, floor: number): ParkSummary {
  const taken = staysIn(player.world, ParkKind.Public, PUBLIC_OWNER).filter(({ pos }) => floorOf(pos) === floor)
  return {
    park_type: ParkKind.Public,
    master_id: PUBLIC_OWNER,
    ceng: floor,
    null_num: ConfigGlobal.park_public_each_num - taken.length,
    skin_plus: [],
    info_list: { kv: [], ks: [] },
    ext: pairsOf({ 1: waitOf(player, ParkKind.Public, PUBLIC_OWNER) }),
  }
}

/** Returns when the player may park there again, in server seconds. */
export function waitOf(player: Player, type: ParkKind, master: number): number {
  // The key must have the same form as where the time is stored: type, space, master. A time that
  // has already passed is returned unchanged; 0 means none is stored.
  return player.data("parking").waits[`${type} ${master}`] ?? 0
}

/** Sends the numbers of unread log entries and unseen reports. */
export function sendUnread(player: Player): void {
  // Both numbers are counted afresh from the saved lists. A report counts as unseen while its
  // `UNSEEN` pair has a value other than 0.
  const { log, reports } = player.data("parking")
  player.send("role.role_red_point_change_s2c", {
    red_point_info: {
      system: RoleRedPointSystemEnum.System_Parking,
      detail_list: [
        { module: ParkingRed.Log, num: log.filter(({ is_read }) => !is_read).length },
        {
          module: ParkingRed.Reports,
          num: reports.filter(({ ext }) => ext.some(({ k, v }) => k === UNSEEN && v)).length,
        },
      ],
    },
  })
}
