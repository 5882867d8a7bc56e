/*
 * Lets players park mounts in private and public car parks, where a stay earns goods over time and
 * can be robbed. The stays are shared by the whole world in `stablesIn(world).stays`, while each
 * player's record holds mount experience, decorations, tax settings, waiting times and logs.
 * `park` checks a request and adds a stay; `endStay` removes it and divides the coins between the
 * mount's owner and the host of a private car park. Neither the removal nor a robbery informs
 * onlookers, so request handlers call `sendToVisitors` afterwards, which relies on the car park
 * that `sendPark` noted for each viewer. Stays of bots are updated just before a car park is sent
 * or summed up.
 */
import type { Messages, ParkLogEntry, ParkReport, ParkTax } from "../../build/generated/messages"
import { countLetters } from "../../src/base/countLetters"
import { HOUR, MINUTE } from "../../src/base/seconds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import {
  COIN,
  GRACE_PERIOD,
  LORE,
  OFFERED_PARKS,
  ParkExt,
  ParkingListName,
  ParkKind,
  Payers,
} from "../../src/config/contract/parking"
import { between, shuffled } from "../chance"
import { publicInfoOf } from "../character"
import { duelResultOf, duelStartOf, endDuel, repeatDuel, replayOf, showDuel } from "../duels"
import { type GoodsPair, give, pay, reward } from "../economy"
import { feature } from "../Feature"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { newStay, updateBots } from "../parking/bots"
import { addLogEntry, durationArgument, LogAction, nameArgument } from "../parking/log"
import { carOf, floorSummaryOf, sendCars, sendUnread, skinsOf, spaceOf, summaryOf, waitOf } from "../parking/messages"
import { debuffIn, rob } from "../parking/robbing"
import {
  earningsOf,
  floorOf,
  LIMIT,
  levelOf,
  PUBLIC_OWNER,
  type Stay,
  secondsOf,
  stablesIn,
  staysIn,
  staysOf,
} from "../parking/stays"
import { Bot, Habit } from "../people/Bot"
import { isCount, Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { ownsMount } from "./mount"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    parking: {
      /** Empty until the player names the car park. */
      name: string
      /** The total parking experience of each mount. */
      cars: Record<number, number>
      /** The minutes that each mount was parked today. A current parking is not included. */
      minutes: Record<number, number>
      /** The mount on the stage; 0 for none. */
      shown: number
      /** The levels of the decorations, by id. */
      skins: Record<number, number>
      /** The decoration in use at each position. */
      worn: Record<number, number>
      /**
       * `is_open` is 0 or 1, `protect_ratio` is a percentage of the coins, and `protect_type`
       * selects who may pay it.
       */
      tax: ParkTax
      /**
       * Ids of the players whose car parks are marked, the latest mark last.
       */
      favourites: number[]
      /** The floor of the public car park that was viewed last. */
      floor: number
      /** When the player may park again in a car park, by `"type owner"`, in server seconds. */
      waits: Record<string, number>
      /** The debuff from fights in a car park, by `"type owner"`. Times are in server seconds. */
      fights: Record<string, { count: number; until: number; wornOut: number }>
      log: ParkLogEntry[]
      reports: ParkReport[]
    }
  }
}

/**
 * Both values together identify a car park. The public one has `PUBLIC_OWNER` as its master.
 */
type Park = Pick<Stay, "type" | "master">

const SOURCE = 18
/** The same for mounts with the protection tax. */
const PROTECTED = 2 * HOUR
/** How often bots rob a player per day. */
const MAX_ROBBERIES = 3
const MAX_NAME_LENGTH = 6

/**
 * Pairs of position and decoration id: what a new car park wears, and what a position falls back
 * to when its decoration is taken off.
 */
const firstSkins = ConfigGlobal.park_initial_design
const daily = () => ({ minutes: {} as Record<number, number> })
/**
 * A function, because the nested objects and lists are changed in place and must not be shared
 * between players.
 */
const fresh = () => ({
  name: "",
  cars: {},
  shown: 0,
  skins: Object.fromEntries(firstSkins.map(([, id]) => [id, 1])),
  worn: Object.fromEntries(firstSkins),
  tax: { is_open: 0, protect_ratio: ConfigGlobal.park_management_cost[0], protect_type: Payers.All },
  favourites: [],
  floor: 1,
  waits: {},
  fights: {},
  log: [],
  reports: [],
  ...daily(),
})

/** The car park that each player views. */
const viewedParks = new WeakMap<Player, Park>()

/** Parked mounts earn coins in private and public car parks, where other players can rob them. */
export default feature({
  name: "parking",
  fresh,
  daily,

  /** Car parks of older heroes have the hero's name as their own, which would stay after a renaming. */
  adapt(player) {
    const record = player.data("parking")
    // With an empty name, `sendPark` shows the hero's current name instead.
    if (record.name === player.saved.name) record.name = ""
  },

  /** The longer a bot has had this function, the better its mounts and decorations. */
  botData(member, draw) {
    // One step for six levels: 20 levels since the function opened give 3.
    const level = Math.floor(member.levelsSince(OpenFunction.FUNC_PARKING) / 6)
    // The experience at which a mount reaches the bot's level. For `level` 3 this is the last row
    // with a level of at most 4, which requires the rows to be in ascending order.
    const startOf = (mount: number) =>
      member.world.tables.Parking_mount.getDataByList("id", mount)!.findLast(row => row.level <= level + 1)!.expend
    // This counts on the ids that follow a first decoration belonging to the same position.
    const raised = Object.fromEntries(firstSkins.map(([position, id]) => [position, between(id, id + 2, draw)]))
    const [min, max] = ConfigGlobal.park_management_cost
    return {
      ...fresh(),
      cars: Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map(mount => [mount, startOf(mount)])),
      shown: member.data("mount").use,
      skins: Object.fromEntries(Object.values(raised).map(id => [id, 1 + Math.min(level, 4)])),
      worn: raised,
      tax: {
        is_open: Number(draw() < 0.5),
        protect_ratio: Math.round(min + draw() * (max - min)),
        protect_type: Payers.All,
      },
    }
  },

  habits: {
    [Habit.Steal](member) {
      const { world } = member
      // Bots rob only real players here, and only those who have had fewer than `MAX_ROBBERIES`
      // today. `robRefusal` applies the same rules as for a player's request.
      const chances = stablesIn(world).stays.filter(stay => {
        const owner = world.people.find(stay.owner)
        if (!owner || owner instanceof Bot || robRefusal(member, stay)) return false
        // Both bounds are exclusive: an owner with a power of 1000 can be robbed by bots between
        // 501 and 1499.
        const isMatch = member.power > 0.5 * owner.power && member.power < 1.5 * owner.power
        return isMatch && robberiesToday(owner) < MAX_ROBBERIES
      })
      if (chances[0]) rob(member, chances[0])
    },
  },

  onEnter(player) {
    sendUnread(player)
  },

  // Decorations add strength by their level whether they are worn or not, and mounts whether they
  // are parked or not. Entries without a matching table row add nothing.
  strength(player) {
    const { Parking_design } = player.world.tables
    const { cars, skins } = player.data("parking")
    const rows = [
      ...Object.entries(cars).flatMap(([mount, experience]) => levelOf(player.world, +mount, experience) ?? []),
      ...Object.entries(skins).flatMap(([id, level]) => Parking_design.getDataByKeys("id", +id, "level", level) ?? []),
    ]
    return {
      source: SOURCE,
      attributes: rows.flatMap(({ own_attrs }) => own_attrs),
      power: rows.reduce((sum, { power }) => sum + power, 0),
    }
  },

  requests: {
    "car_park.car_park_info_c2s": (player, { type, master_id, ceng }) => sendPark(player, type, master_id, ceng),
    "car_park.car_park_car_info_c2s": sendCars,

    "car_park.car_park_car_up_c2s"(player, { mount_id, cost_num }) {
      const { world } = player
      const { cars } = player.data("parking")
      const [book, worth] = ConfigGlobal.park_exp_book_num
      const last = world.tables.Parking_mount.getDataByList("id", mount_id)?.at(-1)
      // The books that are still useful, rounded up. If the last level needs 1000, the mount has
      // 730 and a book is worth 50, this is ceil(270 / 50) = 6. A mount that is fully grown or not
      // in the table gives 0 or less and is refused below.
      const missing = Math.ceil(((last?.expend ?? 0) - (cars[mount_id] ?? 0)) / worth)
      // A request for more books than useful is cut, not refused: of 10 requested books only those
      // 6 are paid. The experience may then slightly exceed the last level, here 1030.
      const used = Math.min(cost_num, missing)
      if (!isCount(cost_num) || used < 1 || !ownsMount(player, mount_id)) refuse(player, Refusal.Invalid)
      else if (!pay(player, [[book, used]])) refuse(player, Refusal.NotEnough)
      else {
        cars[mount_id] = (cars[mount_id] ?? 0) + used * worth
        player.send("car_park.car_park_car_up_s2c", { update_car: carOf(player, mount_id) })
      }
    },

    "car_park.car_park_parking_start_c2s": park,

    "car_park.car_park_parking_stop_c2s"(player, { mount_id }) {
      const stay = staysOf(player).find(({ mount }) => mount === mount_id)
      if (!stay) {
        refuse(player, Refusal.MountGone)
        return
      }
      // The space is described before the stay ends, since `endStay` removes the stay and pays it
      // out.
      const space = spaceOf(player.world, stay)
      endStay(player.world, stay)
      player.send("car_park.car_park_parking_stop_s2c", { master_id: stay.master, space })
      sendToVisitors(player, stay)
    },

    "car_park.car_park_combat_c2s"(player, { type, master_id, pos }) {
      // A request that `repeatDuel` has dealt with must not reach `rob`, or the mount would be
      // robbed a second time.
      if (repeatDuel(player, ChapterType.ParkPvp)) return
      const stay = staysIn(player.world, type, master_id).find(stay => stay.pos === pos)
      // 0 means that the robbery is allowed. A space that has become empty in the meantime counts
      // as a mount that is gone.
      const code = stay ? robRefusal(player, stay) : Refusal.MountGone
      if (!stay || code) {
        refuse(player, code)
        // A refused fight gets its regular reply too, with the error code and 0 as the seed.
        player.send("car_park.car_park_combat_s2c", { code, seed: 0 })
        return
      }
      const { duel, guard, loot } = rob(player, stay)
      showDuel(
        player,
        duel,
        ["car_park.car_park_combat_s2c", duelStartOf(duel)],
        ["car_park.car_park_result_s2c", duelResultOf(duel, guard)],
      )
      // `rob` hands the loot back to its caller, and a player receives it here. The bots' habit
      // ignores that value.
      if (loot) give(player, [[COIN, loot]])
      sendToVisitors(player, stay)
    },

    "car_park.car_park_result_c2s": (player, { win_id }) => endDuel(player, ChapterType.ParkPvp, win_id === player.id),

    "car_park.car_park_search_c2s"(player, { type }) {
      const { people } = player.world
      // Ids that no longer belong to anybody are dropped without an error.
      const summaries = (ids: readonly number[]) => ids.flatMap(id => people.find(id) ?? []).map(summaryFor(player))
      // Friends and public floors are listed in full. Otherwise a random selection is drawn from
      // four times as many players near this one, so that repeated searches differ. The list is
      // cut before it is summed up, because each summary also updates the bots in that car park.
      player.send("car_park.car_park_search_s2c", {
        null_space:
          type === ParkingListName.publicSpaceList
            ? floorsFor(player)
            : type === ParkingListName.friendSpaceList
              ? summaries(player.data("friend").friends)
              : shuffled(people.near(player, 4 * OFFERED_PARKS))
                  .slice(0, OFFERED_PARKS)
                  .map(summaryFor(player)),
        collect_space: type === ParkingListName.searchSpaceList ? summaries(player.data("parking").favourites) : [],
      })
    },

    "car_park.car_park_protect_c2s"(player, { protect }) {
      const { is_open, protect_ratio, protect_type } = protect
      const [min, max] = ConfigGlobal.park_management_cost
      // Both limits of the ratio are allowed values.
      if (!isCount(protect_ratio) || protect_ratio < min || protect_ratio > max || !(protect_type in Payers)) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Mounts that are already parked keep the rate they came with, because `endStay` reads
      // `stay.tax` and not this setting.
      player.data("parking").tax = { is_open: Number(!!is_open), protect_ratio, protect_type }
      player.send("car_park.car_park_protect_s2c", { protect: player.data("parking").tax })
    },

    "car_park.car_park_skin_use_c2s"(player, { type, skin_id, is_use }) {
      const { skins, worn } = player.data("parking")
      // A decoration that the player doesn't own is looked up with level -1, finds no row and is
      // refused below.
      const row = player.world.tables.Parking_design.getDataByKeys("id", skin_id, "level", skins[skin_id] ?? -1)
      const first = firstSkins.find(([position]) => position === row?.position)?.[1]
      // The first decoration of a position can't be taken off, since it is itself the replacement.
      // So a position doesn't become bare.
      if (type !== ParkKind.Private || !row || !first || (!is_use && skin_id === first)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const before = worn[row.position]
      worn[row.position] = is_use ? skin_id : first
      // Only these can have changed: the requested decoration, the one worn before, and the first
      // one, which returns when another is taken off.
      const changed = skinsOf(player).filter(({ skin_id: id }) => [skin_id, before, first].includes(id))
      player.send("car_park.car_park_skin_use_s2c", { type, skin_list: changed })
    },

    "car_park.car_park_skin_up_c2s"(player, { type, skin_id }) {
      const { skins } = player.data("parking")
      const { Parking_design } = player.world.tables
      // A row holds the price of the step to the next level, so the row of level 0 holds the price
      // of unlocking. A missing row or an empty price means that there is no further step.
      const price = Parking_design.getDataByKeys("id", skin_id, "level", skins[skin_id] ?? 0)?.expend
      if (type !== ParkKind.Private || !price?.length) refuse(player, Refusal.Invalid)
      else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
      else {
        skins[skin_id] = (skins[skin_id] ?? 0) + 1
        const changed = skinsOf(player).filter(({ skin_id: id }) => id === skin_id)
        player.send("car_park.car_park_skin_up_s2c", { type, skin_list: changed })
      }
    },

    "car_park.car_park_history_c2s"(player) {
      player.send("car_park.car_park_history_s2c", { record_list: player.data("parking").log })
    },

    "car_park.car_park_report_c2s"(player) {
      player.send("car_park.car_park_report_s2c", { history_list: player.data("parking").reports })
    },

    "car_park.car_park_read_c2s"(player, { nid_list }) {
      // Older entries count as read, too. Otherwise the red dot stays until the whole log has been scrolled through.
      const newest = Math.max(...nid_list)
      // For an empty `nid_list`, `newest` is -Infinity and no entry is marked.
      for (const entry of player.data("parking").log) if (entry.new_id <= newest) entry.is_read = 1
      sendUnread(player)
    },

    "car_park.car_park_look_c2s"(player, { vid_list }) {
      const { reports } = player.data("parking")
      const newest = reports.findLastIndex(({ vid }) => vid_list.includes(vid))
      // Emptying `ext` marks a report as seen but leaves it in the list, where `robberiesToday`
      // still counts it. If no id matches, the index is -1 and the slice is empty.
      for (const report of reports.slice(0, newest + 1)) report.ext = []
      sendUnread(player)
    },

    "car_park.car_park_video_play_c2s"(player, { vid, source }) {
      player.send("car_park.car_park_video_play_s2c", replayOf(player, vid, source))
    },

    "car_park.car_park_mount_id_c2s"(player, { mount_id }) {
      // 0 skips the ownership check, because it clears the stage.
      if (mount_id && !ownsMount(player, mount_id)) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.data("parking").shown = mount_id
      player.send("car_park.car_park_mount_id_s2c", { mount_id })
    },

    "car_park.car_park_rename_c2s"(player, { name }) {
      // The limit applies to the count from `countLetters`, not to the string's length. Blank
      // names are refused, as an empty name stands for a car park without a name.
      if (!name.trim() || countLetters(name) > MAX_NAME_LENGTH) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.data("parking").name = name
      player.send("car_park.car_park_rename_s2c", { name })
    },

    "car_park.car_park_collect_c2s"(player, { role_id, code }) {
      const record = player.data("parking")
      if (!player.world.people.find(role_id) || role_id === player.id) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Removing the id first keeps it from being listed twice. Marking a favourite again moves it
      // to the end, and a `code` of 0 leaves it removed.
      record.favourites = record.favourites.filter(id => id !== role_id)
      if (code) record.favourites.push(role_id)
      player.send("car_park.car_park_collect_s2c", { role_id, code: Number(!!code) })
    },

    "car_park.car_park_parking_help_c2s"(player, { car_role_id, pos }) {
      const { world } = player
      const stay = staysIn(world, ParkKind.Private, player.id).find(stay => stay.pos === pos)
      const owner = stay && world.people.find(stay.owner)
      // The host can send home only a guest's mount whose time has reached `LIMIT`. The request
      // also names the guest, so that a different mount which has since taken the space isn't sent
      // away by mistake.
      if (!stay || !owner || owner === player || owner.id !== car_role_id || secondsOf(world, stay) < LIMIT) {
        refuse(player, Refusal.MountGone)
        return
      }
      const coins = earningsOf(world, stay).find(([gtid]) => gtid === COIN)?.[1] ?? 0
      endStay(world, stay, player)
      player.send("car_park.car_park_parking_help_s2c", {})
      // A bonus on top of the tax, which `endStay` has already paid; it isn't taken from the
      // guest. It is rounded up: 250 coins at 5 percent give 13.
      reward(player, [[COIN, Math.ceil((coins * ConfigGlobal.park_owner_reward) / 100)]])
      sendPark(player, ParkKind.Private, player.id, 0)
      sendToVisitors(player, stay)
    },
  },

  console: {
    /** "parked 300": moves the start of all parkings back by that many minutes. */
    parked({ world }, [minutes]) {
      // This affects the parkings of everybody in the world, not just those of the caller.
      for (const stay of stablesIn(world).stays) stay.start -= Number(minutes) * MINUTE
    },
    /** Lets a bot rob one of the player's mounts. */
    robbed(player) {
      const stay = staysOf(player)[0]
      const [robber] = player.world.people.near(player, 1)
      // Calling `rob` directly bypasses `robRefusal`, so this also works during the grace period
      // or the tax protection.
      if (stay && robber) rob(robber, stay)
    },
  },
})

function sendPark(player: Player, type: ParkKind, master: number, floor: number): void {
  const { world } = player
  const record = player.data("parking")
  const host = type === ParkKind.Private ? world.people.find(master) : undefined
  // A private car park needs an existing player as master, a public one exactly `PUBLIC_OWNER`.
  // Other combinations are refused before anything is stored.
  if (type === ParkKind.Private ? !host : type !== ParkKind.Public || master !== PUBLIC_OWNER) {
    refuse(player, Refusal.Invalid)
    return
  }
  // This makes the player a visitor whom `sendToVisitors` keeps up to date, until another car park
  // is opened.
  viewedParks.set(player, { type, master })
  // The callback takes bots' mounts out through `endStay`, so a real host still gets the tax for
  // them.
  updateBots(world, type, master, stay => endStay(world, stay))
  // A floor of 0 means the one viewed last, and others are forced into the valid range: with 5
  // floors, 9 becomes 5. A private car park has no floors and leaves the stored one alone.
  if (!host) record.floor = Math.min(Math.max(floor || record.floor, 1), ConfigGlobal.park_public_num)
  const stays = staysIn(world, type, master).filter(({ pos }) => host || floorOf(pos) === record.floor)
  const own = host?.data("parking")
  // The debuff belongs to the viewing player in this car park, not to its host.
  const { count, until, wornOut } = debuffIn(player, { type, master })
  // For the public car park the fields about a host are filled with zeros, empty lists or an empty
  // name.
  const info: Messages["car_park.car_park_info_s2c"] = {
    type,
    master_id: master,
    ceng: host ? 0 : record.floor,
    name: own?.name || host?.saved.name || "",
    show_car: own?.shown ?? 0,
    space_num: host ? ConfigGlobal.park_num : ConfigGlobal.park_public_each_num,
    space_list: stays.map(stay => spaceOf(world, stay)),
    skin_list: host ? skinsOf(host) : [],
    protect: own?.tax ?? { is_open: 0, protect_ratio: 0, protect_type: 0 },
    ext: pairsOf({
      [ParkExt.favourite]: Number(record.favourites.includes(master) && !!host),
      [ParkExt.fights]: count,
      [ParkExt.fightsUntil]: until,
      [ParkExt.wornOutUntil]: wornOut,
      [ParkExt.waitUntil]: waitOf(player, type, master),
    }),
    info_list: host ? publicInfoOf(host, host.power) : { kv: [], ks: [] },
  }
  player.send("car_park.car_park_info_s2c", info)
}

/** Sends a car park to the other players who view it. */
function sendToVisitors(player: Player, { type, master }: Park): void {
  for (const other of player.world.online) {
    const park = viewedParks.get(other)
    // The acting player is left out, having received a reply of their own. Floor 0 lets visitors
    // of the public car park stay on the floor they are viewing.
    if (other !== player && park?.type === type && park.master === master) sendPark(other, type, master, 0)
  }
}

function summaryFor(player: Player) {
  const { world } = player
  // The bots are updated first, so that the summary is made from the current stays.
  return (master: Player) => {
    updateBots(world, ParkKind.Private, master.id, stay => endStay(world, stay))
    return summaryOf(player, master)
  }
}

function floorsFor(player: Player) {
  const { world } = player
  updateBots(world, ParkKind.Public, PUBLIC_OWNER, stay => endStay(world, stay))
  return Array.from({ length: ConfigGlobal.park_public_num }, (_, i) => floorSummaryOf(player, i + 1))
}

function park(player: Player, request: Messages["car_park.car_park_parking_start_c2s"]): void {
  const { world } = player
  const { type, master_id: master, mount_id: mount, pos, is_protect, is_replace } = request
  const now = world.seconds()
  const host = type === ParkKind.Private ? world.people.find(master) : undefined
  // Positions in the public car park run on across the floors: 4 floors with 10 spaces each give
  // positions up to 40.
  const places = host ? ConfigGlobal.park_num : ConfigGlobal.park_public_num * ConfigGlobal.park_public_each_num
  const exists = host || (type === ParkKind.Public && master === PUBLIC_OWNER)
  const own = staysOf(player)
  const stays = staysIn(world, type, master)
  const parked = own.find(stay => stay.mount === mount)
  // The second request of a double tap.
  if (parked?.type === type && parked.master === master && parked.pos === pos) return
  // One mount per player and car park. The public car park counts as one, so a second mount is
  // refused on its other floors too.
  const isDouble = stays.some(({ owner }) => owner === player.id)
  // The rate that this player may pay here, or 0 if the host is closed to them or there is no
  // host.
  const tax = host && mayPay(player, host) ? host.data("parking").tax.protect_ratio : 0
  // The checks go from general to specific, and the first one that fails decides the error code.
  // Nothing is changed until they have all passed.
  if (!functionsOf(player).includes(OpenFunction.FUNC_PARKING)) refuse(player, Refusal.NotOpen)
  else if (!exists || !isCount(pos) || pos > places || !ownsMount(player, mount) || parked || isDouble)
    refuse(player, Refusal.Invalid)
  else if (stays.some(stay => stay.pos === pos)) refuse(player, Refusal.SpaceTaken)
  else if (own.length >= ConfigGlobal.park_mount_limit) refuse(player, Refusal.AllMountsParked)
  else if (waitOf(player, type, master) > now) refuse(player, Refusal.Invalid)
  else if (is_protect && is_protect !== tax) {
    // The owner has changed the tax since the player saw it.
    refuse(player, Refusal.Invalid)
    sendPark(player, type, master, 0)
  } else {
    // Minutes from stays that ended today reduce what is left of the daily limit: with a limit of
    // 480 and 300 used, `fresh` is 180. It doesn't drop below 0.
    const today = player.data("parking").minutes[mount] ?? 0
    // `is_protect` carries the agreed rate, not just a flag, and 0 means no tax. Paying it
    // protects the mount from robbery for `PROTECTED` seconds; `isGuarded` needs it as well and
    // keeps the host from robbing the mount for the whole stay.
    const stay: Stay = {
      ...newStay({ type, master, pos, owner: player.id, mount, start: now, tax: is_protect }),
      isGuarded: !!is_protect && !!is_replace,
      fresh: Math.max(ConfigGlobal.park_mount_limit_time - today, 0),
      safeUntil: is_protect ? now + PROTECTED : 0,
    }
    // The stay has to be in the shared list before the messages below, since visitors get a list
    // that is read from there.
    stablesIn(world).stays.push(stay)
    player.send("car_park.car_park_parking_start_s2c", { master_id: master, space: spaceOf(world, stay) })
    sendCars(player)
    sendToVisitors(player, stay)
  }
}

function mayPay(player: Player, host: Player): boolean {
  const { is_open, protect_type } = host.data("parking").tax
  // The host's list of friends decides, not the guest's.
  const isFriend = host.data("friend").friends.includes(player.id)
  const guild = guildOf(host)
  // Without the first condition, two players without a guild would compare as equal and count as
  // members.
  const isMember = !!guild && guild === guildOf(player)
  const payers: Record<number, boolean> = {
    [Payers.All]: true,
    [Payers.Guild]: isMember,
    [Payers.Friends]: isFriend,
    [Payers.Both]: isFriend || isMember,
  }
  // Hosts don't pay tax to themselves, and an unknown `protect_type` finds no entry and lets
  // nobody pay.
  return host !== player && !!is_open && !!payers[protect_type]
}

/** Ends a parking, and pays out the earnings and the car park owner's tax. `sender`: who sent the mount home. */
function endStay(world: World, stay: Stay, sender?: Player): void {
  const { stays } = stablesIn(world)
  const index = stays.indexOf(stay)
  // A stay that has already been removed is ignored, so ending it twice doesn't pay twice. The
  // search is by identity: callers must pass the stored object, not a copy.
  if (index < 0) return
  // The space becomes free even if the owner no longer exists and nothing is paid out.
  stays.splice(index, 1)
  const owner = world.people.find(stay.owner)
  if (!owner) return
  const host = stay.type === ParkKind.Private ? world.people.find(stay.master) : undefined
  const goods = earningsOf(world, stay)
  const coins = goods.find(([gtid]) => gtid === COIN)?.[1] ?? 0
  // Rounded down in the guest's favour: 333 coins at 10 percent give a tax of 33, and the guest
  // keeps 300. Public car parks take none.
  const tax = host ? Math.floor((coins * stay.tax) / 100) : 0
  if (host && tax && !(host instanceof Bot)) payTax(host, owner, stay, tax, sender)
  // The tax is also deducted when the host is a bot, although no one receives it then. Goods other
  // than coins stay whole.
  const kept = goods.map(([gtid = 0, num = 0]) => [gtid, gtid === COIN ? num - tax : num])
  if (!(owner instanceof Bot)) payOwner(owner, stay, kept, sender)
}

/** Pays a player the tax for a mount that `guest` had parked. It is only shown if the player has sent it home. */
function payTax(host: Player, guest: Player, stay: Stay, tax: number, sender?: Player): void {
  const payOut = sender ? reward : give
  payOut(host, [[COIN, tax]])
  addLogEntry(host, LogAction.Tax, stay, nameArgument(guest), [[COIN, tax]])
  sendUnread(host)
}

/** Gives a mount's owner the earnings, of which the mount keeps the experience, and counts the parked time. */
function payOwner(owner: Player, stay: Stay, goods: readonly GoodsPair[], sender?: Player): void {
  const { world } = owner
  const { cars, minutes, waits } = owner.data("parking")
  const now = world.seconds()
  const lastedFor = secondsOf(world, stay)
  // Only the part since midnight counts towards today. A mount parked from 22:00 to 01:30 lasted
  // 210 minutes but adds 90.
  const today = Math.min(lastedFor, Math.max(now - world.midnight(), 0))
  minutes[stay.mount] = (minutes[stay.mount] ?? 0) + Math.floor(today / MINUTE)
  // The waiting time applies to this car park only and starts at the end of the stay, whoever
  // ended it. `park` refuses the player until then.
  waits[`${stay.type} ${stay.master}`] = now + ConfigGlobal.park_interval_limit * MINUTE
  // `LORE` goes to the mount as experience and is therefore left out of the goods for the player
  // below, while the log entry still lists it.
  cars[stay.mount] = (cars[stay.mount] ?? 0) + (goods.find(([gtid]) => gtid === LORE)?.[1] ?? 0)
  reward(
    owner,
    goods.filter(([gtid, num]) => num && gtid !== LORE),
  )
  const entry = sender ? LogAction.SentHome : LogAction.Home
  addLogEntry(owner, entry, stay, sender ? nameArgument(sender) : durationArgument(lastedFor), goods)
  // This follows the changes to `cars` and `minutes`, so that the message is made from the new
  // values.
  sendCars(owner)
  sendUnread(owner)
}

/** Returns the error code if a player can't rob a mount now, otherwise 0. */
function robRefusal({ id, world }: Player, { owner, master, isGuarded, start, safeUntil }: Stay): number {
  const now = world.seconds()
  // These two refusals last for the whole stay, whereas the ones below pass with time.
  if (owner === id || (isGuarded && master === id)) return Refusal.Invalid
  // The grace period after parking protects any mount, the tax protection only those that paid.
  // Whichever ends later decides.
  return start + GRACE_PERIOD > now || safeUntil > now ? Refusal.MountProtected : 0
}

/** Returns how often a player was robbed today. */
function robberiesToday(player: Player): number {
  const { world } = player
  // The number comes from the stored reports, so there is no separate counter to reset at
  // midnight.
  return player.data("parking").reports.filter(({ time }) => world.day(time) === world.day()).length
}
