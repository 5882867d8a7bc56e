/*
 * Tells how to open the parking views with sample content, and prepares a player whose data fills
 * them. An entry of `samples` is a list of opening arguments, an object that names a tab of
 * another view, or a function that opens the view itself or returns the arguments. Several
 * functions first request a car park and open their view on the update event, because the view
 * reads from the cache. `prepare` writes some of the player's data directly and creates the rest
 * through commands and requests to the world.
 */
import type { After } from "../../../../tools/samples"
import type { Player } from "../../../../world/Player"
import { addLogEntry, durationArgument, LogAction, nameArgument } from "../../../../world/parking/log"
import { rob } from "../../../../world/parking/robbing"
import { LIMIT, stablesIn, staysOf } from "../../../../world/parking/stays"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  ParkingMainView: [],
  // The callback is registered before the main view is opened, so that it cannot miss that moment.
  ParkingShopView: (after: After) => {
    after("ParkingMainView", () => uiMgr.openView("ParkingShopView"))
    uiMgr.openView("ParkingMainView")
  },
  ParkingGainView: [5],
  ParkingHorseParkManageView: [2],
  ParkingRobView: () => {
    const own = ISN("RoleDataCache").GetRoleId()
    const open = () => {
      // The listener removes itself first. `ParkingRobView` requests the same data every minute,
      // and each update would otherwise open the views again.
      normalEvent.off("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
      // Needs at least one mount of another player in the player's own car park.
      const guest = ISN("ParkingDataCache").space_list.find(({ role_id }) => role_id !== own)
      uiMgr.openView("ParkingMainView")
      // The type 0 and the player's id must equal those requested below, or the view closes itself
      // on opening.
      uiMgr.openView("ParkingRobView", guest!.pos, 0, own)
    }
    normalEvent.on("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
    ISN("ParkingControl").reqParkingInfo(0, own)
  },
  ParkingPvpResultView: () => {
    const [own, other] = ["", "Rosalind"].map(name => ({ name, head: name && `heads/${name}` }))
    // The returned list becomes the opening arguments, here a single `DuelResult`.
    return [{ isWin: true, objs: [own, other] }]
  },
  ParkingHorseManageView: [],
  // `void` drops the result of `openView`, so that it is not taken for opening arguments.
  HorseRebuildView: () => void uiMgr.openView("HorseView", 84),
  ParkingHorseExpAddView: [203, 5],
  ParkingTaxSettingView: [],
  ParkingPayTaxView: () => {
    const open = () => {
      normalEvent.off("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
      uiMgr.openView("ParkingPayTaxView", 5, 2)
    }
    normalEvent.on("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
    ISN("ParkingControl").reqParkingInfo(0, 900_030)
  },
  ParkingRenameView: [],
  ParkingRuleTips: [201238],
  ParkingDecorateView: () => {
    const own = ISN("RoleDataCache").GetRoleId()
    const open = () => {
      normalEvent.off("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
      uiMgr.openView("ParkingMainView")
      uiMgr.openView("ParkingDecorateView")
    }
    normalEvent.on("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
    ISN("ParkingControl").reqParkingInfo(0, own)
  },
  ParkingDecorateDetailView: () => {
    const own = ISN("RoleDataCache").GetRoleId()
    const open = () => {
      normalEvent.off("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
      uiMgr.openView("ParkingMainView")
      // An id that `prepare` also enters in the player's `skins`.
      uiMgr.openView("ParkingDecorateDetailView", 10002)
    }
    normalEvent.on("PARKING_CUR_PARKING_INFO_UPDATE" as never, open)
    ISN("ParkingControl").reqParkingInfo(0, own)
  },
  ParkingSpaceView: (after: After) => {
    after("ParkingMainView", () => uiMgr.openView("ParkingSpaceView"))
    uiMgr.openView("ParkingMainView")
  },
  ParkingLogView: (after: After) => {
    after("ParkingMainView", () => uiMgr.openView("ParkingLogView"))
    uiMgr.openView("ParkingMainView")
  },
  ParkingDetailLogView: { of: "ParkingLogView", tab: 121, over: "ParkingMainView" },
  ParkingBattleLogView: { of: "ParkingLogView", tab: 122, over: "ParkingMainView" },
  ParkingCrossRewardView: [1],
  ParkingRewardInfoView: [[{ gtid: 201, num: 480, type: 0 }]],
  ParkingFriendSpaceView: { of: "ParkingSpaceView", tab: 123, over: "ParkingMainView" },
  ParkingSearchSpaceView: { of: "ParkingSpaceView", tab: 124, over: "ParkingMainView" },
  ParkingPublicSpaceView: { of: "ParkingSpaceView", tab: 125, over: "ParkingMainView" },
}

/** Gives the player parked mounts with earnings, decorations, friends and a robbery. */
export function prepare(player: Player): void {
  // Runs first, so that the values set below win wherever both set the same ones.
  dress(player)
  const { saved, world } = player
  saved.goods[3] = 30_000_000
  saved.level = 60
  update(saved.goods, { 201: 12_400, 202: 3_100, 203: 12, 1061: 30, 1062: 8 })
  update(player.data("mount"), { use: 5, exp: 40_000, skins: { 101: 3, 103: 2 } })
  update(player.data("parking"), {
    tax: { is_open: 1, protect_ratio: 12, protect_type: 0 },
    shown: 5,
    cars: { 7: 71_000, 5: 17_000, 2: 3000 },
  })
  update(player.data("parking").skins, { 10002: 3, 30003: 1 })
  world.command(player, "guild Origami")
  // The first eight become friends, and those from index 13 on become favourites. The log entries
  // and robberies below use the indices 0 to 6, so at least seven people must be found.
  const people = world.people.near(player, 16)
  player.data("friend").friends = people.slice(0, 8).map(({ id }) => id)
  player.data("parking").favourites = people.slice(13).map(({ id }) => id)
  // Parks through the same kind of request that a client sends, so the world creates the stay
  // itself.
  const park = (type: number, master_id: number, mount_id: number, pos: number) =>
    world.answer(player, "car_park.car_park_parking_start_c2s", {
      type,
      master_id,
      mount_id,
      pos,
      is_protect: 0,
      is_replace: 0,
    })
  // The player's stays have to exist before `staysOf` is read below. Mount 5 stands in the
  // player's own car park and mount 2 in another one.
  park(0, player.id, 5, 1)
  park(1, 1, 2, 3)
  world.command(player, "parked 200")
  // Other players' mounts would leave soon after the time limit.
  for (const stay of stablesIn(world).stays) stay.start = Math.max(stay.start, world.seconds() - LIMIT)
  // The first stay serves as the pattern for the log entries.
  const [stay] = staysOf(player)
  const coins = [[201, 1840]] as const
  // Makes a copy with another host, which leaves the real stay unchanged.
  const stayAt = (host: number) => ({ ...stay!, master: people[host]!.id })
  addLogEntry(player, LogAction.Home, stayAt(4), durationArgument(7 * 3600), coins)
  addLogEntry(player, LogAction.Tax, stay!, nameArgument(people[1]!), coins)
  addLogEntry(player, LogAction.SentHome, stayAt(2), nameArgument(people[2]!), coins)
  // The first robber attacks the real stay. The other two attack copies that are hosted by the
  // people with the indices 5 and 6.
  for (const [i, robber] of people.slice(0, 3).entries()) rob(robber, i ? stayAt(i + 4) : stay!)
  // Read after the robberies, so that entries added by them are shifted as well. In a list of
  // three, the times move back by 10,800, 5,400 and 0 seconds, which leaves the last entry as the
  // newest.
  const { log, reports } = player.data("parking")
  // An hour and a half between two entries.
  for (const entries of [log, reports])
    for (const [i, entry] of entries.entries()) entry.time -= (entries.length - 1 - i) * 5400
  world.answer(player, "car_park.car_park_info_c2s", { type: 0, master_id: player.id, ceng: 0 })
}
