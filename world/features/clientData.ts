import type { ClientData } from "../../build/generated/messages"
import { LAST_LOCAL_SETTING, NeedClearData, ClientData as System } from "../../src/config/contract/clientData"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { wornBy } from "./equip"

declare module "../Feature" {
  interface PlayerData {
    clientData: {
      settings: Record<number, number>
      /** Small texts by system and key. */
      records: Record<number, Record<string, string>>
      /** Id of the tutorial that continues at the next login. 0: none. */
      guide: number
    }
  }
}

const LAST_SETTING = 10_999
/** The first tutorial: wear a piece of equipment. */
const PIECE_GUIDE = 1
/** The second tutorial: claim the first task. */
const TASK_GUIDE = 2
const LONGEST_TEXT = 20_000
const MOST_KEYS = 500
/** Largest size of a system's records, in characters. */
const LARGEST_SYSTEM = 100_000

/** Stores data for the clients: settings, records by system, and the progress of the first tutorials. */
export default feature({
  name: "clientData",
  fresh: ({ world }) => ({ settings: {}, records: {}, guide: world.levers.tutorial ? PIECE_GUIDE : 0 }),

  // The client reads the end of the tutorial from its settings, so they come first.
  onEnter(player) {
    const record = player.data("clientData")
    // Skips tutorials whose goal the player has reached without them.
    if (record.guide === PIECE_GUIDE && wornBy(player).length) record.guide = TASK_GUIDE
    if (record.guide === TASK_GUIDE && player.data("task").main > 1) record.guide = 0
    const { guide, records } = record
    sendSettings(player)
    player.send("role.client_data_s2c", { list: Object.keys(records).map(system => recordOf(player, +system)) })
    player.send("role.role_guide_s2c", { id: guide })
  },

  requests: {
    "role.role_setting_info_c2s": sendSettings,

    "role.role_set_setting_c2s"(player, { type, value }) {
      if (type <= LAST_LOCAL_SETTING || type > LAST_SETTING) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.data("clientData").settings[type] = value
      player.send("role.role_set_setting_s2c", { type, value })
    },

    "role.client_data_c2s"(player, { sys_id, data }) {
      const { records } = player.data("clientData")
      const isTooLong = data.some(({ k, s }) => k.length + s.length > LONGEST_TEXT)
      const kept = { ...(NeedClearData.has(sys_id) ? {} : records[sys_id]) }
      for (const { k, s } of data) kept[k] = s
      const isTooLarge = Object.keys(kept).length > MOST_KEYS || JSON.stringify(kept).length > LARGEST_SYSTEM
      if (isTooLong || isTooLarge || !(sys_id in System)) {
        refuse(player, Refusal.Invalid)
        return
      }
      if (data.length) records[sys_id] = kept
      player.send("role.client_data_s2c", { list: [recordOf(player, sys_id)] })
    },

    "role.role_guide_c2s"(player, { id }) {
      const steps = player.world.tables.Guide.getDataByList("id", id) ?? []
      const record = player.data("clientData")
      record.guide = steps.find(({ next }) => next > 0)?.next ?? 0
      player.send("role.role_guide_s2c", { id: record.guide })
    },
  },
})

function sendSettings(player: Player): void {
  player.send("role.role_setting_info_s2c", { list: pairsOf(player.data("clientData").settings) })
}

function recordOf(player: Player, system: number): ClientData {
  const kept = player.data("clientData").records[system] ?? {}
  return { sys_id: system, data: Object.entries(kept).map(([k, s]) => ({ k, s })) }
}
