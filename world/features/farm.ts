/*
 * Ties the rules of the farm to requests, timers and stored data. Growth, thefts and fights are
 * worked out by the imported farm modules; the code here checks a request, calls them and sends
 * the changed field or building back. Time is applied late: due lists the coming moments of
 * change, onDue applies what has run out, and sendFarm does the same for an owner before showing
 * the farm. Saved time is kept in acc beside an unchanged end, so an upgrade is over at end minus
 * acc. afterChanges unlocks fields and drops stale help requests.
 */
import type {
  FarmBattleReport,
  FarmBuilding,
  FarmLogEntry,
  HelpRequest,
  StealTarget,
} from "../../build/generated/messages"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ChatLinkType } from "../../src/config/contract/chat"
import { CropState, SEEDS } from "../../src/config/contract/farm"
import { Relation } from "../../src/config/contract/friends"
import { OpenFunction } from "../../src/config/contract/functions"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import { HelpType } from "../../src/config/contract/guild"
import { duelResultOf, duelStartOf, endDuel, repeatDuel, replayOf, showDuel } from "../duels"
import { pay, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { fertilize, harvest, startHarvest, steal } from "../farm/actions"
import { farmLevel } from "../farm/bonuses"
import { type Crop, createCrop, nextChangeOf } from "../farm/crops"
import { fieldOf, sendField, setViewedFarm, updateFarm } from "../farm/fields"
import { fightThief, findRobbed, robbedFields } from "../farm/fights"
import { Action, addLogEntry, readPage, sendUnread } from "../farm/log"
import { askForHelp, stealNearby } from "../farm/neighbours"
import { enemiesOf, searchFarms, targetOf } from "../farm/targets"
import { finishTheft, type Theft, theftsOf } from "../farm/thefts"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { helperAgainst } from "../people/helpers"
import { Refusal, refuse } from "../refuse"
import { relationOf } from "./friend"
import { useBuff } from "./gainBuff"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    farm: {
      exp: number
      /** Crops by field id; null for empty fields. Locked fields are missing. */
      lands: Record<number, Crop | null>
      /** By building id. `start` and `end` are 0 without an upgrade, and `acc` is the saved time in seconds. */
      buildings: Record<number, { level: number; start: number; end: number; acc: number }>
      /**
       * Thefts that this player is committing, not suffering: `farm` in a theft is the id of the
       * owner.
       */
      thefts: Theft[]
      /** Received requests for help against thieves. */
      requests: HelpRequest[]
      /** The time at which the last thief left the farm; 0 if none has come. */
      thiefLeftAt: number
      /** The time from which bots may ask the player for help again. */
      quietUntil: number
      /** The owners in the search list, and the time from which it can be refreshed. */
      found: number[]
      searchAt: number
      /** Logs, the newest entries first. `entries` is the last id that was used in either. */
      log: FarmLogEntry[]
      reports: FarmBattleReport[]
      entries: number
    }
  }
}

/** Seconds between two refreshes of the search list. */
const [SEARCH_PAUSE] = ConfigGlobal.farm_steal_research

/**
 * A function, so that each caller gets arrays and objects of its own; a shared constant would mix
 * the farms of different players.
 */
const fresh = () => ({
  exp: 0,
  lands: {},
  buildings: {},
  thefts: [],
  requests: [],
  thiefLeftAt: 0,
  quietUntil: 0,
  found: [],
  searchAt: 0,
  log: [],
  reports: [],
  entries: 0,
})

/** The farm: crops, buildings, thefts, and help against thieves. */
export default feature({
  name: "farm",
  fresh,

  /** The fields of bots are empty until a player requests the farm. */
  botData(member) {
    const since = member.levelsSince(OpenFunction.FUNC_FARM)
    if (!since) return fresh()
    const { Farm_pos, Farm_level, Farm_buildings_details } = member.world.tables
    // One farm level for every 4 in since, on top of the first, capped at the last row: since 10
    // gives 1 + 2 = 3. Buildings get one level per 6, so here they stand at 1, and at most at 10.
    const level = Math.min(1 + Math.floor(since / 4), Farm_level.rows.length)
    const fields = Farm_pos.rows.filter(({ condition }) => level >= Number(condition[1]))
    const built = Math.min(Math.floor(since / 6), 10)
    return {
      ...fresh(),
      exp: Farm_level.getDataByKey(level)!.expend,
      lands: Object.fromEntries(fields.map(({ id }) => [id, null])),
      buildings: Object.fromEntries(
        Farm_buildings_details.rows.map(({ id }) => [id, { level: built, start: 0, end: 0, acc: 0 }]),
      ),
    }
  },

  onEnter(player) {
    sendUnread(player)
    sendRequests(player)
    if (isOpen(player)) sendFarm(player, player)
  },

  /** Unlocks fields by the farm's level. */
  afterChanges(player) {
    withdrawRequests(player)
    const { lands } = player.data("farm")
    // Only undefined counts as locked. A test for falsy values would also pick the empty fields,
    // which hold null, and would send the farm again after each change.
    const cleared = clearedFields(player).filter(id => lands[id] === undefined)
    for (const id of cleared) lands[id] = null
    if (cleared.length) sendFarm(player, player)
  },

  // Lists the times at which onDue has work. A building without an upgrade gives its end of 0, and
  // one with an upgrade gives end minus the saved time, such as 1000 - 120 = 880.
  due(player) {
    const { lands, buildings, thefts } = player.data("farm")
    return [
      ...Object.values(lands).flatMap(crop => (crop ? nextChangeOf(crop) : [])),
      ...Object.values(buildings).map(({ end, acc }) => end && end - acc),
      ...thefts.map(({ end }) => end),
    ]
  },

  onDue(player) {
    const now = player.world.seconds()
    updateFarm(player)
    finishBuildings(player)
    // filter makes a new list, so the loop isn't disturbed when thefts leave the record meanwhile.
    for (const theft of player.data("farm").thefts.filter(({ end }) => end <= now)) {
      const owner = player.world.people.find(theft.farm)
      if (owner) updateFarm(owner)
      // If the crop no longer exists, the update of the farm hasn't ended the theft.
      if (player.data("farm").thefts.includes(theft)) finishTheft(player, theft, true)
    }
  },

  // Gives the time left for a building's upgrade and a way to shorten it. Undefined means that
  // there is nothing to shorten: another kind of help, an unknown building or no upgrade. With end
  // 1000, acc 100 and the clock at 600, 300 seconds are left.
  timer(player, kind, part) {
    const building = kind === HelpType.Farm ? player.data("farm").buildings[part] : undefined
    if (!building?.end) return undefined
    return {
      left: building.end - building.acc - player.world.seconds(),
      // Only acc grows, while start and end keep the planned span. The level doesn't rise here
      // even if no time is left; finishBuildings does that when it next compares end minus acc
      // with the clock.
      shorten(seconds) {
        building.acc += seconds
        sendBuilding(player, part)
      },
    }
  },

  console: {
    /** `grow`: completes the growth of all crops and all upgrades of buildings. */
    grow(player) {
      const now = player.world.seconds()
      const { lands, buildings } = player.data("farm")
      for (const crop of Object.values(lands)) if (crop?.end_time) crop.acc_time = crop.end_time - now
      // Must follow the loop for acc_time, which needs the old end_time: in the other order these
      // crops would get an acc_time of 0.
      for (const crop of Object.values(lands))
        if (crop && crop.state !== CropState.GROWING && crop.end_time) crop.end_time = now
      // End minus acc now equals the current time, so finishBuildings counts the upgrade as over
      // on its next run.
      for (const building of Object.values(buildings)) if (building.end) building.acc = building.end - now
    },
  },

  /** Asks a guild member for help against each thief on the sender's fields: a bot that can win, if there is one. */
  onChatCard(from, to, type) {
    if (type !== ChatLinkType.FarmHelp) return false
    const isMember = (one: Bot) => guildOf(one) === guildOf(from)
    for (const robbed of robbedFields(from)) {
      const thief = from.world.people.find(robbed.crop.robber)!
      // helperAgainst is consulted only if a bot was addressed; anyone else is asked in person.
      // Each robbed field gets its own helper, so one message can lead to requests to several
      // bots.
      const helper = (to instanceof Bot && helperAgainst(thief, from, isMember)) || to
      askForHelp(helper, robbed)
    }
    return true
  },

  habits: {
    /** Steals from players and their friends. */
    [Habit.Steal](member) {
      // A bot with a running theft of its own doesn't look for another one.
      if (!member.data("farm").thefts.length) stealNearby(member)
    },
  },

  requests: {
    "home.home_farm_info_c2s"(player, { role_id }) {
      // A role_id of 0 means the player's own farm, and an unknown one gets no answer. The
      // fertilize and pick requests read it the same way, but answer an unknown owner with
      // Refusal.Invalid.
      const owner = role_id ? player.world.people.find(role_id) : player
      if (owner) sendFarm(player, owner)
    },

    "home.home_farm_plant_c2s"(player, { seed_id, land_id }) {
      const { lands } = player.data("farm")
      // Payment comes last in the chain, so a seed is taken only if it is a valid one for an empty
      // field. The comparison with null rejects a planted field as well as a locked one, which is
      // undefined.
      const code =
        !SEEDS.includes(seed_id) || lands[land_id] !== null
          ? Refusal.Invalid
          : pay(player, [[seed_id, 1]])
            ? 0
            : Refusal.NotEnough
      // hasteOf runs only after a successful payment, because it calls useBuff.
      if (!code) lands[land_id] = createCrop(player, seed_id, player.world.seconds(), hasteOf(player))
      player.send("home.home_farm_plant_s2c", { code, new_land: code ? undefined : fieldOf(player, land_id) })
      if (!code) sendField(player, land_id, player)
    },

    "home.home_farm_fertilize_c2s"(player, { role_id, land_id, fertilizer_id, num }) {
      const owner = role_id ? player.world.people.find(role_id) : player
      const code = owner ? fertilize(player, owner, land_id, fertilizer_id, num) : Refusal.Invalid
      // fieldOf is called after fertilize, so the client gets the new state of the field.
      player.send("home.home_farm_fertilize_s2c", {
        code,
        role_id: owner?.id ?? 0,
        new_land: code || !owner ? undefined : fieldOf(owner, land_id),
      })
    },

    "home.home_farm_pick_c2s"(player, { role_id, land_id }) {
      // On the player's own farm this request calls startHarvest, and the rewards are listed later
      // by the harvest request. On another farm the same request is a theft.
      const owner = role_id ? player.world.people.find(role_id) : player
      const code = !owner
        ? Refusal.Invalid
        : owner === player
          ? startHarvest(player, land_id)
          : steal(player, owner, land_id)
      player.send("home.home_farm_pick_s2c", {
        code,
        role_id: owner?.id ?? 0,
        new_land: code || !owner ? undefined : fieldOf(owner, land_id),
      })
    },

    "home.home_farm_harvest_c2s"(player, { land_id }) {
      const record = player.data("farm")
      const crop = record.lands[land_id]
      const isReady = crop?.state === CropState.WAIT_FETCH
      // harvest runs while the crop still stands in its field, which is emptied afterwards. The
      // reply reads level and exp after both steps, so it shows them as harvest left them.
      const reward_list = isReady ? rewardsOf(harvest(player, crop)) : []
      if (isReady) record.lands[land_id] = null
      player.send("home.home_farm_harvest_s2c", {
        code: isReady ? 0 : Refusal.Invalid,
        new_land: isReady ? fieldOf(player, land_id) : undefined,
        level: farmLevel(player),
        exp: record.exp,
        reward_list,
      })
      if (isReady) sendField(player, land_id, player)
    },

    "home.home_farm_building_lev_up_c2s"(player, { cfg_id }) {
      const { buildings } = player.data("farm")
      // A building that was never upgraded has no entry and counts as level 0, so its first
      // upgrade needs the row for level 1.
      const { level, end } = buildings[cfg_id] ?? { level: 0, end: 0 }
      const row = player.world.tables.Farm_buildings.getDataByKeys("id", cfg_id, "level", level + 1)
      const isAllowed = row?.condition.every(([other, least]) => (buildings[other]?.level ?? 0) >= least)
      // pay must stay last: it takes the goods, and the tests before it stop at the first failure.
      // A running upgrade, no row for the next level or an unmet condition ends the request
      // without an answer. Only the first entry of cost is charged.
      if (!isOpen(player) || end || !row || !isAllowed || !pay(player, row.cost.slice(0, 1))) return
      const start = player.world.seconds()
      // The old level stays in the record until finishBuildings finds the upgrade over.
      buildings[cfg_id] = { level, start, end: start + row.time, acc: 0 }
      sendBuilding(player, cfg_id)
    },

    "home.home_farm_search_list_c2s"(player) {
      const record = player.data("farm")
      // Fills an empty list without touching searchAt, so a first look doesn't start the refresh
      // pause.
      if (!record.found.length) record.found = searchFarms(player, [], OpenFunction.FUNC_FARM)
      player.send("home.home_farm_search_list_s2c", {
        search_list: searchListOf(player),
        enemy_list: enemiesOf(player)
          .filter(isOpen)
          .map(owner => targetOf(player, owner)),
        cd: record.searchAt,
      })
    },

    "home.home_farm_search_refresh_c2s"(player) {
      const record = player.data("farm")
      const now = player.world.seconds()
      // A request that comes too early changes nothing and gets the present list with the time to
      // wait for. A refresh passes the old owners to searchFarms, while the first search passes an
      // empty list.
      if (record.searchAt <= now) {
        record.found = searchFarms(player, record.found, OpenFunction.FUNC_FARM)
        record.searchAt = now + SEARCH_PAUSE
      }
      player.send("home.home_farm_search_refresh_s2c", { search_list: searchListOf(player), cd: record.searchAt })
    },

    "home.home_farm_battle_begin_c2s"(player, { crop_id, robber_id }) {
      // Comes first, so that no second fight is begun and no thief is looked up when repeatDuel
      // returns true.
      if (repeatDuel(player, ChapterType.Farm)) return
      const robbed = findRobbed(player, crop_id, robber_id)
      if (!robbed) {
        player.send("home.home_farm_battle_begin_fail_s2c", { code: Refusal.ThiefGone })
        return
      }
      // The duel is shown from a callback: the start and result messages are both built from it,
      // and can be made only once fightThief supplies it.
      fightThief(player, robbed, (duel, thief) =>
        showDuel(
          player,
          duel,
          ["home.home_farm_battle_begin_s2c", duelStartOf(duel)],
          ["home.home_farm_battle_result_s2c", duelResultOf(duel, thief)],
        ),
      )
    },

    "home.home_farm_battle_result_c2s": (player, { vid, win_role_id }) =>
      endDuel(player, ChapterType.Farm, win_role_id === player.id, vid),

    "home.home_farm_play_video_c2s"(player, { vid }) {
      // Takes code out of the replay, so that it isn't sent with the other fields.
      const { code: _, ...replay } = replayOf(player, vid, 0)
      player.send("home.home_farm_play_video_s2c", replay)
    },

    "home.home_farm_robber_share_c2s"(player, { target_id, crop_id, robber_id }) {
      const robbed = findRobbed(player, crop_id, robber_id)
      const friend = player.world.people.find(target_id)
      // Only the owner of the robbed field may share it. If the thief is gone, robbed is empty and
      // fails the same test.
      if (robbed?.owner === player && friend) {
        askForHelp(friend, robbed)
        sendField(player, robbed.land)
      } else refuse(player, Refusal.Invalid)
    },

    "home.home_farm_robber_share_update_c2s": sendRequests,

    "home.home_farm_robber_share_ignore_c2s"(player) {
      player.data("farm").requests = []
    },

    "home.home_farm_log_list_c2s"(player, { page }) {
      player.send("home.home_farm_log_list_s2c", { page, log_list: readPage(player, player.data("farm").log, page) })
    },

    "home.home_farm_battle_report_list_c2s"(player, { page }) {
      const battle_report_list = readPage(player, player.data("farm").reports, page)
      player.send("home.home_farm_battle_report_list_s2c", { page, battle_report_list })
    },
  },
})

export function isOpen(player: Player): boolean {
  return functionsOf(player).includes(OpenFunction.FUNC_FARM)
}

/**
 * Returns the ids of the fields whose required level, the second value of condition, the farm has
 * reached, or none while the farm isn't open. Fields that are already unlocked are included;
 * afterChanges sorts them out.
 */
function clearedFields(player: Player): number[] {
  if (!isOpen(player)) return []
  const level = farmLevel(player)
  const rows = player.world.tables.Farm_pos.rows
  return rows.filter(({ condition }) => level >= Number(condition[1])).map(({ id }) => id)
}

/**
 * Brings the owner's farm up to date before reading it, so a visit to someone who is offline also
 * shows finished upgrades. The updates must stay ahead of the message, which is built from the
 * data they change. The player and the owner can be the same.
 */
function sendFarm(player: Player, owner: Player): void {
  updateFarm(owner)
  finishBuildings(owner)
  setViewedFarm(player, owner)
  const { exp, lands } = owner.data("farm")
  player.send("home.home_farm_info_s2c", {
    role_id: owner.id,
    level: farmLevel(owner),
    exp,
    land_list: Object.keys(lands).map(id => fieldOf(owner, +id)),
    building_list: Object.keys(owner.data("farm").buildings).map(id => buildingOf(owner, +id)),
    self_stolen_list: theftsOf(owner),
    name: owner.saved.name,
    can_help_battle: Number(owner !== player && player.data("friend").friends.includes(owner.id)),
  })
}

/** Raises the level of each building whose time is up, also for an owner who is offline. */
function finishBuildings(owner: Player): void {
  const now = owner.world.seconds()
  const { buildings } = owner.data("farm")
  for (const [id, { level, end, acc }] of Object.entries(buildings)) {
    // An end of 0 must be skipped: 0 - 0 would count as long over and raise the level on each run.
    if (!end || end - acc > now) continue
    buildings[+id] = { level: level + 1, start: 0, end: 0, acc: 0 }
    // The log actions for buildings follow one another from BarnBuilt, in the order of the ids
    // from 1: building 3 gives BarnBuilt + 2.
    addLogEntry(owner, Action.BarnBuilt + +id - 1, undefined, [level + 1])
    sendBuilding(owner, +id)
  }
}

/**
 * Needs an existing entry. Callers pass ids that they have read from buildings or have just
 * written there.
 */
function buildingOf(player: Player, cfg_id: number): FarmBuilding {
  const { level, start, end, acc } = player.data("farm").buildings[cfg_id]!
  return { cfg_id, level, start_time: start, end_time: end, acc_time: acc }
}

function sendBuilding(player: Player, id: number): void {
  player.send("home.home_farm_building_lev_up_s2c", { building: buildingOf(player, id) })
}

/** Returns the growth bonus of new crops in parts of 10000. */
function hasteOf(player: Player): number {
  const percent = player.world.tables.Specil_buff.getDataByKey(GainBuffType.FarmBuff)?.param1 ?? 0
  // A param1 of 15 gives 1500, which is 15 percent. Without the buff the bonus is 0, whatever the
  // table says.
  return useBuff(player, GainBuffType.FarmBuff) ? 100 * percent : 0
}

/** Removes received requests whose crop no longer exists. Bots get new farms each day and with each level. */
function withdrawRequests(player: Player): void {
  const record = player.data("farm")
  // Comparing crop ids, not just fields, also drops a request when a new crop grows where the
  // robbed one stood. An owner who can't be found gives undefined, so that request goes too.
  const open = record.requests.filter(
    ({ role_id, land_id, crop_id }) => player.world.people.find(role_id)?.data("farm").lands[land_id]?.id === crop_id,
  )
  // filter can only remove, so equal lengths mean that nothing changed. This return keeps
  // afterChanges from sending the list each time.
  if (open.length === record.requests.length) return
  record.requests = open
  sendRequests(player)
}

function sendRequests(player: Player): void {
  const { requests } = player.data("farm")
  // Requests from blocked players are hidden, not deleted, so they appear in a later message if
  // the relation changes.
  const robber_share = requests.filter(({ role_id }) => relationOf(player, role_id) !== Relation.Blocked)
  player.send("home.home_farm_robber_share_update_s2c", { type: 0, robber_share })
}

function searchListOf(player: Player): StealTarget[] {
  // Owners who can't be found are left out of the message, but their ids stay in found until the
  // next refresh.
  const owners = player.data("farm").found.flatMap(id => player.world.people.find(id) ?? [])
  return owners.map(owner => targetOf(player, owner))
}
