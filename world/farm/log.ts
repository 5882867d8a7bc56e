import type { FarmBattleReport, FarmLogEntry, KVName } from "../../build/generated/messages"
import { RoleRedPointSystemEnum } from "../../src/config/contract/character"
import { HelpUpdate } from "../../src/config/contract/farm"
import { FarmRed } from "../../src/config/contract/redDots"
import { ArgumentKind } from "../../src/config/contract/text"
import { headOf } from "../character"
import { type Duel, fighterOf } from "../duels"
import type { Player } from "../Player"
import type { Crop } from "./crops"

/** Kinds of log entries: ids of rows of `Farm_action`. */
export enum Action {
  Harvested = 1,
  /** 3 and 4 are the mill and the hothouse. */
  BarnBuilt = 2,
  Robbed = 5,
  Stole = 6,
  Caught = 7,
  DroveOff = 8,
  Helped = 9,
  Watered = 10,
}

const KEPT = 40
const PAGE = 10
/** Crops have goods ids from here on. */
const FIRST_GOODS = 6000

/** Adds an entry to a player's log. `other`: the other player who took part. `values`: a crop's goods id, and numbers. */
export function addLogEntry(
  player: Player,
  action: Action,
  other: Player | undefined,
  values: readonly number[],
): void {
  const record = player.data("farm")
  const arg_list: KVName[] = values.map((v, i) => ({
    k: !i && v > FIRST_GOODS && v < 7000 ? ArgumentKind.Goods : ArgumentKind.Number,
    v,
    name: "",
  }))
  const entry: FarmLogEntry = {
    id: ++record.entries,
    action_id: action,
    time: player.world.seconds(),
    // The player's own harvests and buildings need no red dot.
    is_read: other ? 0 : 1,
    farm_id: other?.id ?? 0,
    role_id: other?.id ?? 0,
    farm_name: other?.saved.name ?? "",
    level: other?.saved.level ?? 0,
    head: other && headOf(other),
    content: { id: 0, arg_list },
  }
  record.log.unshift(entry)
  record.log.splice(KEPT)
  sendUnread(player)
}

/** Adds the report of a fight against a thief. */
export function addReport(player: Player, attacker: Player, thief: Player, { vid, time, winner }: Duel): void {
  const record = player.data("farm")
  const sideOf = (side: Player) => ({ ...fighterOf(side), head: headOf(side) })
  const entry: FarmBattleReport = {
    id: ++record.entries,
    vid,
    time,
    atk_role: sideOf(attacker),
    def_role: sideOf(thief),
    win_id: winner,
    is_read: 0,
  }
  record.reports.unshift(entry)
  record.reports.splice(KEPT)
  sendUnread(player)
}

/**
 * Returns a page of a log, and marks its entries and all older ones as read, so that the red dot disappears. Pages are
 * counted from 1, and the last one is empty.
 */
export function readPage<T extends { is_read: number }>(player: Player, list: readonly T[], page: number): T[] {
  const rows = page > 0 ? list.slice((page - 1) * PAGE, page * PAGE) : []
  const entries = rows.map(row => ({ ...row }))
  if (rows.length) for (const row of list.slice((page - 1) * PAGE)) row.is_read = 1
  sendUnread(player)
  return entries
}

/** Sends the number of unread entries in both logs. */
export function sendUnread(player: Player): void {
  const { log, reports } = player.data("farm")
  const newIn = (rows: readonly { is_read: number }[]) => rows.filter(row => !row.is_read).length
  player.send("role.role_red_point_change_s2c", {
    red_point_info: {
      system: RoleRedPointSystemEnum.System_Farm,
      detail_list: [
        { module: FarmRed.Actions, num: newIn(log) },
        { module: FarmRed.Battles, num: newIn(reports) },
      ],
    },
  })
}

/** Withdraws the requests for help with a crop. */
export function cancelHelpRequests(owner: Player, crop: Crop): void {
  for (const id of crop.share_list) {
    const helper = owner.world.people.find(id)
    const requests = helper?.data("farm").requests
    const over = requests?.filter(request => request.crop_id === crop.id) ?? []
    if (!helper || !over.length) continue
    helper.data("farm").requests = requests!.filter(request => request.crop_id !== crop.id)
    helper.send("home.home_farm_robber_share_update_s2c", { type: HelpUpdate.Remove, robber_share: over })
  }
}
