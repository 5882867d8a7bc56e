/*
 * Stores the relics that a player owns as pairs of table id and level, and the loadouts that say
 * which relic fills the slot of each type. Requests name an owned relic by its position in
 * `levels`, while layouts hold table ids; `relicsOf` joins the two for the client. Each change of
 * equipment takes a snapshot with `relicsOf` first, so that `sendEquipChanges` can send just the
 * relics that moved. `strength` counts all owned relics, plus the skills of the equipped ones.
 */
import type { RelicInfo } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { PlanKey } from "../../src/config/contract/plans"
import type { Row } from "../../src/config/Tables"
import { pickOne, shuffled } from "../chance"
import { pay } from "../economy"
import { feature } from "../Feature"
import { knownLevel } from "../knownLevel"
import {
  changeLayout,
  chooseTab,
  freshLoadouts,
  isTab,
  type Loadouts,
  layoutOf,
  pairsOfLayout,
  renameTab,
  tabsOf,
} from "../loadouts"
import type { Player } from "../Player"
import { choiceOf } from "../presets"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    relic: {
      /** Owned relics and their levels, in the order in which they were found. */
      levels: [relic: number, level: number][]
      sets: Loadouts
    }
  }
}

/** The row of `Attr_source` under which the attributes of relics are listed. */
const SOURCE = 6

/** Relics: the player finds them one by one, raises their levels, and equips them in loadouts. */
export default feature({
  name: "relic",
  fresh: () => ({ levels: [], sets: freshLoadouts() }),

  adapt(player) {
    const record = player.data("relic")
    // Drops relics whose level comes out as 0. `strength` and `relicsOf` rely on this, because
    // they expect a row for each stored pair. Later relics move up a position, but layouts aren't
    // affected, as they hold table ids.
    record.levels = record.levels
      .map(([id, saved]): [number, number] => [id, knownLevel(saved, level => rowOf(player, id, level))])
      .filter(([, level]) => level)
    for (const layout of Object.values(record.sets.layouts))
      for (const [type, id] of Object.entries(layout)) if (!rowOf(player, id, 1)) layout[+type] = 0
  },

  botData(member, draw) {
    const levelsOpen = member.levelsSince(OpenFunction.FUNC_LEGACY)
    const relics = member.world.tables.Relic.rows.filter(({ level }) => level === 1)
    // One relic for every 3 levels since the function opened, rounded up. `draw` decides the
    // order.
    const found = shuffled(relics, draw).slice(0, Math.ceil(levelsOpen / 3))
    const sets = freshLoadouts()
    // There is one slot for each type, so the last relic found of a type is the equipped one.
    for (const { id, type } of found) layoutOf(sets)[type] = id
    // Relics found earlier have higher levels, up to 20. With 20 levels since the opening there
    // are 7 relics: the first has level 1 + floor(20 / 8) = 3, and the last 1 + floor(2 / 8) = 1.
    return { levels: found.map(({ id }, i) => [id, Math.min(1 + Math.floor((levelsOpen - 3 * i) / 8), 20)]), sets }
  },

  strength(player) {
    const { Skill_level } = player.world.tables
    const rows = player.data("relic").levels.map(([id, level]) => rowOf(player, id, level)!)
    const equipped = rows.filter(({ id, type }) => layoutOf(player.data("relic").sets)[type] === id)
    // The skill and its level come from the row of the relic's current level, so raising a relic
    // can also raise its skill.
    const skills = equipped.map(({ equip: [skill, level] }) => Skill_level.getDataByKeys("id", skill, "level", level)!)
    return {
      source: SOURCE,
      attributes: [...rows.flatMap(({ own }) => own), ...skills.flatMap(({ ownEffect }) => ownEffect)],
      power: [...rows, ...skills].reduce((sum, { power }) => sum + power, 0),
    }
  },

  plan: choiceOf(
    PlanKey.Relic,
    player => player.data("relic").sets,
    "tab",
    (_, tab) => isTab(tab, ConfigGlobal.relic_tab_num),
  ),

  requests: {
    "relic.relic_info_c2s"(player) {
      player.send("relic.relic_info_s2c", { relic_list: relicsOf(player) })
    },

    "relic.relic_find_c2s"(player) {
      const { levels } = player.data("relic")
      const { Relic, Relic_get } = player.world.tables
      const found = new Set(levels.map(([id]) => id))
      // The table has a row for each level, so the ids are made unique first. Relics that are
      // already owned can't be found again.
      const left = [...new Set(Relic.rows.map(({ id }) => id))].filter(id => !found.has(id))
      // The price depends on the number of relics owned: with 4, the fifth row applies. Without a
      // row nothing more can be found.
      const price = Relic_get.getDataByKey(levels.length + 1)?.cost
      if (!left.length || !price) refuse(player, Refusal.Invalid)
      else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
      else {
        // Comes after the payment. The new relic goes to the end, so the positions of the others
        // stay the same and `at(-1)` below is the new one.
        levels.push([pickOne(left), 1])
        player.send("relic.relic_find_s2c", { relic: relicsOf(player).at(-1)! })
      }
    },

    "relic.relic_level_up_c2s"(player, { id }) {
      const entry = player.data("relic").levels[id - 1]
      // The price to leave a level is in the row of that level. An empty price means that the
      // relic can't be raised further, and the request is refused before `pay`.
      const price = entry && rowOf(player, ...entry)?.cost
      if (!price?.length) refuse(player, Refusal.Invalid)
      else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
      else {
        // Changes the stored pair itself. The table must have a row for the new level, because
        // `relicsOf` reads it right after.
        entry![1]++
        player.send("relic.relic_level_up_s2c", { relic: relicsOf(player)[id - 1]! })
      }
    },

    "relic.relic_equip_c2s"(player, { id }) {
      const { levels, sets } = player.data("relic")
      const entry = levels[id - 1]
      // The slot is the relic's type, and the value is its table id, not the position that the
      // client sent.
      if (entry) equip(player, sets.tab, [{ k: rowOf(player, ...entry)!.type, v: entry[0] }])
      else refuse(player, Refusal.Invalid)
    },

    "relic.relic_change_tab_info_c2s"(player, { tab, pos_info }) {
      const { levels } = player.data("relic")
      // The relic must be owned and fit the slot. A value of 0 matches no owned relic, so this
      // request replaces relics but doesn't empty slots.
      const isOwn = ({ k, v }: { k: number; v: number }) =>
        levels.some(([id]) => id === v) && rowOf(player, v, 1)?.type === k
      // The check of the length is needed because `every` accepts an empty list.
      if (isTab(tab, ConfigGlobal.relic_tab_num) && pos_info.length && pos_info.every(isOwn))
        equip(player, tab, pos_info)
      else refuse(player, Refusal.Invalid)
    },

    "relic.relic_tab_info_c2s"(player) {
      const { sets } = player.data("relic")
      player.send("relic.relic_tab_info_s2c", { tab: sets.tab, tab_list: tabsOf(sets, ConfigGlobal.relic_tab_num) })
    },

    "relic.relic_choose_tab_c2s"(player, { tab }) {
      // Must be read before `chooseTab` changes the loadouts, or no difference would be found.
      const before = relicsOf(player)
      if (!chooseTab(player, player.data("relic").sets, tab, ConfigGlobal.relic_tab_num)) return
      player.send("relic.relic_choose_tab_s2c", { new_tab: tab })
      sendEquipChanges(player, before)
    },

    "relic.relic_change_tab_name_c2s"(player, request) {
      const { sets } = player.data("relic")
      if (renameTab(player, sets, isTab(request.tab, ConfigGlobal.relic_tab_num), request))
        player.send("relic.relic_change_tab_name_s2c", request)
    },
  },
})

function rowOf(player: Player, id: number, level: number): Row<"Relic"> | undefined {
  return player.world.tables.Relic.getDataByKeys("id", id, "level", level)
}

/** A relic's own id is its position in the order of finds, from 1. */
function relicsOf(player: Player): RelicInfo[] {
  const { levels, sets } = player.data("relic")
  const layout = layoutOf(sets)
  return levels.map(([cfg_id, lv], i) => {
    const { type } = rowOf(player, cfg_id, lv)!
    return { id: i + 1, cfg_id, lv, location: layout[type] === cfg_id ? type : 0 }
  })
}

function equip(player: Player, tab: number, changes: { k: number; v: number }[]): void {
  const { sets } = player.data("relic")
  const before = relicsOf(player)
  changeLayout(sets, tab, changes)
  player.send("relic.relic_tab_info_update_s2c", { tab, pos_info: pairsOfLayout(sets, tab) })
  sendEquipChanges(player, before)
}

/** Sends the relics whose place has changed. */
function sendEquipChanges(player: Player, before: readonly RelicInfo[]): void {
  // Compares by index, which works because equipping and changing tabs leave the order of `levels`
  // alone. When one relic replaces another of its type, both are sent: the old one with location
  // 0, the new one with its type.
  const change_list = relicsOf(player).filter(({ location }, i) => location !== before[i]!.location)
  if (change_list.length) player.send("relic.relic_equip_s2c", { change_list })
}
