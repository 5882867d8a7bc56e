/*
 * Lets players raise handbook entries, each of which has one table row per level, and turns the
 * reached levels into strength. The saved data holds only levels by entry id; `rowOf` combines
 * them with the table, and an entry never raised counts as level 0. Raising an entry checks the
 * conditions in its current row against the player's pets and skills.
 */
import { HandbookKind } from "../../src/config/contract/handbook"
import type { Row } from "../../src/config/Tables"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { strengthOf } from "../strength"

declare module "../Feature" {
  interface PlayerData {
    /** Levels of the handbook's entries by id. */
    collection: Record<number, number>
  }
}

/** The row of `Attr_source` for the attributes of the handbook. */
const SOURCE = 10

/** The collection handbook: sets of skills and pets that give attributes. */
export default feature({
  name: "collection",
  fresh: () => ({}),

  /** Bots have collected all sets of which they own every part. */
  botData(member) {
    const rows = member.world.tables.Illustrated.rows.filter(({ level }) => !level)
    const levelOf = ({ condition }: Row<"Illustrated">) =>
      Math.min(
        ...condition.map(([kind, id]) => member.data(kind === HandbookKind.Pet ? "pet" : "skill").levels[id] ?? 0),
      )
    // The weakest part decides, at half its level rounded up and at most 10. A lowest level of 5
    // gives 3, 20 or more gives 10, and a part that isn't owned gives 0.
    return Object.fromEntries(rows.map(row => [row.id, Math.min(10, Math.ceil(levelOf(row) / 2))]))
  },

  strength: player =>
    strengthOf(
      SOURCE,
      Object.keys(player.data("collection")).flatMap(id => rowOf(player, +id) ?? []),
    ),

  onEnter(player) {
    const rows = player.world.tables.Illustrated.rows.filter(({ level }) => !level)
    const types = [...new Set(rows.map(({ type }) => type))]
    player.send("collection.collection_info_s2c", {
      type_list: types.map(type => ({
        type,
        collection_list: rows.filter(row => row.type === type).map(({ id }) => entryOf(player, id)),
      })),
    })
  },

  requests: {
    "collection.collection_enhance_c2s"(player, { cfg_id }) {
      // The row of the current level holds the conditions for reaching the next one. An unknown id
      // has no row, and a row without conditions can't be raised, so both are refused.
      const row = rowOf(player, cfg_id)
      if (!row?.condition.length || !row.condition.every(condition => isMet(player, condition))) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.data("collection")[cfg_id] = row.level + 1
      player.send("collection.collection_enhance_s2c", { collection: entryOf(player, cfg_id) })
    },
  },
})

function rowOf(player: Player, id: number): Row<"Illustrated"> | undefined {
  return player.world.tables.Illustrated.getDataByKeys("id", id, "level", player.data("collection")[id] ?? 0)
}

/** `state` 1 marks entries at their highest level. */
function entryOf(player: Player, id: number) {
  const lv = player.data("collection")[id] ?? 0
  // An entry is at the top when the table has no row for the level above.
  const isTop = !player.world.tables.Illustrated.getDataByKeys("id", id, "level", lv + 1)
  return { cfg_id: id, lv, state: Number(isTop) }
}

function isMet(player: Player, [kind, id, level]: Row<"Illustrated">["condition"][number]): boolean {
  // Conditions of other kinds count as met.
  if (kind !== HandbookKind.Pet && kind !== HandbookKind.Skill) return true
  const { levels } = player.data(kind === HandbookKind.Pet ? "pet" : "skill")
  return (levels[id] ?? 0) >= level
}
