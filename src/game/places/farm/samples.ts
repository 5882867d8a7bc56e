/*
 * Supplies opening arguments for the farm's views and a player whose farm gives them something to
 * show. An entry is an argument list, a function that returns one, or a reference to a tab of
 * another view; most functions open the farm screen first, so that the view lies above it.
 * `prepare` plants through the world's own requests, then edits times and adds thefts, log entries
 * and help requests. Its steps build on each other: crops must exist before their times change,
 * and log entries before they are spread over time.
 */
import { fightThief } from "../../../../world/farm/fights"
import { Action, addLogEntry } from "../../../../world/farm/log"
import { askForHelp } from "../../../../world/farm/neighbours"
import { beginTheft } from "../../../../world/farm/thefts"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

/** Most of these views open on top of the farm screen. */
export const samples = {
  PlantMainView: [],
  SeedSelectView: () => {
    uiMgr.openView("PlantMainView")
    return [4]
  },
  PlantDetailView: () => {
    uiMgr.openView("PlantMainView")
    return [3, 0, ISN("PlantModel").getLandInfoById(3)]
  },
  FertilizeSelectView: () => {
    uiMgr.openView("PlantMainView")
    return [3, 0, 1680]
  },
  PlantShopView: () => {
    uiMgr.openView("PlantMainView")
    return [0]
  },
  PlantStealView: () => {
    uiMgr.openView("PlantMainView")
    return []
  },
  FarmFriendView: () => {
    uiMgr.openView("PlantMainView")
    return []
  },
  PlantLogView: () => {
    uiMgr.openView("PlantMainView")
    return [0]
  },
  PlantDetailLogView: { of: "PlantLogView", tab: 71, over: "PlantMainView" },
  PlantBattleLogView: { of: "PlantLogView", tab: 72, over: "PlantMainView" },
  FarmBuildingUpgradeView: () => {
    uiMgr.openView("PlantMainView")
    return [1]
  },
  // Land 5 is the one on which `prepare` leaves a theft running.
  PlantThiefView: () => {
    uiMgr.openView("PlantMainView")
    return [ISN("RoleDataCache").GetRoleId(), ISN("PlantModel").getLandInfoById(5)]
  },
  FarmHelpView: [],
  FarmHelpShareDetailView: () => [5, { role_id: 1, name: "Otto", landIdToInfo: ISN("PlantModel").getallLandInfo() }],
  PlantFriendView: () => {
    uiMgr.openView("PlantMainView")
    // Without a crop on land 5 the three crop arguments are undefined.
    const { crop } = ISN("PlantModel").getLandInfoById(5) ?? {}
    return [2, { landId: 5, thiefRoleId: crop?.robber?.id, cropId: crop?.id, shareList: crop?.share_list }]
  },
  ThiefGetView: [[{ gtid: 9, num: 48, type: 0 }]],
}

/** Gives the player a farm with a crop in each state, a theft, log entries and a help request. */
export function prepare(player: Player): void {
  dress(player)
  const { saved, world } = player
  update(saved.goods, { 2: 3480, 9: 1260, 10: 107, 101: 9, 102: 14, 103: 2, 111: 6, 112: 4, 113: 5 })
  player.data("refills").next = { 101: 1, 112: 1, 113: 1 }
  const farm = player.data("farm")
  farm.exp = 220
  farm.buildings = { 1: { level: 3, start: 0, end: 0, acc: 0 }, 2: { level: 2, start: 0, end: 0, acc: 0 } }
  world.answer(player, "home.home_farm_info_c2s", { role_id: 0 })
  const seeds = [103, 102, 101, 103, 102]
  // Lands count from 1, so the first seed, 103, goes to land 1 and the last, 102, to land 5.
  for (const [i, seed_id] of seeds.entries())
    world.answer(player, "home.home_farm_plant_c2s", { seed_id, land_id: i + 1 })
  player.data("friend").friends = world.people.bots.slice(-9).map(({ id }) => id)
  const now = world.seconds()
  // Shares of the growth time: ripe, in bloom, a sprout, a seed, and ripe again.
  for (const [i, share] of [2, 0.7, 0.3, 0, 2].entries()) {
    const crop = farm.lands[i + 1]
    // `acc_time` shortens the countdown. With 1000 seconds to go, share 0.7 leaves 300 seconds, 0
    // leaves all 1000, and 2 puts the end 1000 seconds in the past.
    if (crop) crop.acc_time = Math.round(share * (crop.end_time - now))
  }
  world.answer(player, "home.home_farm_info_c2s", { role_id: 0 })
  const thieves = world.people.near(player, 5)
  const friends = player.data("friend").friends.map(id => world.people.find(id)!)
  // Holds the crop object of land 5 itself, not a copy, so the time changes below also apply to
  // the farm.
  const robbed = { owner: player, land: 5, crop: farm.lands[5]! }
  // Each of these thieves is fought right after the theft begins. The second thief comes last and
  // isn't fought, so that theft is still running.
  for (const thief of thieves.slice(2)) {
    beginTheft(thief, player, robbed.crop)
    fightThief(player, robbed)
  }
  beginTheft(thieves[1]!, player, robbed.crop)
  // The theft is half done, and must not end while screenshots are taken.
  robbed.crop.start_time -= 3600
  robbed.crop.end_time += 3600
  // All entries must be added before the loop over both logs, which moves each one back by its
  // index: index 3 goes back 3 × 5400 = 16200 seconds.
  addLogEntry(player, Action.BarnBuilt, undefined, [3])
  // The list of farms nearby must not repeat the robbers.
  const robbers = friends.filter(({ id }) => thieves.every(thief => thief.id !== id))
  // With nine friends and five thieves at least four friends remain, enough for indexes 1 and 2.
  addLogEntry(player, Action.Robbed, robbers[2], [6011, 12])
  addLogEntry(player, Action.Robbed, robbers[1], [6012, 19])
  addLogEntry(player, Action.Watered, friends[0], [6011, 30])
  addLogEntry(player, Action.Harvested, undefined, [6013, 200])
  // Hours between two entries.
  for (const entries of [farm.log, farm.reports]) for (const [i, entry] of entries.entries()) entry.time -= i * 5400
  for (const friend of friends.slice(0, 4)) {
    // The negated friend id gives each copy an id of its own. The copy is shallow, so it needs a
    // new `share_list`; otherwise all copies would share the list of the player's crop.
    const crop = { ...robbed.crop, id: -friend.id, share_list: [] }
    friend.data("farm").lands[5] = crop
    askForHelp(player, { owner: friend, land: 5, crop })
  }
}
