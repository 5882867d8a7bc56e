import { TaskType } from "../../src/config/contract/tasks"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { claimAll } from "./task"

declare module "../Feature" {
  interface PlayerData {
    adventureTitle: {
      rank: number
      /** Tasks that are paid for. */
      received: number[]
    }
  }
}

/** The row of `Attr_source` that players see it under. */
const SOURCE = 12
/** How many levels it takes the cast to rise by a rank. */
const LEVELS_OF_A_RANK = 12

/** The title that grows with the player's adventures. */
export default feature({
  name: "adventureTitle",
  fresh: () => ({ rank: 1, received: [] }),

  botData(member) {
    const ranks = member.world.tables.Adventure_level.getDatas()!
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
      // What is finished and not yet claimed is paid on the way.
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
