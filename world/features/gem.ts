/*
 * Creates, wears and upgrades gems and adds up their strength. Rough gems in the player's goods
 * become gems through `cutGem` and `newGem`; `upgrade` later feeds gems and cloths into another
 * one, with `raise` applying the new level. The saved data holds all gems by id, and `worn` refers
 * to them by id, so a worn gem must not be deleted. Functions that roll values take an optional
 * `draw`, which lets `botData` supply its own source of chance.
 */
import type { GemInfo as Gem, Messages } from "../../build/generated/messages"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { OpenFunction } from "../../src/config/contract/functions"
import { GEM_SLOTS, GEM_STEP } from "../../src/config/contract/gems"
import { CLOTH } from "../../src/config/contract/goods"
import { upgradedGem } from "../../src/config/gemExp"
import type { Row } from "../../src/config/Tables"
import { between, type Draw, pickBy, pickOne } from "../chance"
import { amountOf, pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import type { Strength } from "../strength"
import type { World } from "../World"

interface Gems {
  /** Gem ids by slot. 0: none. */
  worn: Record<number, number>
  /**
   * All gems of the player by gem id, worn or not.
   */
  gems: Record<number, Gem>
  /** The last assigned gem id. */
  last: number
}

declare module "../Feature" {
  interface PlayerData {
    gem: Gems
  }
}

/** The row of `Attr_source` under which the attributes of gems are listed, together with those of artifacts. */
const SOURCE = 9
/** Percentage bonuses of gems, and the attributes under which all sources of the same bonus are added up. */
const bonuses: Readonly<Record<number, number>> = { 2008: AttributeBonus.Defence, 2018: AttributeBonus.Health }
/** Gem ids start here. Rewards hold gem ids in the place of goods ids, so the two must differ. */
const ABOVE_GOODS = 10_000_000

/** The gems of artifacts. Goods turn into random gems, which are worn in six slots and upgraded with each other. */
export default feature({
  name: "gem",
  // Every slot is present from the start, because the wear request takes `pos_id in worn` as its
  // test for a valid slot.
  fresh: () => ({ worn: Object.fromEntries(GEM_SLOTS.map(slot => [slot, 0])), gems: {}, last: 0 }),

  /** Gems of older heroes have at least the attributes of a new gem of their level. */
  adapt(player) {
    const { world } = player
    for (const gem of Object.values(player.data("gem").gems)) {
      // The main value grows in proportion to the level, as in `raise`, so its minimum does too:
      // with a least initial value of 20, a gem of level 5 gets at least 100.
      for (const main of gem.base_attr) main.v = Math.max(main.v, gem.lv * leastOf(mainRows(world, gem), main.k))
      // Random attributes don't scale with the level, so their minimum is the plain initial value.
      for (const other of gem.rand_attr) other.v = Math.max(other.v, leastOf(chanceRows(world, gem), other.k))
    }
  },

  /** Bots have a gem in each slot. Its quality and level rise with their level. */
  botData(member, draw) {
    // With 25 levels since the function opened, the quality is 1 + 2 = 3 and the level is 9, or
    // the quality's maximum if that is lower. At 0, the bot has no gems and empty slots.
    const since = member.levelsSince(OpenFunction.FUNC_ARTIFACT_GEM)
    const quality = Math.min(7, 1 + Math.floor(since / 10))
    const sets = member.world.tables.Artifact_gemsets.rows
    // The slot number doubles as the gem id, which is why `worn` below maps each slot to itself.
    const worn = GEM_SLOTS.map(slot => newGem(member.world, slot, quality, slot, pickOne(sets, draw).id, draw))
    const gems = since ? worn : []
    const { max_level } = member.world.tables.Artifact_gemquality.getDataByKey(quality)!
    for (const gem of gems) raise(member.world, gem, Math.min(Math.ceil(since / 3), max_level), draw)
    return {
      worn: Object.fromEntries(GEM_SLOTS.map(slot => [slot, since ? slot : 0])),
      gems: Object.fromEntries(gems.map(gem => [gem.id, gem])),
      last: gems.length,
    }
  },

  strength,

  /** Turns rough gems (goods) into gems as soon as the player has them. */
  afterChanges(player) {
    const { Artifact_gemgenerate } = player.world.tables
    const cut = Artifact_gemgenerate.rows.flatMap(rule => {
      const count = amountOf(player, rule.id)
      // Each unit of the goods becomes one gem. The goods are paid first, and if that fails no gem
      // is made.
      return count && pay(player, [[rule.id, count]]) ? Array.from({ length: count }, () => cutGem(player, rule)) : []
    })
    if (cut.length) player.send("artifact_gem.artifact_gem_add_s2c", { gem_list: cut })
  },

  requests: {
    "artifact_gem.artifact_gem_info_c2s"(player) {
      const { worn, gems } = player.data("gem")
      player.send("artifact_gem.artifact_gem_info_s2c", { pos_list: pairsOf(worn), gem_list: Object.values(gems) })
    },

    "artifact_gem.artifact_gem_wear_c2s"(player, { pos_id, gem_id }) {
      const { worn, gems } = player.data("gem")
      // Gem id 0 empties the slot. Any other id must be a gem the player has, made for this very
      // slot.
      if (!(pos_id in worn) || (gem_id && gems[gem_id]?.pos !== pos_id)) {
        refuse(player, Refusal.Invalid)
        return
      }
      worn[pos_id] = gem_id
      player.send("artifact_gem.artifact_gem_wear_s2c", { pos_id, gem_id })
    },

    "artifact_gem.artifact_gem_up_c2s": upgrade,

    "artifact_gem.artifact_gem_red_read_c2s"(player, { gem_id }) {
      change(player, gem_id, "artifact_gem.artifact_gem_red_read_s2c", gem => {
        gem.is_red = 0
      })
    },

    "artifact_gem.artifact_gem_lock_c2s"(player, { gem_id }) {
      change(player, gem_id, "artifact_gem.artifact_gem_lock_s2c", gem => {
        gem.is_lock = 1 - gem.is_lock
      })
    },
  },
})

/**
 * Finds a gem, changes it in place and replies with it. An unknown id is refused before `act`
 * runs.
 */
function change(
  player: Player,
  id: number,
  reply: "artifact_gem.artifact_gem_red_read_s2c" | "artifact_gem.artifact_gem_lock_s2c",
  act: (gem: Gem) => void,
): void {
  const gem = player.data("gem").gems[id]
  if (!gem) {
    refuse(player, Refusal.Invalid)
    return
  }
  act(gem)
  player.send(reply, { gem })
}

function cutGem(player: Player, { quality_possible, slot_possible, set_possible }: Row<"Artifact_gemgenerate">): Gem {
  const book = player.data("gem")
  const pick = (weights: readonly (readonly [id: number, weight: number])[]) =>
    pickBy(weights, ([, weight]) => weight)[0]
  // Ids continue from the last one, but start above the goods ids: 0 leads to 10,000,001, and the
  // next gem gets 10,000,002.
  book.last = Math.max(book.last, ABOVE_GOODS) + 1
  const gem = newGem(player.world, book.last, pick(quality_possible), pick(slot_possible), pick(set_possible))
  book.gems[gem.id] = gem
  return gem
}

/**
 * Rolls a gem of level 1: one main attribute that fits its slot and quality, then as many random
 * ones as the quality allows. It doesn't store the gem; that is up to the caller.
 */
function newGem(world: World, id: number, quality: number, pos: number, suit: number, draw: Draw = Math.random): Gem {
  const main = pickBy(mainRows(world, { quality, pos }), ({ pro }) => pro, draw)
  const base_attr = [{ k: main.attr_id, v: within(main.initial_value, draw) }]
  const gem: Gem = { id, quality, lv: 1, exp: 0, suit, pos, base_attr, rand_attr: [], is_red: 1, is_lock: 0 }
  // The number of random attributes is itself rolled from a range. `addAttribute` skips those the
  // gem already has, so the gem ends up with fewer if the group runs out.
  const count = within(world.tables.Artifact_gemquality.getDataByKey(quality)!.viceattr_num, draw)
  for (let i = 0; i < count; i++) addAttribute(world, gem, draw)
  return gem
}

/** Upgrades a gem. Uses up other gems and polishing cloths. */
function upgrade(player: Player, { gem_id, use_list, item_list }: Messages["artifact_gem.artifact_gem_up_c2s"]): void {
  const { tables } = player.world
  const { gems, worn } = player.data("gem")
  const gem = gems[gem_id]
  // A repeated id must count once, or one gem would give its experience several times. Unknown ids
  // become undefined, which `isFree` turns down.
  const used = [...new Set(use_list)].map(id => gems[id])
  // A gem can be worn just in the slot it was made for, so looking at that slot is enough. The
  // upgraded gem itself, locked gems and worn gems can't be used up.
  const isFree = (other: Gem | undefined) => other && other !== gem && !other.is_lock && worn[other.pos] !== other.id
  const cloths = item_list.find(({ k }) => k === CLOTH)?.v ?? 0
  const worth = Number(tables.Goods.getDataByKey(CLOTH)?.effect[0] ?? 0)
  // A second tap on the button sends an empty request.
  if (!used.length && !cloths) return
  // Everything is checked before the cloths are paid, so a refused request costs nothing. A
  // negative number of cloths must not reach `pay`.
  if (!gem || !used.every(isFree) || cloths < 0) {
    refuse(player, Refusal.Invalid)
    return
  }
  if (cloths && !pay(player, [[CLOTH, cloths]])) {
    refuse(player, Refusal.NotEnough)
    return
  }
  const usedGems = used.flatMap(other => other ?? [])
  // Worked out from the gem's old level and experience, so it has to come before `raise` and the
  // new `exp`.
  const { lv, exp } = upgradedGem(tables, gem, cloths * worth, usedGems)
  raise(player.world, gem, lv)
  gem.exp = exp
  for (const { id } of usedGems) delete gems[id]
  player.send("artifact_gem.artifact_gem_up_s2c", { gem_info: gem, cost_list: usedGems.map(({ id }) => id) })
}

/** Raises a gem to a level, with its attributes. */
function raise(world: World, gem: Gem, lv: number, draw?: Draw): void {
  // Passes through each level in between, so that a jump over several steps isn't short of
  // attributes. If the step were 5, going from 3 to 10 would strengthen the gem twice, at 5 and at
  // 10.
  for (let level = gem.lv + 1; level <= lv; level++) if (level % GEM_STEP === 0) strengthen(world, gem, draw)
  const [main] = gem.base_attr
  // Scales the main value by the ratio of levels: 80 at level 4 becomes 120 at level 6. It divides
  // by the old level, so `gem.lv` must be set afterwards.
  if (main) gem.base_attr = [{ k: main.k, v: (main.v / gem.lv) * lv }]
  gem.lv = lv
}

/** Adds a random attribute, or raises one. */
function strengthen(world: World, gem: Gem, draw: Draw = Math.random): void {
  // A gem without random attributes gets a new one whatever the draw. A full gem has one raised
  // even if the draw was for a new one.
  const isFull = gem.rand_attr.length >= ConfigGlobal.artifact_gem_max_attrnum
  const isNew = !gem.rand_attr.length || draw() * WHOLE < ConfigGlobal.artifact_gem_addattr_pro
  if (isNew && !isFull) {
    addAttribute(world, gem, draw)
    return
  }
  const attribute = pickOne(gem.rand_attr, draw)
  const row = chanceRows(world, gem).find(({ attr_id }) => attr_id === attribute.k)
  if (row) attribute.v += within(row.upgrade_value, draw)
}

function addAttribute(world: World, gem: Gem, draw: Draw = Math.random): void {
  // Attributes the gem already has are left out, so each is listed once. `strengthen` and `adapt`
  // look rows up by that id. If none remain, the gem stays as it is.
  const rows = chanceRows(world, gem).filter(({ attr_id }) => !gem.rand_attr.some(({ k }) => k === attr_id))
  const row = rows.length && pickBy(rows, ({ pro }) => pro, draw)
  if (row) gem.rand_attr.push({ k: row.attr_id, v: within(row.initial_value, draw) })
}

function mainRows({ tables }: World, { quality, pos }: Pick<Gem, "quality" | "pos">): Row<"Artifact_gemattr">[] {
  const slot = tables.Artifact_gemslot.getDataByKey(pos)!
  // The slot counts its group from 1, the list of the quality from 0.
  const group = tables.Artifact_gemquality.getDataByKey(quality)!.mainattr_groups[slot.main_attr_group - 1]
  return tables.Artifact_gemattr.rows.filter(({ group_id }) => group_id === group)
}

function chanceRows({ tables }: World, { quality }: Gem): Row<"Artifact_gemattr">[] {
  const group = tables.Artifact_gemquality.getDataByKey(quality)?.viceattr_group
  return tables.Artifact_gemattr.rows.filter(({ group_id }) => group_id === group)
}

/** Returns the least value of an attribute in a new gem. */
function leastOf(rows: readonly Row<"Artifact_gemattr">[], attribute: number): number {
  return rows.find(({ attr_id }) => attr_id === attribute)?.initial_value[0] ?? 0
}

/**
 * Rolls in a range of [least, most]. A single number is both ends, so [5] gives 5 to 5, and an
 * empty list gives 0.
 */
function within([least = 0, most = least]: readonly number[], draw?: Draw): number {
  return between(least, most, draw)
}

function strength(player: Player): Strength {
  const { worn, gems } = player.data("gem")
  // Empty slots hold id 0, which no gem has, so they drop out here.
  const held = Object.values(worn).flatMap(id => gems[id] ?? [])
  const sets = player.world.tables.Artifact_gemsets.rows.map(row => ({
    row,
    count: held.filter(({ suit }) => suit === row.id).length,
  }))
  // A set with four gems is in both lists and so gets both bonuses. Four gems of set A and two of
  // set B give `two` = A and B, `four` = A.
  const [two, four] = [2, 4].map(least => sets.filter(({ count }) => count >= least).map(({ row }) => row))
  return {
    source: SOURCE,
    attributes: [
      ...held.flatMap(({ base_attr, rand_attr }) =>
        [...base_attr, ...rand_attr].map(({ k, v }) => [bonuses[k] ?? k, v] as const),
      ),
      ...two!.flatMap(({ bonus2_attr }) => bonus2_attr),
      ...four!.flatMap(({ bonus4_attr }) => bonus4_attr),
    ],
    power: [...two!.map(row => row.bonus2_power), ...four!.map(row => row.bonus4_power)].reduce((a, b) => a + b, 0),
  }
}
