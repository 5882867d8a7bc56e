import { ActivityType } from "../../src/config/contract/activities"
import { openEdition, termOf } from "../activities"
import { reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    /** By activity: the days on which the player came, the last of them, and the rows that were claimed. */
    signIn: Editions<{ days: number; last: number; claimed: number[] }>
  }
}

const types = [ActivityType.FrogLogin]

/** Events that reward each day on which the player comes. */
export default feature({
  name: "signIn",
  fresh: () => ({}),
  editions: { types, fresh: () => ({ days: 0, last: 0, claimed: [] }) },

  onEnter(player) {
    for (const type of types) if (openEdition(player.world, type) && !count(player, type)) tell(player, type)
  },

  /** Each day begins with a first moment, and so does the event. */
  afterChanges(player) {
    for (const type of types) if (openEdition(player.world, type)) count(player, type)
  },

  requests: {
    "act.act_login_info_c2s": (player, { act_type }) => tell(player, act_type),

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

/** Counts today, once. */
function count(player: Player, type: ActivityType): boolean {
  const record = player.edition("signIn", type)
  const today = player.world.day()
  if (record.last === today) return false
  record.last = today
  record.days++
  tell(player, type)
  return true
}

function tell(player: Player, act_type: ActivityType): void {
  const { days, claimed } = player.edition("signIn", act_type)
  player.send("act.act_login_info_s2c", { act_type, day: days, get_day: claimed })
}
