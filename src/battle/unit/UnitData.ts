import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine, SkillFact } from "../../config/contract/attributes"
import { BATTLE_MODULE } from "../../config/contract/character"
import type { Tables } from "../../config/Tables"
import { MetaAttrib } from "../attr/MetaAttrib"
import { ENDLESS } from "../buff/Buff"
import type { SpBuffState } from "../enums"
import { type AttributeRow, jobOf, need, type UnitModelRow, type UnitRow, type UnitTypeRow } from "../rows"
import type { Skill } from "../skill/Skill"
import { AttribSet } from "./AttribSet"

const { round, roundInt } = FixMath

/** Ids of the table Appearance, except `color`, which is a skin of the skeleton. */
interface UnitSkin {
  color: number | string
  weapon: number
  ornaments: number
  face: number
  fate: number
  wing: number
}

/** A slot of the skill bar, as sent by the server. */
export interface ActiveSkillSlot {
  pos_id: number
  skill_id: number
  skill_lv: number
  /** Milliseconds. */
  delay_time?: number
}

/** Bonuses by skill id (0: all skills), then by attribute id. */
export type SkillAttrInfo = Map<number, Map<number, number>>

/** A unit's configuration, attributes, skills and current hp. */
export class UnitData {
  unitId = 0
  /** Id of the player that owns the unit, 0 for monsters. */
  roleId = 0
  name?: string
  private _config!: UnitRow
  modelConfig!: UnitModelRow
  private _unitType!: UnitTypeRow
  private _skin?: UnitSkin
  /** The skin has changed, and the model hasn't applied it yet. */
  skinChange = false
  /** Place in the side's formation, 1 to 6. */
  idleIndex = 1
  petId = 0
  level = 0
  /** 0 before the fight means full hp. */
  currenHp = 0
  maxHp = 0
  shieldHp = 0
  /** Id of a buff that the fight mode gives to this player. */
  buffId = 0
  totalDamage = 0
  immuneDeath = false
  private readonly _buffStateCounter = [0, 0, 0, 0, 0, 0, 0]
  readonly attribs = new AttribSet()
  attack?: Skill
  counterAttack?: Skill
  ativeSkills?: ActiveSkillSlot[]
  skillList?: Skill[]
  passiveSkillList?: Skill[]
  petPassiveSkillList?: Skill[]
  skillAttrInfo?: SkillAttrInfo
  /** Id of the mount, 0 for none. */
  mount = 0

  constructor(readonly tables: Tables) {}

  get config(): UnitRow {
    return this._config
  }

  /** Also sets the unit type and model. Assigning the same row again keeps a model set by `setDress`. */
  set config(row: UnitRow) {
    if (row === this._config) return
    this._config = row
    this._unitType = need(this.tables.UnitType.getDataByKey(row.type), "UnitType", row.type)
    this.modelConfig = this.#modelRow(row.model)
  }

  get unitType(): UnitTypeRow {
    return this._unitType
  }

  get skin(): UnitSkin | undefined {
    return this._skin
  }

  set skin(skin: UnitSkin | undefined) {
    this._skin = skin
    this.skinChange = true
  }

  /** Range within which the unit notices enemies. */
  get warningRange(): number {
    return this.getAttrib(AttribDefine.detection_range)
  }

  /** Sets the base value of every battle attribute. Changes by buffs stay. */
  setAttribs(baseOf: (row: AttributeRow) => number | undefined): void {
    for (const row of this.tables.Attribute.getDataByList("module", BATTLE_MODULE) ?? []) {
      let attrib = this.attribs.get(row.id)
      if (!attrib) {
        attrib = new MetaAttrib(row)
        this.attribs.add(attrib)
      }
      attrib.baseValue = baseOf(row)
    }
  }

  /** Sets the base values from a table row with a column for each attribute, named by the attribute's `key`. */
  takeAttribs(columns: object): void {
    const bases = columns as Readonly<Record<string, number | undefined>>
    this.setAttribs(row => bases[row.key])
  }

  AddBuffState(state: SpBuffState, delta: number): void {
    this._buffStateCounter[state]! += delta
  }

  getBuffState(state: SpBuffState): number {
    return this._buffStateCounter[state]!
  }

  getSkill(skillId: number): Skill | undefined {
    return this.skillList?.find(skill => skill.config.id === skillId)
  }

  getAttrib(attrId: AttribDefine): number {
    return this.getAttribMeta(attrId).value
  }

  getAttribMeta(attrId: AttribDefine): MetaAttrib {
    const attrib = this.attribs.get(attrId)
    if (!attrib) throw new Error(`Unit ${this._config.id} has no attribute ${attrId}`)
    return attrib
  }

  getAttribByInt(attrId: AttribDefine): number {
    return Math.floor(this.getAttrib(attrId))
  }

  getSkillAttrInfoByCfgId(skillId: number): Map<number, number> | undefined {
    return this.skillAttrInfo?.get(skillId)
  }

  getSkillAttrByAttrId(skillId: number, attrId: number): number {
    return this.getSkillAttrInfoByCfgId(skillId)?.get(attrId) ?? 0
  }

  /** Applies the player's bonuses to a skill parameter: flat bonuses are added, then those in per cent multiply. */
  getSkillFactAttrValue(base: number, skillId: number, attrId: number): number {
    const isEndless = attrId === SkillFact.time && base === ENDLESS
    if (!this.skillAttrInfo || isEndless) return round(base)
    const bonus = (id: number) => this.getSkillAttrByAttrId(skillId, id) + this.getSkillAttrByAttrId(0, id)
    let value = round(round(base + this.getSkillAttrByAttrId(skillId, attrId)) + this.getSkillAttrByAttrId(0, attrId))
    for (const row of this.tables.Attribute.getDataByList("group", attrId) ?? []) {
      value = round(value * round(1 + round(roundInt(bonus(row.id)) / WHOLE)))
    }
    return value
  }

  /** Sets the model of a dress. 0, or a dress that the job doesn't have, gives the unit's own model. */
  setDress(jobId: number, dressId: number, gender = 1): void {
    const fashion = dressId > 0 ? jobOf(this.tables, jobId).fashion.find(([id]) => id === dressId) : undefined
    this.modelConfig = this.#modelRow(fashion ? fashion[1][(gender || 1) - 1]! : this._config.model)
  }

  #modelRow(id: number): UnitModelRow {
    return need(this.tables.UnitModel.getDataByKey(id), "UnitModel", id)
  }
}
