import { ActivityType } from "../../src/config/contract/activities"
import { openEdition, termOf } from "../activities"
import { type GoodsPair, reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    /** By activity: the number of days with a login, the last such day, and the ids of claimed rewards. */
    signIn: Editions<{ days: number; last: number; claimed: number[] }>
  }
}

const types = [ActivityType.FrogLogin]

/** Events with a reward for each day with a login. */
export default feature({
  name: "signIn",
  fresh: () => ({}),
  editions: { types, fresh: () => ({ days: 0, last: 0, claimed: [] }) },

  onEnter(player) {
    for (const type of types) if (openEdition(player.world, type) && !countDay(player, type)) sendInfo(player, type)
  },

  /** Also counts days that begin while the player is online. */
  afterChanges(player) {
    for (const type of types) if (openEdition(player.world, type)) countDay(player, type)
  },

  claimRest(player, type) {
    if (!types.includes(type)) return []
    return player.world.tables.Act_login.rows.flatMap(({ id }) => claim(player, type, id) ?? [])
  },

  requests: {
    "act.act_login_info_c2s": (player, { act_type }) => sendInfo(player, act_type),

    "act.act_login_reward_c2s"(player, { act_type, day }) {
      if (refuseIfShut(player, act_type)) return
      const goods = claim(player, act_type, day)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_login_reward_s2c", { act_type, get_day: player.edition("signIn", act_type).claimed })
      reward(player, goods)
    },
  },
})

/** Claims the reward of a day. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, type: ActivityType, id: number): readonly GoodsPair[] | undefined {
  const { world } = player
  const { days, claimed } = player.edition("signIn", type)
  const row = world.tables.Act_login.getDataByKey(id)
  const isIts = row?.act_type === type && row.group_id === termOf(world, type)?.group_id
  if (!isIts || row.day > days || claimed.includes(id)) return undefined
  claimed.push(id)
  return row.reward
}

/** Counts the current day. Returns false if it is already counted. */
function countDay(player: Player, type: ActivityType): boolean {
  const record = player.edition("signIn", type)
  const today = player.world.day()
  if (record.last === today) return false
  record.last = today
  record.days++
  sendInfo(player, type)
  return true
}

function sendInfo(player: Player, act_type: ActivityType): void {
  const { days, claimed } = player.edition("signIn", act_type)
  player.send("act.act_login_info_s2c", { act_type, day: days, get_day: claimed })
}
