/*
 * Turns server snapshots into the `UnitData` that a fight works with. `setPlayerList` builds the
 * player first, appends it to the side and then derives the pets from it, because they copy some
 * of its attributes. Bonuses are sorted by kind into maps: pets get theirs worked into their
 * attributes here, while those for skills are only stored on the player. Skills and pets that the
 * tables lack are left out with a warning, but a missing `Unit` row throws.
 */
import { FixMath } from "../../base/FixMath"
import { printLogWarn } from "../../base/log"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import { BonusTarget, SkinType } from "../../config/contract/character"
import { FighterExt } from "../../config/contract/fighters"
import { ChapterExt } from "../../config/contract/fights"
import type { Pairs } from "../../config/pairs"
import type { Tables } from "../../config/Tables"
import { ChapterType } from "../enums"
import { jobOf, need } from "../rows"
import { addSkill } from "../unit/skillRecords"
import { type ActiveSkillSlot, type SkillAttrInfo, UnitData } from "../unit/UnitData"
import type { BattleData, PlayerData } from "./BattleData"

const { round, roundInt } = FixMath

/** The server sends values as numbers or decimal strings. */
type Value = number | string

/**
 * The list that holds the pair decides what `k` means: an attribute id, a part of the figure or
 * the kind of an extra value. Both fields may be strings, so convert them before comparing.
 */
export interface Pair {
  k: Value
  v: Value
}

export interface RoleFigure {
  job_figure: number
  hair_figure: number
  equip_list?: readonly Pair[]
  skin_list?: readonly Pair[]
  gender?: number
  mount_figure?: number
  artifact_figure?: number
}

/** A player as the server sends it for a fight. */
export interface RoleSnapshot {
  id: Value
  name: string
  lev: number
  figure: RoleFigure
  attr_list?: readonly Pair[]
  role_skill?: {
    active_skill?: readonly ActiveSkillSlot[]
    passive_skill?: readonly { skill_id: number; skill_lv: number }[]
  }
  /**
   * `obj.k` is the kind of bonus and `obj.v` the id of the pet or skill. For pets, id 0 applies to
   * all of them.
   */
  attr_obj_list?: readonly { obj: Pair; attr_list: readonly Pair[] }[]
  pet_list?: readonly { pet_id: number; pet_lev: number; pet_pos: number }[]
  ext?: readonly Pair[]
}

export interface MonsterSnapshot {
  id: number
  attr_list?: readonly Pair[]
  hp?: Value
}

/** Converts the server's data of players and monsters to unit data. */
export class BattleDataFill {
  constructor(readonly tables: Tables) {}

  /** Adds the player and the pets to a side. */
  setPlayerList(snapshot: RoleSnapshot, playerData: PlayerData, chapterType: ChapterType): void {
    const { figure, ext = [] } = snapshot
    const data = new UnitData(this.tables)
    // An unknown job falls back to the first one, so the fight can still start.
    const { model } = jobOf(this.tables, figure.job_figure)
    data.config = need(this.tables.Unit.getDataByKey(model), "Unit", model)
    data.name = snapshot.name
    data.level = snapshot.lev
    data.roleId = playerData.id
    this.setPlayerAttrib(data, snapshot.attr_list, chapterType)
    this.setPlayerSkill(data, snapshot.role_skill?.active_skill)
    this.setPlayerPassiveSkill(data, snapshot.role_skill?.passive_skill, chapterType)
    data.idleIndex = 1
    this.setPlayerEquip(data, figure, chapterType)
    // The player must be the first unit of the side before the pets are added, because
    // `setPlayerPets` takes `units[0]` as their owner.
    playerData.units.push(data)

    this.setPlayerPets(playerData, snapshot.pet_list, boostsOf(snapshot, BonusTarget.Pet))
    data.skillAttrInfo = boostsOf(snapshot, BonusTarget.Skill)

    // Needs the attributes set above. The extra values below are limited by or calculated from
    // this maximum.
    const maxHp = data.getAttribByInt(AttribDefine.hp)
    for (const pair of ext) {
      const v = Number(pair.v)
      switch (Number(pair.k)) {
        case FighterExt.Position:
          playerData.pos = v
          break
        case FighterExt.HealthShare:
          // A share that rounds to 0 means full hit points.
          data.currenHp = roundInt(round(Math.max(1, v) / WHOLE) * maxHp)
          break
        case FighterExt.Buff:
          data.buffId = v
          break
        case FighterExt.Health:
          // At least 1, so that a sent 0 neither kills the unit nor counts as full hit points.
          data.currenHp = roundInt(Math.max(1, Math.min(v, maxHp)))
          break
      }
    }
  }

  setChapterExt(battleData: BattleData, extras: readonly Pair[] = []): void {
    for (const { k, v } of extras) {
      if (Number(k) === ChapterExt.OpenDay) {
        battleData.openServerDay = Number(v)
      } else if (Number(k) === ChapterExt.Buff) {
        // The list is created with the first buff, so it stays undefined in a mode without buffs.
        battleData.buffs ??= []
        battleData.buffs.push(Number(v))
      }
    }
  }

  /** Creates a monster with attributes from the server. It has only its passive skills. */
  setMonster(snapshot: MonsterSnapshot): UnitData {
    const data = new UnitData(this.tables)
    const row = need(this.tables.Unit.getDataByKey(snapshot.id), "Unit", snapshot.id)
    data.config = row
    data.skillList = []
    // The table's values come first, then the server's replace those that it sends. Ids that the
    // unit has no attribute for are skipped.
    data.takeAttribs(row)
    for (const { k, v } of snapshot.attr_list ?? []) {
      const attrib = data.attribs.get(Number(k))
      if (attrib) attrib.baseValue = v
    }
    for (const skillId of row.passiveSkills) addSkill(data, skillId, 1)
    // A missing value gives NaN, which is skipped like 0, so `currenHp` then keeps its initial
    // value.
    if (Number(snapshot.hp)) data.currenHp = Number(snapshot.hp)
    return data
  }

  setPlayerAttrib(data: UnitData, list: readonly Pair[] | undefined, chapterType: ChapterType): void {
    // Only an explicit 0 marks a mode between players. A mode without a row counts as one against
    // monsters.
    const isPve = this.tables.Chapter_type.getDataByKey(chapterType)?.pve !== 0
    data.setAttribs(({ id }) => {
      const isPveOnly = id === AttribDefine.pve_dam || id === AttribDefine.pve_resist
      return isPveOnly && !isPve ? 0 : this.getAttrib(id, list)
    })
  }

  getAttrib(id: number, list: readonly Pair[] = []): number {
    // The first pair with the id wins if it is sent twice. The fraction is cut off: "123.9" gives
    // 123.
    const pair = list.find(({ k }) => Number(k) === id)
    return pair ? roundInt(Number(pair.v)) : 0
  }

  setPlayerSkill(data: UnitData, list: readonly ActiveSkillSlot[] = []): void {
    // `filter` returns a new array, so sorting leaves the snapshot's list as it was. Skills are
    // added in this order, and empty slots remain in `ativeSkills`.
    const slots = list.filter(slot => this.#isSkillKnown(slot)).sort((a, b) => a.pos_id - b.pos_id)
    data.skillList = []
    for (const { skill_id, skill_lv, delay_time = 0 } of slots) {
      const skill = skill_id > 0 ? addSkill(data, skill_id, skill_lv) : undefined
      // The server sends milliseconds, the skill holds seconds: 1500 becomes 1.5.
      if (skill) skill.useDelay = round(delay_time / 1000)
    }
    data.ativeSkills = slots
  }

  setPlayerPassiveSkill(
    data: UnitData,
    list: readonly { skill_id: number; skill_lv: number }[] = [],
    chapterType: ChapterType,
  ): void {
    for (const skill of list) {
      const { skill_id, skill_lv } = skill
      // The id is checked here too, because `#isSkillKnown` accepts empty entries for the sake of
      // the active slots.
      if (skill_id <= 0 || !this.#isSkillKnown(skill)) continue
      const modes = this.tables.Skill.getDataByKey(skill_id)?.chapter_type
      if (this.checkPvpChapterTypeOk(modes, chapterType)) addSkill(data, skill_id, skill_lv)
    }
  }

  /** Whether the tables contain a skill. Fights run without unknown skills. */
  #isSkillKnown({ skill_id, skill_lv }: { skill_id: number; skill_lv: number }): boolean {
    if (skill_id <= 0) return true
    const { Skill, Skill_level } = this.tables
    // Level 0 or a missing level needs no row in `Skill_level`.
    const hasLevel = !skill_lv || Skill_level.getDataByKeys("id", skill_id, "level", skill_lv)
    if (Skill.getDataByKey(skill_id) && hasLevel) return true
    printLogWarn(`Skill left out: the tables don't know ${skill_id}, level ${skill_lv}`)
    return false
  }

  /** Whether a skill is effective in a mode. An empty list allows all modes. */
  checkPvpChapterTypeOk(list: Pairs | undefined, chapterType: ChapterType): boolean {
    return !list?.length || list.some(([mode]) => mode === chapterType)
  }

  setPlayerEquip(data: UnitData, figure: RoleFigure, chapterType: ChapterType): void {
    /** By `FigurePart`. */
    const looks: number[] = []
    for (const { k, v } of figure.equip_list ?? []) looks[Number(k)] = Number(v)
    // Index 0 is skipped. The defaults replace only parts that weren't sent, so a sent 0 stays 0.
    // With just part 4 sent as 8, the result is 1, 2, 3, 8, 0.
    const [, weapon = 1, ornaments = 2, face = 3, fate = 0, wing = 0] = looks
    const isCrowd = chapterType === ChapterType.Team20 || chapterType === ChapterType.WorldBoss
    data.mount = figure.mount_figure ?? 0
    // An artifact figure takes the weapon's place, and 0 counts as no artifact. `fate` is dropped
    // in the two modes of `isCrowd`.
    data.skin = {
      color: figure.hair_figure,
      weapon: figure.artifact_figure || weapon,
      ornaments,
      face,
      fate: isCrowd ? 0 : fate,
      wing,
    }
    for (const { k, v } of figure.skin_list ?? []) {
      if (Number(k) === SkinType.Dress) data.setDress(figure.job_figure, Number(v), figure.gender)
    }
  }

  /** Adds the pets. They have their owner's attack. */
  setPlayerPets(playerData: PlayerData, pets: RoleSnapshot["pet_list"] = [], boosts?: SkillAttrInfo): void {
    const owner = playerData.units[0]!
    for (const { pet_id, pet_lev, pet_pos } of pets) {
      if (!pet_id) continue
      const unitId = this.tables.Pet.getDataByKey(pet_id)?.unitId
      const columns: object | undefined = this.tables.Petlevel.getDataByKeys("id", pet_id, "level", pet_lev)
      // Checked before the unit is created, so an unknown pet costs a warning and not the whole
      // fight.
      if (!unitId || !columns) {
        printLogWarn(`Pet left out: the tables don't know ${pet_id}, level ${pet_lev}`)
        continue
      }
      const bases = columns as Readonly<Record<string, number | undefined>>
      const data = new UnitData(this.tables)
      data.roleId = playerData.id
      data.config = need(this.tables.Unit.getDataByKey(unitId), "Unit", unitId)
      // The two values of the owner are copied as base values, without the pet bonuses. The others
      // come from the `Petlevel` column named like the attribute's key.
      data.setAttribs(({ id, key }) =>
        id === AttribDefine.att || id === AttribDefine.partner_dam_extra
          ? owner.getAttribMeta(id).baseValue
          : this.getPetFactAttrValue(boosts, bases[key], pet_id, id),
      )
      data.level = pet_lev
      // The player has index 1, so the pets follow from 2 on.
      data.idleIndex = pet_pos + 1
      playerData.units.push(data)
    }
  }

  /** Returns a pet's attribute with the owner's bonuses: plain bonuses are added, then grouped ones multiply it. */
  getPetFactAttrValue(
    boosts: SkillAttrInfo | undefined,
    base: number | undefined,
    petId: number,
    attrId: number,
  ): number | undefined {
    // An attribute without a column stays undefined, even if there is a bonus for it.
    if (!boosts || base === undefined) return base
    // Adds the bonus for this pet to the one for all pets, which is stored under id 0.
    const boost = (id: number) => this.getPetAttrByAttrId(boosts, petId, id) + this.getPetAttrByAttrId(boosts, 0, id)
    let value = roundInt(base + boost(attrId))
    for (const { id } of this.tables.Attribute.getDataByList("group", attrId) ?? []) {
      // Each grouped bonus multiplies the result of the one before, and the fraction is cut each
      // time. Two bonuses of 2000 turn 600 into 720, then 864, not 840.
      value = roundInt(value * round(round(roundInt(boost(id)) / WHOLE) + 1))
    }
    return value
  }

  getPetAttrByAttrId(boosts: SkillAttrInfo, petId: number, attrId: number): number {
    return boosts.get(petId)?.get(attrId) ?? 0
  }
}

/** Returns the bonuses of one kind by object and attribute, or undefined if the snapshot has no bonuses. */
function boostsOf({ attr_obj_list: list }: RoleSnapshot, kind: BonusTarget): SkillAttrInfo | undefined {
  // If there are bonuses, but none of this kind, the result is an empty map and not undefined.
  if (!list?.length) return undefined
  const boosts: SkillAttrInfo = new Map()
  for (const { obj, attr_list } of list) {
    if (Number(obj.k) !== kind) continue
    const id = Number(obj.v)
    // Entries for the same object are merged. If an attribute occurs twice, the last value wins.
    const values = boosts.get(id) ?? new Map<number, number>()
    for (const { k, v } of attr_list) values.set(Number(k), roundInt(Number(v)))
    boosts.set(id, values)
  }
  return boosts
}
