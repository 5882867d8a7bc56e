import { TaskType } from "../../src/config/contract/tasks"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { claimAll } from "./task"

declare module "../Feature" {
  interface PlayerData {
    adventureTitle: {
      rank: number
      /** Ids of tasks whose reward was claimed. */
      received: number[]
    }
  }
}

/** The row of `Attr_source` for these attributes. */
const SOURCE = 12
/** The number of levels after which bots rise by a rank. */
const LEVELS_OF_A_RANK = 12

/** The adventure title: a rank that rises when its tasks are finished. */
export default feature({
  name: "adventureTitle",
  fresh: () => ({ rank: 1, received: [] }),

  botData(member) {
    const ranks = member.world.tables.Adventure_level.rows
    return {
      rank: ranks[Math.min(Math.floor(member.saved.level / LEVELS_OF_A_RANK), ranks.length - 1)]!.id,
      received: [],
    }
  },

  strength(player) {
    return { source: SOURCE, attributes: rankOf(player)?.effect ?? [] }
  },

  tasks(player) {
    const { Adventure_task } = player.world.tables
    const rows = (rankOf(player)?.task_group ?? []).flatMap(id => Adventure_task.getDataByKey(id) ?? [])
    return { type: TaskType.AdventureTitle, rows, received: player.data("adventureTitle").received }
  },

  onEnter: sendRank,

  requests: {
    "adventure_title.adventure_title_info_c2s": sendRank,

    "adventure_title.adventure_title_level_up_c2s"(player) {
      const title = player.data("adventureTitle")
      const { next_id = 0, task_group = [] } = rankOf(player) ?? {}
      // Pays the rewards of finished tasks that weren't claimed.
      const open = task_group.filter(id => !title.received.includes(id))
      if (!next_id || !claimAll(player, TaskType.AdventureTitle, open)) {
        refuse(player, Refusal.Invalid)
        return
      }
      title.rank = next_id
      player.send("adventure_title.adventure_title_level_up_s2c", { level: next_id })
    },
  },
})

function sendRank(player: Player): void {
  player.send("adventure_title.adventure_title_info_s2c", { level: player.data("adventureTitle").rank })
}

function rankOf(player: Player) {
  return player.world.tables.Adventure_level.getDataByKey(player.data("adventureTitle").rank)
}
