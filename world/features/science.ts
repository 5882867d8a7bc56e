/*
 * Stores research as levels plus one running science with its end time. A request checks the next
 * level, its conditions and its price, then sets the end; `due` exposes that time, and `onDue`
 * raises the level and frees the slot. Help can bring the end forward through `timer`. Changes are
 * followed by an update of the tree, while entering sends it in full.
 */
import { update } from "../../src/base/update"
import { OpenFunction } from "../../src/config/contract/functions"
import { HelpType } from "../../src/config/contract/guild"
import { RESEARCH_TREE } from "../../src/config/contract/science"
import { pay } from "../economy"
import { feature } from "../Feature"
import { knownLevel } from "../knownLevel"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { strengthOf } from "../strength"

declare module "../Feature" {
  interface PlayerData {
    science: {
      /** Levels by science. */
      levels: Record<number, number>
      /** Id of the science being researched; 0: none. */
      doing: number
      /** End of the research, in server seconds. */
      etime: number
    }
  }
}

/** The row of `Attr_source` under which the attributes of research are listed. */
const SOURCE = 8

/** Research, one science at a time. It continues while the player is offline. */
export default feature({
  name: "science",
  fresh: () => ({ levels: {}, doing: 0, etime: 0 }),

  // Fits a saved record to the current table. Levels are corrected first, since the check of the
  // running research builds on them.
  adapt(player) {
    const record = player.data("science")
    const { levels, doing } = record
    const isKnown = (id: number, level: number) => player.world.tables.Science.getDataByKeys("id", id, "level", level)
    for (const [id, saved] of Object.entries(levels)) {
      levels[+id] = knownLevel(saved, level => isKnown(+id, level))
      // Level 0 is stored as a missing entry. `Object.entries` has made its own list, so deleting
      // here doesn't disturb the loop.
      if (!levels[+id]) delete levels[+id]
    }
    // Research towards level 4 needs a row for level 4; without one it is dropped.
    if (!isKnown(doing, (levels[doing] ?? 0) + 1)) update(record, { doing: 0, etime: 0 })
  },

  botData(member) {
    const levels: Record<number, number> = {}
    const tree = member.world.tables.Science.rows.filter(({ type }) => type === RESEARCH_TREE)
    // Takes one table row per level since the opening. A later row of the same science overwrites
    // the earlier: (1, 1), (1, 2), (2, 1) give science 1 level 2 and science 2 level 1.
    for (const { id, level } of tree.slice(0, member.levelsSince(OpenFunction.FUNC_SCIENCE_AND_TECHNOLOGY)))
      levels[id] = level
    return { levels, doing: 0, etime: 0 }
  },

  onEnter: sendAll,

  due: player => player.data("science").etime,

  onDue(player) {
    const record = player.data("science")
    // Read before the record is cleared, as the level and the message need it.
    const science_id = record.doing
    record.levels[science_id] = (record.levels[science_id] ?? 0) + 1
    update(record, { doing: 0, etime: 0 })
    sendTree(player)
    player.send("science.science_finish_s2c", { science_id })
  },

  strength(player) {
    const { Science } = player.world.tables
    // Each saved level must have a row; `adapt` and the request check this against the table.
    const rows = Object.entries(player.data("science").levels).map(
      ([id, level]) => Science.getDataByKeys("id", +id, "level", level)!,
    )
    return strengthOf(SOURCE, rows)
  },

  timer(player, kind, part) {
    const record = player.data("science")
    // Ads don't name the tree.
    if (kind !== HelpType.Science || (part || RESEARCH_TREE) !== RESEARCH_TREE || !record.doing) return undefined
    return {
      left: record.etime - player.world.seconds(),
      shorten(seconds) {
        // Only moves the end. Raising the level is left to `onDue`.
        record.etime -= seconds
        sendTree(player)
      },
    }
  },

  requests: {
    "science.science_info_c2s": sendAll,

    "science.science_research_c2s"(player, { science_id, science_lv }) {
      const record = player.data("science")
      const levelOf = (id: number) => record.levels[id] ?? 0
      const row = player.world.tables.Science.getDataByKeys("id", science_id, "level", science_lv)
      // Levels can't be skipped: a science not yet researched accepts only level 1.
      const isNext = row?.type === RESEARCH_TREE && science_lv === levelOf(science_id) + 1
      if (!isNext || record.doing) refuse(player, Refusal.Invalid)
      else if (row.condition.some(([id, level]) => levelOf(id) < level)) refuse(player, Refusal.NotOpen)
      else if (!pay(player, row.cost)) refuse(player, Refusal.NotEnough)
      else {
        // Reached only after payment, the last check, so a refused request changes nothing here.
        record.doing = science_id
        record.etime = player.world.seconds() + row.time
        sendTree(player)
      }
    },
  },
})

function sendAll(player: Player): void {
  player.send("science.science_info_s2c", { science_info: [treeOf(player)] })
}

function treeOf(player: Player) {
  const { levels, doing, etime } = player.data("science")
  const science_list = Object.entries(levels).map(([id, science_lv]) => ({ science_id: +id, science_lv }))
  return { type: RESEARCH_TREE, doing, etime, science_list }
}

function sendTree(player: Player): void {
  player.send("science.science_update_s2c", { update_list: [treeOf(player)] })
}
