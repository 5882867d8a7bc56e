/*
 * Keeps the skills a player owns, their levels, the tabs of worn skills and the delays per slot,
 * and tells the client about changes. `sendAll` sends everything and stores in `sentSkills` what
 * the client now knows. After that, `sendChangedSkills` compares the current state with this
 * record and sends just the differences. Handlers therefore change the player's data first and
 * call it afterwards, and `afterChanges` calls it too, for changes that come from other features.
 */
import type { ActiveSkill, KV, Messages, SkillLevel, SkillTab } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { PlanKey } from "../../src/config/contract/plans"
import { SKILL_PLACES, SKILL_UPGRADED } from "../../src/config/contract/skills"
import { shuffled } from "../chance"
import { snapshotOf } from "../character"
import { type GoodsPair, pay } from "../economy"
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
import { pairsOf } from "../pairs"
import { choiceOf } from "../presets"
import { Refusal, refuse } from "../refuse"
import type { Session } from "../Session"

declare module "../Feature" {
  interface PlayerData {
    /**
     * A skill is owned if it has an entry in `levels`. `delays` is kept apart from `sets`, so each
     * tab has its own delays.
     */
    skill: {
      /** Owned skills and their levels. */
      levels: Record<number, number>
      sets: Loadouts
      /** Delays by tab and slot, in milliseconds. */
      delays: Record<number, Record<number, number>>
    }
  }
}

/** The row of `Attr_source` for the attributes of skills. */
const SOURCE = 3
/** The highest skill level of bots. */
const MAX_BOT_LEVEL = 30

/** The skills that a client has received: active ones as JSON by slot, levels of passive ones by id. */
interface SentSkills {
  active: Map<number, string>
  passive: Map<number, number>
}
/**
 * Keyed by session, so a new connection starts without a record and gets no partial updates until
 * `sendAll` has run for it.
 */
const sentSkills = new WeakMap<Session, SentSkills>()

/** The skills that players collect, upgrade and wear. */
export default feature({
  name: "skill",
  fresh: () => ({ levels: {}, sets: freshLoadouts(), delays: {} }),

  // Builds the skills of a bot from how many levels ago the function opened. All randomness comes
  // from `draw`, and the result has the same shape as `fresh`.
  botData(member, draw) {
    const levelsOpen = member.levelsSince(OpenFunction.FUNC_SKILL)
    const { Skill } = member.world.tables
    // Combat power hardly counts worn skills, so bots wear the qualities and levels that players of their level have.
    const available = ConfigGlobal.skill_system.filter(id => Skill.getDataByKey(id)!.quality <= 2 + levelsOpen / 60)
    // One skill for every five levels, rounded up: 60 levels give 12 skills, 61 give 13.
    const learned = shuffled(available, draw).slice(0, Math.ceil(levelsOpen / 5))
    // Skill `i` counts as learned 5 * `i` levels later than the first and gains a level every 12.
    // At 60 levels the first skill has 1 + 60 / 12 = 6, and the twelfth has 1 + floor(5 / 12) = 1.
    const levels = learned.map((id, i) => [id, Math.min(1 + Math.floor((levelsOpen - 5 * i) / 12), MAX_BOT_LEVEL)])
    // Earlier skills have the higher levels, so the slots get the best ones. Slots beyond the
    // learned skills get 0, which means empty.
    const worn = SKILL_PLACES.map((place, i) => [place, learned[i] ?? 0])
    const sets = { ...freshLoadouts(), layouts: { 1: Object.fromEntries(worn) } }
    return { levels: Object.fromEntries(levels), sets, delays: {} }
  },

  counts: {
    [TaskKind.Skills]: player => Object.keys(player.data("skill").levels).length,
    [TaskKind.UseSkills]: player => Object.values(layoutOf(player.data("skill").sets)).filter(Boolean).length,
  },

  onEnter: sendAll,

  // Unlocking comes first, so that the comparison afterwards sees the new skills. Without a
  // session no material is spent, and the unlocking waits until the player is online.
  afterChanges(player) {
    if (!player.session) return
    unlockSkills(player)
    sendChangedSkills(player)
  },

  // Attributes come from every owned skill, worn or not, while power counts just the worn ones.
  strength(player) {
    const { levels, sets } = player.data("skill")
    const { Skill_level } = player.world.tables
    const rowOf = (id: number) => Skill_level.getDataByKeys("id", id, "level", levels[id] ?? 0)
    // Empty slots hold 0, which has no level, so this filter drops them as well.
    const worn = Object.values(layoutOf(sets)).filter(id => levels[id])
    return {
      source: SOURCE,
      attributes: Object.keys(levels).flatMap(id => rowOf(+id)?.ownEffect ?? []),
      power: worn.reduce((sum, id) => sum + (rowOf(id)?.power ?? 0), 0),
    }
  },

  addToSnapshot(player, { role_skill }) {
    role_skill.active_skill.push(...wornSkills(player))
  },

  console: {
    /** `skill 1001 5`: gives a skill at a level. `skill`: gives all skills. */
    skill(player, [id, level]) {
      // A missing or unreadable id selects all skills, and a level of 0 or an unreadable one
      // becomes 1.
      const ids = Number(id) ? [Number(id)] : ConfigGlobal.skill_system
      const { levels } = player.data("skill")
      for (const skill of ids) if (ConfigGlobal.skill_system.includes(skill)) levels[skill] = Number(level) || 1
      sendSkills(player, ids)
    },
  },

  plan: choiceOf(
    PlanKey.Skill,
    player => player.data("skill").sets,
    "tab",
    (_, tab) => isTab(tab, ConfigGlobal.skill_tab_num),
  ),

  requests: {
    "skill.skill_list_c2s": sendAll,
    "skill.skill_system_info_c2s": sendAll,

    "skill.skill_lv_c2s"(player, { skill_ids }) {
      const { levels } = player.data("skill")
      const { Skill_level } = player.world.tables
      // The filter pays and raises as it goes, in the order of the request. The set makes a
      // repeated id rise just once. Each skill is paid for separately, so with material for one of
      // two, the one that can be paid rises and the other is left out. At the highest level there
      // is no next row and so no price.
      const raised = [...new Set(skill_ids)].filter(id => {
        const level = levels[id]
        const price = level && Skill_level.getDataByKeys("id", id, "level", level + 1)?.expend
        if (!level || !price || !pay(player, price)) return false
        levels[id] = level + 1
        return true
      })
      // A partial success counts as success; the refusal is sent when nothing was raised.
      if (raised.length) sendSkills(player, raised, SKILL_UPGRADED)
      else refuse(player, Refusal.NotEnough)
    },

    "skill.skill_equip_c2s": wear,

    "skill.skill_tab_info_c2s"(player) {
      const { sets, delays } = player.data("skill")
      const tab_list = tabsOf(sets, ConfigGlobal.skill_tab_num).map(
        (tab): SkillTab => ({ ...tab, delay_time_list: pairsOf(delays[tab.tab] ?? {}) }),
      )
      player.send("skill.skill_tab_info_s2c", { tab: sets.tab, tab_list })
    },

    "skill.skill_choose_tab_c2s"(player, { tab }) {
      if (!chooseTab(player, player.data("skill").sets, tab, ConfigGlobal.skill_tab_num)) return
      player.send("skill.skill_choose_tab_s2c", { new_tab: tab })
      // Another tab brings another layout and other delays, so worn slots may differ from what the
      // client last received.
      sendChangedSkills(player)
    },

    "skill.skill_change_tab_name_c2s"(player, request) {
      const { sets } = player.data("skill")
      if (renameTab(player, sets, isTab(request.tab, ConfigGlobal.skill_tab_num), request))
        player.send("skill.skill_change_tab_name_s2c", request)
    },

    "skill.skill_set_delay_time_c2s"(player, { tab, set_delay_time }) {
      // Slot 1 is accepted in addition to `SKILL_PLACES`. An empty list passes the check and
      // clears the delays of the tab, since the stored record is replaced as a whole.
      const isKnown = ({ k, v }: KV) => [1, ...SKILL_PLACES].includes(k) && ConfigGlobal.skill_delay.includes(v)
      const { delays } = player.data("skill")
      if (!isTab(tab, ConfigGlobal.skill_tab_num) || !set_delay_time.every(isKnown)) refuse(player, Refusal.Invalid)
      else delays[tab] = Object.fromEntries(set_delay_time.map(({ k, v }) => [k, v]))
      // Sent after a refusal too. The client then gets the stored delays back and can drop its
      // own.
      player.send("skill.skill_set_delay_time_s2c", { tab, delay_time_list: pairsOf(delays[tab] ?? {}) })
      sendChangedSkills(player)
    },
  },
})

/** Whether a slot is unlocked at the hero's level. */
function isOpen(player: Player, place: number): boolean {
  return isPlaceOpen(player, player.world.tables.Skill_pos.getDataByKey(place))
}

/** Returns the delay before the first use of a slot's skill, in milliseconds. */
export function delayOf(player: Player, place: number): number {
  // Reads the tab in use, so delays set for another tab have no effect until that tab is chosen.
  const { sets, delays } = player.data("skill")
  return delays[sets.tab]?.[place] ?? 0
}

/** Returns the unlocked slots of the tab in use. */
function wornSkills(player: Player): ActiveSkill[] {
  const { levels, sets } = player.data("skill")
  const layout = layoutOf(sets)
  // Locked slots are left out, whereas open but empty ones are listed with skill 0 and level 0.
  // That entry is what tells the client that a slot was emptied.
  return SKILL_PLACES.filter(place => isOpen(player, place)).map(pos_id => {
    const skill_id = layout[pos_id] ?? 0
    return { pos_id, skill_id, skill_lv: levels[skill_id] ?? 0, delay_time: delayOf(player, pos_id) }
  })
}

/** Returns the skills of all slots, and the passive skills from all features. */
function fightingSkills(player: Player): { active: ActiveSkill[]; passive: SkillLevel[] } {
  const { active_skill, passive_skill } = snapshotOf(player).role_skill
  const own = wornSkills(player)
  // `addToSnapshot` puts the worn skills into the snapshot as well. They are dropped here and
  // taken from `wornSkills` instead, otherwise a slot could appear twice.
  const others = active_skill.filter(({ pos_id }) => !SKILL_PLACES.includes(pos_id))
  return { active: [...others, ...own], passive: passive_skill }
}

/**
 * Needs a session, since the record is stored under it. Replaces any earlier record, so later
 * updates are measured against exactly these two lists.
 */
function sendAll(player: Player): void {
  const { active, passive } = fightingSkills(player)
  sentSkills.set(player.session!, {
    active: new Map(active.map(skill => [skill.pos_id, JSON.stringify(skill)])),
    passive: new Map(passive.map(({ skill_id, skill_lv }) => [skill_id, skill_lv])),
  })
  player.send("skill.skill_list_s2c", { active_skills: active, passive_skills: passive })
  const skills = Object.entries(player.data("skill").levels).map(([id, skill_lv]) => ({ skill_id: +id, skill_lv }))
  player.send("skill.skill_system_info_s2c", { skills })
}

/** Sends the skills that have changed since the last message to this client. */
function sendChangedSkills(player: Player): void {
  const known = player.session && sentSkills.get(player.session)
  // Without a full list there is nothing to compare with, and the client will get everything from
  // `sendAll`.
  if (!known) return
  const { active, passive } = fightingSkills(player)
  // Comparing the JSON catches a change of skill, level or delay alike. It depends on the fields
  // being written in the same order each time.
  const changed = active.filter(skill => known.active.get(skill.pos_id) !== JSON.stringify(skill))
  if (changed.length) player.send("skill.skill_active_update_s2c", { active_skills: changed })
  for (const skill of changed) known.active.set(skill.pos_id, JSON.stringify(skill))

  const levels = new Map(passive.map(({ skill_id, skill_lv }) => [skill_id, skill_lv]))
  const update_list = passive.filter(({ skill_id, skill_lv }) => known.passive.get(skill_id) !== skill_lv)
  // Passive skills that the client knows but the player no longer has are reported with level 0.
  const delete_list = [...known.passive.keys()]
    .filter(id => !levels.has(id))
    .map(skill_id => ({ skill_id, skill_lv: 0 }))
  if (update_list.length + delete_list.length)
    player.send("skill.skill_passive_update_s2c", { update_list, delete_list })
  // The new map replaces the old one, so removed skills are forgotten and aren't reported again.
  known.passive = levels
}

/**
 * Sends the levels of the given skills, then the slots they affect: a raised skill that is worn
 * also changes its slot's entry.
 */
function sendSkills(player: Player, ids: readonly number[], type = 0): void {
  const { levels } = player.data("skill")
  const skills = ids.map(skill_id => ({ skill_id, skill_lv: levels[skill_id] ?? 0 }))
  player.send("skill.skill_system_update_s2c", { skills, type })
  sendChangedSkills(player)
}

/** Unlocks the skills whose material the player owns. */
function unlockSkills(player: Player): void {
  const { levels } = player.data("skill")
  const { Skill_level } = player.world.tables
  // Owned skills get an empty price and are skipped, so they aren't paid for twice. A skill
  // without a price at level 1 isn't unlocked here either. Material is spent in the order of
  // `skill_system`, which decides who gets goods that two skills share.
  const learned = ConfigGlobal.skill_system.filter(id => {
    const price: readonly GoodsPair[] = levels[id]
      ? []
      : (Skill_level.getDataByKeys("id", id, "level", 1)?.expend ?? [])
    if (!price.length || !pay(player, price)) return false
    levels[id] = 1
    return true
  })
  if (learned.length) sendSkills(player, learned)
}

/**
 * Puts skills into slots of the tab in use. `k` is the slot and `v` the skill, with 0 to empty it.
 * One bad entry refuses the whole request, so nothing is half applied.
 */
function wear(player: Player, { pos_info }: Messages["skill.skill_equip_c2s"]): void {
  const { levels, sets } = player.data("skill")
  // Zeros are left out before the test for duplicates, so one request may empty several slots but
  // can't wear a skill twice.
  const worn = pos_info.filter(({ v }) => v)
  const isValid =
    pos_info.length > 0 &&
    pos_info.every(({ k, v }) => SKILL_PLACES.includes(k) && isOpen(player, k) && (!v || levels[v])) &&
    new Set(worn.map(({ v }) => v)).size === worn.length
  if (!isValid) {
    refuse(player, Refusal.Invalid)
    return
  }
  changeLayout(sets, sets.tab, pos_info)
  sendChangedSkills(player)
  player.send("skill.skill_tab_info_update_s2c", { tab: sets.tab, pos_info: pairsOfLayout(sets) })
}
