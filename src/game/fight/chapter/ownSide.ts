/*
 * Builds the player's side of a fight from the client's current caches. `ownSide` dresses the
 * hero, then sets attributes, active skills and passive skills, and finally adds the pets, which
 * copy values from the finished hero. The other exported functions each perform one of these
 * steps, so `ChapterDataCache` can also apply changes during a fight. No state is kept here: each
 * call reads the caches anew.
 */
import type { RoleFigure } from "../../../../build/generated/messages"
import { FixMath } from "../../../base/FixMath"
import { printLogWarn } from "../../../base/log"
import type { ChapterType } from "../../../battle/enums"
import { jobOf, need } from "../../../battle/rows"
import { PlayerData } from "../../../battle/runner/BattleData"
import { BattleDataFill } from "../../../battle/runner/BattleDataFill"
import { UnitData } from "../../../battle/unit/UnitData"
import { AttribDefine } from "../../../config/contract/attributes"
import { PlayerAttr, SkinType } from "../../../config/contract/character"
import { FigurePart, VISIBLE_PIECES } from "../../../config/contract/equipment"

/**
 * Equals the key under which `ChapterDataCache` puts this side into `playerList`; change both
 * together.
 */
const OWN_SIDE = 1
/** The id in `Appearance` of the weapon that is shown if none is equipped. */
const PLAIN_WEAPON = 1
/** Attributes that pets copy from their owner. */
const ownerAttributes: readonly number[] = [AttribDefine.att, AttribDefine.partner_dam_extra]

/** Creates the player's side with the current hero and, unless `bare`, the pets and passive skills. */
export function ownSide(type: ChapterType, partType: number, bare: boolean): PlayerData {
  const { tables } = ISN("ConfigMgr")
  const role = ISN("RoleDataCache")
  const side = new PlayerData(OWN_SIDE)
  const data = new UnitData(tables)
  data.name = role.GetRoleName()
  data.level = role.GetLevel()
  // The pets copy this id from the hero, which ties them to the same side.
  data.roleId = side.id
  data.idleIndex = 1
  dressOwnHero(data, type)
  takeOwnAttributes(data, type)
  takeOwnSkills(data)
  side.units.push(data)
  // A bare hero still has its dress, attributes and active skills.
  if (bare) return side
  new BattleDataFill(tables).setPlayerPassiveSkill(data, passivesFor(type, partType), type)
  // Must follow `takeOwnAttributes`, because `ownPets` reads the hero's base values.
  side.units.push(...ownPets(data))
  return side
}

export function takeOwnAttributes(data: UnitData, type: ChapterType): void {
  const attributes = [...ISN("RoleAttrDataCache").attrIdToValue].map(([k, v]) => ({ k, v }))
  new BattleDataFill(data.tables).setPlayerAttrib(data, attributes, type)
}

/** Sets the equipped skills and their bonuses. Skills that the unit already has keep their charge. */
export function takeOwnSkills(data: UnitData): void {
  // Read before the fill, after which `data.skillList` holds the new skills. A new unit has no
  // list yet, so nothing is carried over.
  const before = data.skillList ?? []
  new BattleDataFill(data.tables).setPlayerSkill(data, ISN("SkillModel").getActiveSkillList())
  data.skillList = data.skillList!.map(skill => {
    // The level must match too: a skill raised from 3 to 4 counts as new and loses its charge.
    const known = before.find(({ config, level }) => config === skill.config && level === skill.level)
    if (!known) return skill
    // The old object stays in the fight with its charge and takes only the delay from the new one.
    // The list keeps the new order, and skills no longer equipped drop out.
    known.useDelay = skill.useDelay
    return known
  })
  // Copies the outer and the inner maps, so adding or replacing entries in the fight doesn't
  // change those of `SkillModel`.
  data.skillAttrInfo = new Map([...ISN("SkillModel").getSkillAttrs()].map(([id, values]) => [id, new Map(values)]))
}

/** Creates a unit that has only the hero's passive skills for a mode and type of part. */
export function ownPassives(type: ChapterType, partType: number): UnitData {
  const { tables } = ISN("ConfigMgr")
  const data = new UnitData(tables)
  new BattleDataFill(tables).setPlayerPassiveSkill(data, passivesFor(type, partType), type)
  return data
}

/** Sets the hero's appearance: job, dress, equipment, artifact, fate card, wings and mount. */
export function dressOwnHero(data: UnitData, type: ChapterType): void {
  const { tables } = data
  const role = ISN("RoleDataCache")
  const { model } = jobOf(tables, role.GetJob())
  data.config = need(tables.Unit.getDataByKey(model), "Unit", model)
  // The caches are brought into the shape of the figure in server messages, which `setPlayerEquip`
  // takes. Without a job skin, the job itself serves as the figure.
  const figure: RoleFigure = {
    job_figure: role.GetTypeUsedSkin(SkinType.Job) || role.GetJob(),
    hair_figure: role.GetTypeUsedSkin(SkinType.Hair) ?? 0,
    equip_list: [
      ...VISIBLE_PIECES.map(part => {
        const worn = ISN("EquipModel").getShowEquipCfgIdByLocation(part)
        // `||` treats 0 like a missing piece: an empty weapon place gets the plain weapon, other
        // empty places stay 0.
        return { k: part, v: worn || (part === FigurePart.Weapon ? PLAIN_WEAPON : 0) }
      }),
      { k: FigurePart.Fate, v: ISN("FateDataCache").GetShowFate()?.cfg.fate_id ?? 0 },
      { k: FigurePart.Wings, v: ISN("WingDataCache").wing_id },
    ],
    skin_list: [{ k: SkinType.Dress, v: role.GetTypeUsedSkin(SkinType.Dress) ?? 0 }],
    gender: role.GetRoleAttr(PlayerAttr.ROLE_ATTR_GENDER) ?? 1,
    mount_figure: ISN("HorseDataCache").horse_id,
    artifact_figure: ISN("ArtifactDataCache").artifact_id,
    current_title: 0,
  }
  new BattleDataFill(tables).setPlayerEquip(data, figure, type)
}

/** Creates the equipped pets. */
export function ownPets(owner: UnitData): UnitData[] {
  const { tables } = owner
  const model = ISN("PetModel")
  // `flatMap` lets a pet that is missing from the tables vanish by returning an empty list, while
  // the others still join the fight.
  return model.getWearPetList().flatMap(({ pet_id, level, pos }) => {
    const unitId = tables.Pet.getDataByKey(pet_id)?.unitId
    const columns: object | undefined = tables.Petlevel.getDataByKeys("id", pet_id, "level", level)
    if (!unitId || !columns) {
      printLogWarn(`Pet left out: the tables don't know ${pet_id}, level ${level}`)
      return []
    }
    // The columns of the level row are looked up by attribute key, so a key without a column gives
    // undefined.
    const bases = columns as Readonly<Record<string, number | undefined>>
    const data = new UnitData(tables)
    data.config = need(tables.Unit.getDataByKey(unitId), "Unit", unitId)
    data.roleId = owner.roleId
    data.petId = pet_id
    data.level = level
    // The hero has index 1, so a pet with `pos` 1 gets 2.
    data.idleIndex = pos + 1
    data.setAttribs(({ id, key }) => {
      // These attributes come from the owner's base value, even if the pet's level row has a
      // column for them.
      if (ownerAttributes.includes(id)) return owner.getAttribMeta(id).baseValue
      const base = bases[key]
      // Undefined is passed on instead of being calculated with. A base of 0 is a real value and
      // is still converted.
      return base === undefined ? base : FixMath.roundInt(model.getPetFactAttrValue(base, pet_id, id))
    })
    return data
  })
}

/** Returns the passive skills that are effective in a mode and type of part. */
function passivesFor(type: ChapterType, partType: number) {
  return ISN("SkillModel")
    .getPassiveSkillList()
    .filter(({ skill_id }) => {
      const modes = configSkill.getDataByKey(skill_id)?.chapter_type ?? []
      // A skill without a list is effective everywhere, and a part of 0 stands for all parts of a
      // mode. With [[3, 0], [5, 2]], a skill works throughout mode 3, but in mode 5 only in parts
      // of type 2.
      return !modes.length || modes.some(([mode, part]) => mode === type && (!part || part === partType))
    })
}
