import { ActivityType } from "../../src/config/contract/activities"
import { openEdition, termOf } from "../activities"
import { reward } from "../economy"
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

  requests: {
    "act.act_login_info_c2s": (player, { act_type }) => sendInfo(player, act_type),

    "act.act_login_reward_c2s"(player, { act_type, day }) {
      if (refuseIfShut(player, act_type)) return
      const { world } = player
      const record = player.edition("signIn", act_type)
      const row = world.tables.Act_login.getDataByKey(day)
      const isIts = row?.act_type === act_type && row.group_id === termOf(world, act_type)?.group_id
      if (!isIts || row.day > record.days || record.claimed.includes(day)) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.claimed.push(day)
      player.send("act.act_login_reward_s2c", { act_type, get_day: record.claimed })
      reward(player, row.reward)
    },
  },
})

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
