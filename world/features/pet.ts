/*
 * Tracks the pets each player owns, with their levels, and the loadout slots they are worn in. Pet
 * goods in the bag turn into pets after a change, upgrades are paid level by level, and wearing
 * rewrites the layout of the current tab. The same levels and layout then feed strength,
 * snapshots, task counts and every message to the client. The slot count last sent to a session
 * links the full pet list with the later slot updates, so the full list has to go out first.
 */
import type { KV, PetInfo, RoleSnapshot } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { SkillType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { GoodsType } from "../../src/config/contract/goods"
import { PET_PLACES } from "../../src/config/contract/pets"
import { PlanKey } from "../../src/config/contract/plans"
import { pay } from "../economy"
import { feature } from "../Feature"
import {
  changeLayout,
  chooseTab,
  freshLoadouts,
  isPlaceOpen,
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
import { isAvailable } from "../summonable"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    /**
     * `levels` maps a pet id to its level. A pet that isn't owned has no entry, and owned pets
     * start at level 1.
     */
    pet: { levels: Record<number, number>; sets: Loadouts }
  }
}

/** The row of `Attr_source` under which the attributes of pets are listed. */
const SOURCE = 4
/** The number of unlocked slots that was last sent to each session. */
const sentSlots = new WeakMap<object, number>()

/** Pets. Their goods unlock and upgrade them. Players wear them in loadouts. */
export default feature({
  name: "pet",
  fresh: () => ({ levels: {}, sets: freshLoadouts() }),

  botData(member) {
    // This drives both quality and level. With 24 levels since the opening, a bot gets qualities
    // up to 1 + 24 / 12 = 3 and pets at level 1 + 2 = 3.
    const since = member.levelsSince(OpenFunction.FUNC_PET)
    const all = member.world.tables.Pet.rows
    // Combat power hardly counts worn pets, so bots wear the qualities and levels that players of their level have.
    const owned = all.filter(pet => pet.quality <= Math.min(1 + since / 12, 3) && isAvailable(member.world, pet))
    const sets = freshLoadouts()
    const open = PET_PLACES.filter(place => isOpen(member, place))
    // The check for no open slots is needed because `slice(-0)` returns the whole list. Otherwise
    // the last owned rows of the table are worn, at most one for each open slot, so `open[i]`
    // below is always defined.
    const best = open.length ? owned.slice(-open.length) : []
    sets.layouts[1] = Object.fromEntries(best.map(({ id }, i) => [open[i]!, id]))
    return {
      levels: Object.fromEntries(owned.map(({ id }) => [id, Math.min(30, 1 + Math.floor(since / 10))])),
      sets,
    }
  },

  // Attributes come from all owned pets, worn or not, while power adds up only the worn ones.
  strength(player) {
    const { levels, sets } = player.data("pet")
    const rowOf = (id: number) => player.world.tables.Petlevel.getDataByKeys("id", id, "level", levels[id] ?? 0)
    // Drops empty slots and ids without a level, so only owned pets add power.
    const worn = Object.values(layoutOf(sets)).filter(id => levels[id])
    return {
      source: SOURCE,
      attributes: Object.keys(levels).flatMap(id => rowOf(+id)?.ownEffect ?? []),
      power: worn.reduce((sum, id) => sum + (rowOf(id)?.power ?? 0), 0),
    }
  },

  addToSnapshot: (player, snapshot) => setPets(player.world, snapshot, petsOf(player)),

  counts: {
    [TaskKind.Pets]: player => Object.keys(player.data("pet").levels).length,
    [TaskKind.UsePets]: player => Object.values(layoutOf(player.data("pet").sets)).filter(Boolean).length,
  },

  onEnter: sendAll,

  afterChanges(player) {
    if (!player.session) return
    // Must run before the slots are counted: the first pet is what opens them, and it may be
    // unlocked right here.
    unlockPets(player)
    const open = unlockedSlots(player)
    const known = sentSlots.get(player.session)
    // Without a known count, this session hasn't been sent the full list yet. That list carries
    // the slots itself, so no separate update is sent.
    if (known === undefined || open.length === known) return
    sentSlots.set(player.session, open.length)
    player.send("pet.pet_unlock_pos_s2c", { pos_list: open.map(k => ({ k, v: 1 })) })
  },

  console: {
    /** `pet 2301 5` gives a pet at a level. `pet` gives all pets. */
    pet(player, [id, level]) {
      // A missing, zero or non-numeric id selects every pet in the table.
      const ids = Number(id) ? [Number(id)] : player.world.tables.Pet.rows.map(pet => pet.id)
      for (const pet of ids)
        if (player.world.tables.Pet.getDataByKey(pet)) player.data("pet").levels[pet] = Number(level) || 1
      sendAll(player)
    },
  },

  plan: choiceOf(
    PlanKey.Pet,
    player => player.data("pet").sets,
    "tab",
    (_, tab) => isTab(tab, ConfigGlobal.pet_tab_num),
  ),

  requests: {
    "pet.pet_list_c2s": sendAll,

    "pet.pet_levup_c2s"(player, { pet_id }) {
      const { levels } = player.data("pet")
      // Without a `pet_id`, every owned pet is tried for one level. Integer keys are listed in
      // ascending order, so pets with lower ids are paid for first, and one that can't be upgraded
      // doesn't stop the rest.
      const upgraded = pet_id
        ? [pet_id].filter(id => upgrade(player, id))
        : Object.keys(levels)
            .map(Number)
            .filter(id => upgrade(player, id))
      if (upgraded.length)
        player.send("pet.pet_update_s2c", { pet_list: petsOf(player).filter(pet => upgraded.includes(pet.pet_id)) })
      else refuse(player, Refusal.NotEnough)
    },

    "pet.pet_set_pos_c2s"(player, { pet_id, pos }) {
      // Needed for taking a pet off, when `pos` is 0 and the request doesn't say which slot to
      // empty. A pet worn in slot 2 becomes the change `{ k: 2, v: 0 }`.
      const now = petsOf(player).find(pet => pet.pet_id === pet_id)?.pos ?? 0
      wear(player, pos ? [{ k: pos, v: pet_id }] : [{ k: now, v: 0 }])
    },

    "pet.pet_set_all_pos_c2s": (player, { pos_list }) => wear(player, pos_list),

    "pet.pet_tab_info_c2s"(player) {
      const { sets } = player.data("pet")
      player.send("pet.pet_tab_info_s2c", { tab: sets.tab, tab_list: tabsOf(sets, ConfigGlobal.pet_tab_num) })
    },

    "pet.pet_choose_tab_c2s"(player, { tab }) {
      if (!chooseTab(player, player.data("pet").sets, tab, ConfigGlobal.pet_tab_num)) return
      player.send("pet.pet_choose_tab_s2c", { new_tab: tab })
      // Positions depend on the tab in use, so after a switch the whole list is sent again.
      player.send("pet.pet_update_s2c", { pet_list: petsOf(player) })
    },

    "pet.pet_change_tab_name_c2s"(player, request) {
      const { sets } = player.data("pet")
      if (renameTab(player, sets, isTab(request.tab, ConfigGlobal.pet_tab_num), request))
        player.send("pet.pet_change_tab_name_s2c", request)
    },
  },
})

/**
 * Sets the pets of a snapshot, and the skills that they give. Pets without a position stay at home. If several pets have
 * the same skill, only the highest level counts.
 */
export function setPets({ tables }: World, snapshot: RoleSnapshot, pets: readonly PetInfo[]): void {
  const { role_skill } = snapshot
  // Partner skills already in the snapshot are removed first, so setting pets again replaces their
  // skills instead of adding to them. Skills without a table row are kept.
  const others = role_skill.passive_skill.filter(
    ({ skill_id }) => tables.Skill.getDataByKey(skill_id)?.type !== SkillType.PARTNER_SKILL,
  )
  const skills = new Map<number, number>()
  snapshot.pet_list = []
  for (const { pet_id, level, pos } of pets) {
    if (pos <= 0) continue
    snapshot.pet_list.push({ pet_id, pet_lev: level, pet_pos: pos })
    // A level without a row gives no skills, but the pet is still listed in the snapshot.
    const given = tables.Petlevel.getDataByKeys("id", pet_id, "level", level)?.equipEffect ?? []
    // If one pet gives a skill at level 3 and another gives it at level 5, the map ends with 5,
    // whichever comes first.
    for (const [id, skillLevel] of given) skills.set(id, Math.max(skillLevel, skills.get(id) ?? 0))
  }
  role_skill.passive_skill = [...others, ...Array.from(skills, ([skill_id, skill_lv]) => ({ skill_id, skill_lv }))]
}

/** Whether a slot is unlocked at the hero's level. */
function isOpen(player: Player, place: number): boolean {
  return isPlaceOpen(player, player.world.tables.Pet_pos.getDataByKey(place))
}

/** Returns the unlocked slots. All of them also need a first pet. */
function unlockedSlots(player: Player): number[] {
  // True while the player owns no pet, which makes the result empty at any hero level.
  const isFirst = !Object.keys(player.data("pet").levels).length
  return PET_PLACES.filter(place => !isFirst && isOpen(player, place))
}

function petsOf(player: Player): PetInfo[] {
  const { levels, sets } = player.data("pet")
  // Turns the layout around, from slot to pet into pet to slot. Pets that aren't found in it get
  // position 0, which means not worn.
  const places = new Map(Object.entries(layoutOf(sets)).map(([place, id]) => [id, Number(place)]))
  return Object.entries(levels).map(([id, level]) => ({ pet_id: +id, level, pos: places.get(+id) ?? 0 }))
}

function sendAll(player: Player): void {
  const open = unlockedSlots(player)
  // Callers need a player with a session, as a WeakMap doesn't accept undefined as a key. The
  // stored count keeps `afterChanges` from announcing the same slots again.
  sentSlots.set(player.session!, open.length)
  player.send("pet.pet_list_s2c", { pos_list: open.map(k => ({ k, v: 1 })), pet_list: petsOf(player) })
}

/** Unlocks new pets. Each costs one of its goods. */
function unlockPets(player: Player): void {
  const { levels } = player.data("pet")
  for (const [gtid, count] of Object.entries(player.saved.goods)) {
    const goods = count > 0 ? player.world.tables.Goods.getDataByKey(+gtid) : null
    const id = goods?.type === GoodsType.Pet ? Number(goods.effect[0]) : 0
    // Payment comes last, so goods are taken only if the unlock follows. Goods of a pet that is
    // already owned stay in the bag, and so does a second kind of goods for a pet unlocked earlier
    // in this loop.
    if (!id || levels[id] || !pay(player, [[+gtid, 1]])) continue
    levels[id] = 1
    player.send("pet.pet_unlock_s2c", { pet_id: id })
  }
}

function upgrade(player: Player, id: number): boolean {
  const { levels } = player.data("pet")
  const level = levels[id] ?? 0
  // The price stands in the row of the level to reach: going from 3 to 4 reads row 4. A pet that
  // isn't owned, or has no further row, has no price and can't be upgraded.
  const price = level ? player.world.tables.Petlevel.getDataByKeys("id", id, "level", level + 1)?.expend : null
  if (!price || !pay(player, price)) return false
  levels[id] = level + 1
  return true
}

function wear(player: Player, changes: readonly KV[]): void {
  const { levels, sets } = player.data("pet")
  const open = unlockedSlots(player)
  // All changes are checked before the first is applied, so a bad one leaves the layout untouched.
  // A `v` of 0 empties a slot and needs no owned pet.
  if (!changes.every(({ k, v }) => open.includes(k) && (!v || levels[v]))) {
    refuse(player, Refusal.Invalid)
    return
  }
  // Has to be read before the layout changes. Comparing with it also finds pets that were pushed
  // out of a slot, not just those named in the request.
  const before = new Map(petsOf(player).map(({ pet_id, pos }) => [pet_id, pos]))
  changeLayout(sets, sets.tab, changes)
  const pet_list = petsOf(player).filter(({ pet_id, pos }) => before.get(pet_id) !== pos)
  if (pet_list.length) player.send("pet.pet_update_s2c", { pet_list })
  player.send("pet.pet_tab_info_update_s2c", { tab: sets.tab, pos_info: pairsOfLayout(sets) })
}
