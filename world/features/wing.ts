/*
 * Keeps a player's wings and everything that makes them stronger. Feathers store only experience,
 * and `featherOf` derives their level from the table whenever it is needed. Activated collections
 * add a bonus to the feather levels, which counts both in `strength` and in `owns`. Some wings are
 * unlocked by feather levels and others are raised with goods through the shared look functions,
 * which get their data from `looks`. The requests check first, pay last and change the data only
 * after the payment.
 */
import type { Feather } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { FigurePart } from "../../src/config/contract/equipment"
import { OpenFunction } from "../../src/config/contract/functions"
import { FEATHER_ITEM } from "../../src/config/contract/goods"
import { PlanKey } from "../../src/config/contract/plans"
import { FeatherMeal, MAX_FINAL_TALENTS } from "../../src/config/contract/wings"
import type { Row } from "../../src/config/Tables"
import { amountOf, canPay, pay, reward, summed } from "../economy"
import { feature } from "../Feature"
import { type LookRules, raiseLook, useLookSkill } from "../lookTrack"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { choiceOf } from "../presets"
import { Refusal, refuse } from "../refuse"

/**
 * Levels of feathers aren't stored here. Wings that feathers unlock don't need an entry in `skins`
 * either; see `owns`.
 */
declare module "../Feature" {
  interface PlayerData {
    wing: {
      /** Id of the worn wings; 0: none. */
      use: number
      /** Experience of each feather. */
      feathers: Record<number, number>
      /** Levels by talent. */
      talents: Record<number, number>
      /** Levels by wings. */
      skins: Record<number, number>
      /** Id of the wings whose skill is in use; 0: none. */
      skill: number
      /** Ids of the activated collections. */
      books: number[]
    }
  }
}

/** The row of `Attr_source` under which the attributes of wings are listed. */
const SOURCE = 14

/**
 * Tells the shared look functions where the levels of wings are kept and which row belongs to a
 * level.
 */
const looks: LookRules = {
  data: player => player.data("wing"),
  lookAt: (player, id, level) => player.world.tables.Back_skin.getDataByKeys("back_id", id, "skin_level", level),
}

/** Wings: feathers with levels, talents, wings that are unlocked with goods, and collections of wings. */
export default feature({
  name: "wing",
  fresh: () => ({ use: 0, feathers: {}, talents: {}, skins: {}, skill: 0, books: [] }),

  // Makes up wings for a bot from the number of levels since the function opened. At 0 the bot has
  // no feathers.
  botData(member) {
    const { Back_level } = member.world.tables
    const levelsOpen = member.levelsSince(OpenFunction.FUNC_BACK)
    // The table has a row per feather and level, so the set reduces it to one id per feather.
    const ids = levelsOpen ? [...new Set(Back_level.rows.map(({ id }) => id))] : []
    // Each feather gets just the experience that its row for this level needs, so a bot at 12 gets
    // the `expend_exp` of level 12. Without such a row it gets 0.
    const experience = ids.map(id => [id, Back_level.getDataByKeys("id", id, "level", levelsOpen)?.expend_exp ?? 0])
    const feathers = Object.fromEntries(experience)
    const isUnlocked = ([, needed]: (typeof ConfigGlobal.back_decoration_unlock)[number]) =>
      needed.every(([, level]) => levelsOpen >= level)
    // Later entries win, so the bot wears the last wings in the list whose needs are all met, or
    // none.
    const use = Number(ConfigGlobal.back_decoration_unlock.findLast(isUnlocked)?.[0] ?? 0)
    return { use, feathers, talents: {}, skins: {}, skill: 0, books: [] }
  },

  strength(player) {
    const { Back_level, Back_talent, Skill_level } = player.world.tables
    const { feathers, talents, skins, skill } = player.data("wing")
    const bonus = bonusOf(player)
    const featherRows = Object.keys(feathers).map(id => {
      // A feather at level 0 gives nothing, and the bonus doesn't change that. At level 48 with a
      // bonus of 3, a table that ends at 50 gives its last row.
      const level = featherOf(player, +id).level
      // With the bonus, a level can lie beyond the last row.
      return level ? (Back_level.getDataByKeys("id", +id, "level", level + bonus) ?? lastOf(player, +id)) : undefined
    })
    const lookRows = Object.entries(skins).map(([id, level]) => looks.lookAt(player, +id, level))
    const talentRows = Object.entries(talents).map(([id, level]) =>
      Back_talent.getDataByKeys("id", +id, "level", level),
    )
    // Only the first skill of the row counts, at the level that the wings have now. If no row is
    // found, the skill adds neither attributes nor power.
    const [skillId, skillLevel] = lookOf(player, skill)?.skin_skill[0] ?? [0, 0]
    const active = Skill_level.getDataByKeys("id", skillId, "level", skillLevel)
    // Drops the rows that weren't found, so that the sums below need no checks.
    const rows = [...featherRows, ...lookRows, ...talentRows].flatMap(row => row ?? [])
    return {
      source: SOURCE,
      attributes: [...rows.flatMap(({ attr }) => attr), ...(active?.ownEffect ?? [])],
      power: rows.reduce((sum, { power }) => sum + power, active?.power ?? 0),
    }
  },

  addToFigure(player, figure) {
    // The part is listed even when no wings are worn, with the value 0.
    figure.equip_list.push({ k: FigurePart.Wings, v: player.data("wing").use })
  },

  plan: choiceOf(
    PlanKey.Wing,
    player => player.data("wing"),
    "skill",
    (player, look) => !look || !!player.data("wing").skins[look],
  ),

  requests: {
    "wing.wing_info_c2s"(player) {
      // The client gets derived feather levels, and all talents in a single list whatever their
      // type.
      const { use, feathers, talents, skins, skill, books } = player.data("wing")
      player.send("wing.wing_info_s2c", {
        use,
        skill_use: skill,
        collection_list: books,
        feather_list: Object.keys(feathers).map(id => featherOf(player, +id)),
        talent_type_list: [{ talent_list: pairsOf(talents) }],
        skin_list: pairsOf(skins),
      })
    },

    "wing.wing_feather_level_up_c2s"(player, { cfg_id, type }) {
      const { level, exp } = featherOf(player, cfg_id)
      const next = player.world.tables.Back_level.getDataByKeys("id", cfg_id, "level", level + 1)
      // One item is one point of experience. If the next level needs 300 and the feather has 220,
      // a whole level takes 80 items, or all 50 if the player has no more. Then the feather stays
      // at its level with 270.
      const count =
        type === FeatherMeal.WholeLevel ? Math.min(amountOf(player, FEATHER_ITEM), (next?.expend_exp ?? 0) - exp) : 1
      // Refuses at the last level and at rows with an `era_level`, which `featherOf` skips too.
      // `pay` comes last because it takes the items.
      if (!next || next.era_level) refuse(player, Refusal.Invalid)
      else if (count < 1 || !pay(player, [[FEATHER_ITEM, count]])) refuse(player, Refusal.NotEnough)
      else {
        player.data("wing").feathers[cfg_id] = exp + count
        player.send("wing.wing_feather_level_up_s2c", { feather: featherOf(player, cfg_id) })
      }
    },

    "wing.wing_use_c2s"(player, { cfg_id }) {
      // Id 0 takes the wings off and needs no check.
      if (cfg_id && !owns(player, cfg_id)) {
        refuse(player, Refusal.NotOpen)
        return
      }
      player.data("wing").use = cfg_id
      player.send("wing.wing_use_s2c", { use: cfg_id })
    },

    "wing.wing_talent_lev_up_c2s"(player, { cfg_id }) {
      const { talents } = player.data("wing")
      const level = (talents[cfg_id] ?? 0) + 1
      const row = player.world.tables.Back_talent.getDataByKeys("id", cfg_id, "level", level)
      // The conditions apply only to the first level. Later levels just need a row and the
      // payment.
      if (!row) refuse(player, Refusal.Invalid)
      else if (level === 1 && !canLearn(player, row)) refuse(player, Refusal.NotOpen)
      else if (!pay(player, row.cost)) refuse(player, Refusal.NotEnough)
      else {
        talents[cfg_id] = level
        player.send("wing.wing_talent_lev_up_s2c", { talent: { k: cfg_id, v: level } })
      }
    },

    "wing.wing_talent_reset_c2s"(player, { type }) {
      const { talents } = player.data("wing")
      const family = player.world.tables.Back_talent.rows.filter(({ job_type }) => job_type === type)
      // Has a row for every level that was paid for: a talent at level 3 gives back the costs of
      // levels 1, 2 and 3. The list must be complete before the levels are deleted, since it is
      // read from them.
      const learnt = family.filter(({ id, level }) => level <= (talents[id] ?? 0))
      for (const { id } of learnt) delete talents[id]
      reward(player, summed(learnt.flatMap(({ cost }) => cost)))
      player.send("wing.wing_talent_reset_s2c", { type })
    },

    "wing.wing_skill_use_c2s"(player, { cfg_id }) {
      // The reply is sent only on success.
      if (useLookSkill(player, looks, cfg_id)) player.send("wing.wing_skill_use_s2c", { skill_use: cfg_id })
    },

    "wing.wing_skin_level_up_c2s"(player, { cfg_id }) {
      if (raiseLook(player, looks, cfg_id))
        player.send("wing.wing_skin_level_up_s2c", { skin: { k: cfg_id, v: player.data("wing").skins[cfg_id]! } })
    },

    "wing.wing_collection_active_c2s"(player, { cfg_id }) {
      const { books } = player.data("wing")
      const row = player.world.tables.Back_book.getDataByKey(cfg_id)
      // An unknown collection is refused in the same way as one that is already active.
      if (!row || books.includes(cfg_id)) refuse(player, Refusal.AlreadyTaken)
      else if (!row.condition.every(id => owns(player, id) || canBuy(player, id))) refuse(player, Refusal.NotOpen)
      else {
        // From now on its levels count in `bonusOf`, which can also unlock wings.
        books.push(cfg_id)
        player.send("wing.wing_collection_active_s2c", { cfg_id })
      }
    },
  },
})

/**
 * With rows for 100, 250 and 450, experience of 300 gives level 2, and 50 gives level 0. The
 * experience is a running total that isn't used up by a level, and the last matching row wins, so
 * the rows must be in ascending order.
 */
function featherOf(player: Player, cfg_id: number): Feather {
  const exp = player.data("wing").feathers[cfg_id] ?? 0
  const rows = player.world.tables.Back_level.getDataListByKey(cfg_id) ?? []
  return { cfg_id, exp, level: rows.findLast(row => !row.era_level && row.expend_exp <= exp)?.level ?? 0 }
}

/**
 * Undefined if the table doesn't know the feather.
 */
function lastOf(player: Player, feather: number): Row<"Back_level"> | undefined {
  return player.world.tables.Back_level.getDataListByKey(feather)?.at(-1)
}

/** Levels that collections add to every feather. */
function bonusOf(player: Player): number {
  // Collections without a row add 0.
  const { Back_book } = player.world.tables
  return player.data("wing").books.reduce((sum, id) => sum + (Back_book.getDataByKey(id)?.level ?? 0), 0)
}

/**
 * Wings that aren't unlocked are looked up at level 0, the row from which `canBuy` takes the
 * price.
 */
function lookOf(player: Player, wing: number) {
  return looks.lookAt(player, wing, player.data("wing").skins[wing] ?? 0)
}

function owns(player: Player, wing: number): boolean {
  const grown = ConfigGlobal.back_decoration_unlock.find(([id]) => id === wing)
  // Wings outside the unlock list are owned once they have a level in `skins`.
  if (!grown) return !!player.data("wing").skins[wing]
  const bonus = bonusOf(player)
  return grown[1].every(([feather, needed]) => {
    const { level } = featherOf(player, feather)
    // With a bonus of 2, a feather at level 8 meets a need of 10. A feather without an entry never
    // does, even if the bonus alone would be enough.
    return feather in player.data("wing").feathers && level + bonus >= needed
  })
}

/** Whether the player can pay for wings. Such wings count for a collection before they are unlocked. */
function canBuy(player: Player, wing: number): boolean {
  const price = lookOf(player, wing)?.expend ?? []
  // Without a price the wings aren't for sale, so an empty list must not count as affordable.
  return price.length > 0 && canPay(player, price)
}

/** Whether a talent can be learned, by the row of its first level. The client applies the same rules. */
function canLearn(player: Player, { id, job_type, condition_1, condition_2 }: Row<"Back_talent">): boolean {
  const { talents } = player.data("wing")
  const rows = player.world.tables.Back_talent.rows
  // The final talent of a branch is the one with the highest id among the rows of the same job and
  // colour.
  const finalTalentOf = ({ job_type, color_type }: Row<"Back_talent">) =>
    Math.max(...rows.filter(row => row.job_type === job_type && row.color_type === color_type).map(row => row.id))
  // Roots are first levels without a `condition_1`; each stands for its branch.
  const roots = rows.filter(row => row.level === 1 && !row.condition_1.length)
  if (!condition_1.length) {
    const started = roots.filter(root => root.job_type === job_type && talents[root.id])
    // A new branch opens only when every branch begun in the same job has its final talent. With
    // none begun, `every` is true and the first root is free.
    return started.every(root => talents[finalTalentOf(root)])
  }
  const finalTalents = new Set(roots.map(finalTalentOf))
  const learnt = [...finalTalents].filter(talent => talents[talent]).length
  // The limit counts final talents of all jobs together.
  if (finalTalents.has(id) && learnt >= MAX_FINAL_TALENTS) return false
  // An empty list counts as not met. Otherwise a talent without a `condition_2` would be open to
  // everyone, since one met list is enough.
  const isMet = (list: typeof condition_1) =>
    list.length > 0 && list.every(([before, level]) => (talents[before] ?? 0) >= level)
  return isMet(condition_1) || isMet(condition_2)
}
