import type { KVName } from "../../build/generated/messages"
import { MINUTE } from "../../src/base/seconds"
import { COIN, LORE } from "../../src/config/contract/parking"
import { ArgumentKind } from "../../src/config/contract/text"
import { publicInfoOf } from "../character"
import { type GoodsPair, rewardsOf } from "../economy"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { Stay } from "./stays"

/** Ids of `Parking_log`. */
export enum LogAction {
  Home = 1,
  Robbed = 2,
  Defended = 3,
  Tax = 4,
  SentHome = 5,
}

const MAX_ENTRIES = 50

export const nameArgument = ({ saved }: Player): KVName => ({ k: ArgumentKind.Name, v: 0, name: saved.name })
/** Whole minutes, because the text of the entry names only minutes. */
export const durationArgument = (seconds: number): KVName => ({
  k: ArgumentKind.TimeLeft,
  v: seconds - (seconds % MINUTE),
  name: "",
})

/** Adds an entry to a player's log. Its text has two arguments: `subject`, and the number of coins in `goods`. */
export function addLogEntry(
  player: Player,
  entry: LogAction,
  { type, master, pos }: Stay,
  subject: KVName,
  goods: readonly GoodsPair[],
): void {
  if (player instanceof Bot) return
  const { log } = player.data("parking")
  const host = player.world.people.find(master) ?? player
  const coins = goods.find(([gtid]) => gtid === COIN)?.[1] ?? 0
  log.push({
    new_id: (log.at(-1)?.new_id ?? 0) + 1,
    type,
    master_id: master,
    pos,
    action_id: entry,
    reward_list: rewardsOf(goods.filter(([gtid, count]) => count && gtid !== COIN && gtid !== LORE)),
    info_list: publicInfoOf(host, host.power),
    time: player.world.seconds(),
    content: { id: entry, arg_list: [subject, { k: ArgumentKind.Number, v: coins, name: "" }] },
    is_read: 0,
  })
  log.splice(0, log.length - MAX_ENTRIES)
}
