import type { RoleSnapshot, StrategyEquip, StrategyPet, StrategySkill } from "../../build/generated/messages"
import { growth } from "../../content/curve"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { RoleAttr } from "../../src/config/contract/character"
import { FigurePart } from "../../src/config/contract/equipment"
import { LOCKED } from "../../src/config/contract/eventGames"
import type { Row } from "../../src/config/Tables"
import { dayOf } from "../activities"
import { figureOf } from "../character"
import { gainOfPieces } from "../features/equip"
import { addJobSkills, transferAttributes } from "../features/jobs"
import { setPets } from "../features/pet"
import { baseAttributesOf } from "../features/role"
import { freshLoadouts, type Loadouts, layoutOf } from "../loadouts"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { addUp } from "../strength"
import { bestOf } from "../trials"

/** The separate character that a player builds during the strategy event. */
export interface Strategist {
  job: number
  /** Ids of the bought skills and pets. Some more are unlocked from the start. */
  skills: number[]
  pets: number[]
  skillLine: Loadouts
  petLine: Loadouts
  /** Ids of the extra attributes that were chosen for each piece of equipment, by location. */
  extras: Record<number, number[]>
  /** The next milestone. */
  step: number
  supplyAt: number
}

const DUNGEON = ChapterType.StrategyActivity

export const newStrategist = (): Strategist => ({
  job: ConfigGlobal.initial_job,
  skills: [],
  pets: [],
  skillLine: freshLoadouts(),
  petLine: freshLoadouts(),
  extras: {},
  step: 1,
  supplyAt: 0,
})

export function strategistOf(player: Player): Strategist {
  return player.edition("strategy", ActivityType.Strategy)
}

/** Whether a chapter can be fought: only the next one, from its day on. */
export function isPlanOpen(player: Player, level: number): boolean {
  const row = player.world.tables.Strategy_activity_chapter.rows.find(({ index }) => index === level)
  return !!row && level === bestOf(player, DUNGEON) + 1 && row.level <= dayOf(player.world, ActivityType.Strategy)
}

/** Returns the row for the number of won chapters. It has the character's level and equipment. */
export function stageOf(player: Player): Row<"Strategy_activity_level"> {
  const rows = player.world.tables.Strategy_activity_level.rows
  return rows.findLast(({ chapter_progress }) => chapter_progress <= bestOf(player, DUNGEON)) ?? rows[0]!
}

export function jobRow(player: Player): Row<"Jobs"> {
  return player.world.tables.Jobs.getDataByKey(strategistOf(player).job)!
}

/** Returns the equipment of the current stage. The weapon is replaced by one for the character's job. */
export function piecesOf(player: Player): StrategyEquip[] {
  const { Equipment } = player.world.tables
  const { level, equipments } = stageOf(player)
  const { type } = jobRow(player)
  return equipments.flatMap((id): StrategyEquip[] => {
    const listed = Equipment.getDataByKey(id)!
    const fits = ({ part, quality, wearable }: Row<"Equipment">) =>
      part === FigurePart.Weapon && quality === listed.quality && wearable === type
    const row = listed.part === FigurePart.Weapon ? (Equipment.rows.find(fits) ?? listed) : listed
    const base_attr = (row.preAttr[0] ?? []).map(([k, value]) => ({
      k,
      v: k === RoleAttr.ATT_SPEED ? value : Math.max(1, Math.round(value * growth(level))),
    }))
    const rand_attr = extrasOf(player, row).map(({ attr_id, value: [v = 0] }) => ({ k: attr_id, v }))
    return [{ equip_id: row.part, config_id: row.id, equip_lv: level, location: row.part, base_attr, rand_attr }]
  })
}

/** Returns the extra attributes that can be chosen for a piece. */
export function choicesFor(player: Player, { advanced }: Row<"Equipment">): Row<"Equipment_attr">[] {
  const rows = player.world.tables.Equipment_attr.rows
  return rows.filter(({ group_id }) => group_id === advanced)
}

function extrasOf(player: Player, row: Row<"Equipment">): Row<"Equipment_attr">[] {
  const choices = choicesFor(player, row)
  const chosen = strategistOf(player).extras[row.part] ?? []
  // The defaults differ from piece to piece.
  const first = choices.map((_, i) => choices[(i + row.part) % choices.length]!)
  const kept = chosen.flatMap(id => choices.find(({ attr_id }) => attr_id === id) ?? [])
  return [...kept, ...first.filter(choice => !kept.includes(choice))].slice(0, row.number)
}

/** A row of a skill or pet that the event provides. */
interface Provided {
  readonly id: number
  readonly level: number
  readonly is_unlock: number
}

/** Returns all skills or pets with their position in the loadout. */
function withPositions(rows: readonly Provided[], bought: readonly number[], line: Loadouts) {
  const places = Object.entries(layoutOf(line))
  return rows.map(({ id, level, is_unlock }) => {
    const place = places.find(([, worn]) => worn === id)?.[0] ?? 0
    return { id, level, pos: is_unlock || bought.includes(id) ? Number(place) : LOCKED }
  })
}

export function skillsOf(player: Player): StrategySkill[] {
  const { skills, skillLine } = strategistOf(player)
  const rows = player.world.tables.Strategy_activity_skill.rows
  return withPositions(rows, skills, skillLine).map(({ id, level, pos }) => ({
    skill_id: id,
    skill_lv: level,
    pos_id: pos,
  }))
}

export function petsOf(player: Player): StrategyPet[] {
  const { pets, petLine } = strategistOf(player)
  const rows = player.world.tables.Strategy_activity_pet.rows
  return withPositions(rows, pets, petLine).map(({ id, level, pos }) => ({ pet_id: id, level, pos }))
}

/** Returns the character's attributes. They don't depend on the player's hero. */
export function attributesOf(player: Player) {
  const { world } = player
  const { Skill_level, Petlevel } = world.tables
  const job = jobRow(player)
  const owned = [
    ...skillsOf(player).flatMap(({ skill_id, skill_lv, pos_id }) =>
      pos_id === LOCKED ? [] : (Skill_level.getDataByKeys("id", skill_id, "level", skill_lv)?.ownEffect ?? []),
    ),
    ...petsOf(player).flatMap(({ pet_id, level, pos }) =>
      pos === LOCKED ? [] : (Petlevel.getDataByKeys("id", pet_id, "level", level)?.ownEffect ?? []),
    ),
  ]
  const attributes = [
    ...baseAttributesOf(world, job.id, stageOf(player).level),
    ...transferAttributes(job.change_times),
    ...gainOfPieces(world, piecesOf(player)),
    ...owned,
  ]
  return addUp(world, [{ source: 0, attributes }])
}

/** Returns the character's state for a fight. */
export function snapshotOfStrategist(player: Player): RoleSnapshot {
  const { level } = stageOf(player)
  const job = jobRow(player)
  const worn = piecesOf(player).map(({ location, config_id }) => ({ k: location, v: config_id }))
  const role_skill: RoleSnapshot["role_skill"] = { active_skill: [], passive_skill: [] }
  addJobSkills(role_skill, job, level)
  for (const { skill_id, pos_id, skill_lv } of skillsOf(player))
    if (pos_id > 0) role_skill.active_skill.push({ pos_id, skill_id, skill_lv, delay_time: 0 })
  const snapshot: RoleSnapshot = {
    id: player.id,
    name: player.saved.name,
    lev: level,
    figure: {
      ...figureOf(player),
      job_figure: job.id,
      skin_list: [],
      mount_figure: 0,
      artifact_figure: 0,
      equip_list: worn.filter(({ k }) => ConfigGlobal.equip_skin.includes(k)),
    },
    attr_list: pairsOf(attributesOf(player).battle),
    role_skill,
    attr_obj_list: [],
    pet_list: [],
    ext: [],
  }
  setPets(player.world, snapshot, petsOf(player))
  return snapshot
}
