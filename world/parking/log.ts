import type { KVName } from "../../build/generated/messages"
import { ArgumentKind } from "../../src/config/contract/text"
import { publicInfoOf } from "../character"
import { type GoodsPair, rewardsOf } from "../economy"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { Stay } from "./stays"

/** What happens to mounts and yards, by the rows of `Parking_log`. */
export enum Entry {
  Home = 1,
  Robbed = 2,
  Defended = 3,
  Tax = 4,
  SentHome = 5,
}

const KEPT = 50

export const nameOf = ({ saved }: Player): KVName => ({ k: ArgumentKind.Name, v: 0, name: saved.name })
export const lasted = (seconds: number): KVName => ({ k: ArgumentKind.TimeLeft, v: seconds, name: "" })

/** Writes into a player's log what somebody else has to do with. */
export function note(
  player: Player,
  entry: Entry,
  { type, master, pos }: Stay,
  who: Player,
  words: KVName[],
  goods: readonly GoodsPair[],
): void {
  if (player instanceof Bot) return
  const { log } = player.data("parking")
  log.push({
    new_id: (log.at(-1)?.new_id ?? 0) + 1,
    type,
    master_id: master,
    pos,
    action_id: entry,
    reward_list: rewardsOf(goods.filter(([, count]) => count)),
    info_list: publicInfoOf(who, who.power),
    time: player.world.seconds(),
    content: { id: entry, arg_list: words },
    is_read: 0,
  })
  log.splice(0, log.length - KEPT)
}
