/*
 * Keeps which hair colours and dresses a player owns, at which level, and which one of each type
 * is worn. Looks come from the defaults, from an unlock request or, for hair, automatically once
 * the price is at hand. Owned looks add to the strength whether worn or not, while the figure
 * shows just the worn ones. The two exported functions let other code ask about the goods that
 * looks use.
 */
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { SkinType } from "../../src/config/contract/character"
import { shuffled } from "../chance"
import { amountOf, pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf, sumOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { strengthOf } from "../strength"

declare module "../Feature" {
  interface PlayerData {
    looks: {
      /** Types and the id of the worn look. */
      worn: Record<number, number>
      /** Ids of owned looks and their levels. */
      owned: Record<number, number>
    }
  }
}

/** The row of `Attr_source` for these attributes. */
const SOURCE = 13

/** Hair colours and dresses. */
export default feature({
  name: "looks",

  // The defaults are both worn and owned at level 1, as changing back to a look requires owning
  // it.
  fresh: () => ({
    worn: Object.fromEntries(ConfigGlobal.default_skin),
    owned: Object.fromEntries(ConfigGlobal.default_skin.map(([, id]) => [id, 1])),
  }),

  botData({ world }, draw) {
    const skins = shuffled(world.tables.Skin.rows, draw)
    // The first match in the shuffled rows is a random look of its type. The table must have at
    // least one row for both types, or reading `id` throws.
    const worn = Object.fromEntries(
      [SkinType.Hair, SkinType.Dress].map(type => [type, skins.find(skin => skin.type === type)!.id]),
    )
    return { worn, owned: Object.fromEntries(Object.values(worn).map(id => [id, 1])) }
  },

  strength(player) {
    const { Fashion_skin } = player.world.tables
    // Object keys are strings, so `+id` turns them back into numbers for the lookup. Looks without
    // a row for their level add nothing.
    const rows = Object.entries(player.data("looks").owned).flatMap(
      ([id, level]) => Fashion_skin.getDataByKeys("skin_id", +id, "skin_level", level) ?? [],
    )
    return strengthOf(SOURCE, rows)
  },

  addToFigure(player, figure) {
    const { worn } = player.data("looks")
    figure.hair_figure = worn[SkinType.Hair] ?? 0
    // Hair has a field of its own, with 0 for none; a dress is listed only if one is worn.
    if (worn[SkinType.Dress]) figure.skin_list.push({ k: SkinType.Dress, v: worn[SkinType.Dress] })
  },

  onEnter: sendWorn,

  /** Turns dyes into hair colours as soon as the player has them. */
  afterChanges(player) {
    const { owned } = player.data("looks")
    for (const { id, condition } of player.world.tables.Skin.getDataByList("type", SkinType.Hair) ?? []) {
      // `pay` comes last because it takes the goods: owned colours must not be charged again, and
      // colours without a price aren't given away.
      if (owned[id] || !condition.length || !pay(player, condition)) continue
      owned[id] = 1
      sendOwned(player)
    }
  },

  requests: {
    "role.role_used_skin_list_c2s": sendWorn,
    "role.role_skin_list_c2s": sendOwned,

    "role.role_change_skin_c2s"(player, { id }) {
      const { worn, owned } = player.data("looks")
      const type = typeOf(player, id)
      if (!type || !owned[id]) {
        refuse(player, Refusal.Invalid)
        return
      }
      // One look is worn per type, so this replaces the previous one and leaves the other type
      // alone.
      worn[type] = id
      player.send("role.role_change_skin_s2c", { figure: { k: type, v: id } })
    },

    "role.role_unlock_skin_c2s"(player, { skin_id }) {
      const { owned } = player.data("looks")
      const price = player.world.tables.Skin.getDataByKey(skin_id)?.condition
      if (!price?.length || owned[skin_id]) refuse(player, Refusal.Invalid)
      else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
      else {
        owned[skin_id] = 1
        player.send("role.role_unlock_skin_s2c", {})
        sendOwned(player)
      }
    },

    "role.role_skin_upgrade_lv_c2s"(player, { skin_id }) {
      const { Fashion_skin } = player.world.tables
      const { owned } = player.data("looks")
      const level = owned[skin_id] ?? 0
      // The row of the current level holds the price of the next one: at level 2, the `expend` of
      // row 2 leads to level 3. An empty price ends the upgrades.
      const price = Fashion_skin.getDataByKeys("skin_id", skin_id, "skin_level", level)?.expend
      if (!price?.length) refuse(player, Refusal.Invalid)
      else if (!pay(player, price)) refuse(player, Refusal.NotEnough)
      else {
        owned[skin_id] = level + 1
        player.send("role.role_skin_upgrade_lv_s2c", { skin_id, skin_lv: level + 1 })
      }
    },

    "role.role_job_figure_c2s"(player, { job }) {
      const role = player.data("role")
      // Looks of earlier jobs are allowed.
      let known = role.job
      // Walks back from the current job through `front_job` until it meets the requested one.
      // Reaching 0 means that the player never passed through it on this path. Only the style
      // changes, not the job.
      while (known && known !== job) known = player.world.tables.Jobs.getDataByKey(known)?.front_job ?? 0
      if (!known) refuse(player, Refusal.Invalid)
      else {
        role.style = job
        player.send("role.role_job_figure_s2c", {})
      }
    },
  },
})

/** Whether some goods unlock a hair colour or dress that the player has, or can already unlock. */
export function isSpareLook(player: Player, gtid: number): boolean {
  const look = player.world.tables.Skin.rows.find(({ condition }) => condition.some(([needed]) => needed === gtid))
  return !!look && (!!player.data("looks").owned[look.id] || amountOf(player, gtid) > 0)
}

/** Returns how much of some goods the levels of the player's dresses have cost. */
export function paidForDresses(player: Player, gtid: number): number {
  const { owned } = player.data("looks")
  // At level 3, the rows of levels 1 and 2 count, but not row 3, whose price is for the next step.
  // The price of unlocking isn't included.
  const paid = player.world.tables.Fashion_skin.rows.filter(row => row.skin_level < (owned[row.skin_id] ?? 0))
  return sumOf(paid.flatMap(({ expend }) => expend)).get(gtid) ?? 0
}

function sendWorn(player: Player): void {
  player.send("role.role_used_skin_list_s2c", { figure_list: pairsOf(player.data("looks").worn) })
}

function typeOf(player: Player, id: number): number {
  return player.world.tables.Skin.getDataByKey(id)?.type ?? 0
}

function sendOwned(player: Player): void {
  // Clients get the whole list, so it is sent again after an unlock.
  const skin_list = Object.entries(player.data("looks").owned).map(([id, level]) => ({
    type: typeOf(player, +id),
    cfg_id: +id,
    level,
  }))
  player.send("role.role_skin_list_s2c", { skin_list })
}
