import { getOrAdd } from "../../base/getOrAdd"
import { type DmgType, type HealthType, UnityType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { BattleMain } from "./BattleMain"

export enum CommandType {
  Skill = 1,
  Hp = 2,
  CallUnit = 3,
}

/** A recorded command, with the field names of the server. */
export interface Command {
  type?: CommandType
  /** The logic frame, from 1. */
  frame: number
  /** The unit's id. */
  id: number
  skill_id?: number
  cur_hp?: number
  health?: number
  health_type?: HealthType
}

interface DamageEntry {
  attacker_id: number
  attacker_type: number
  attacker_role_id: number
  defence_id: number
  defence_type: number
  defence_role_id: number
  type: DmgType
  damage: number
  /** 1: the defender has died. */
  dead: number
}

interface AttackEntry {
  attacker_id: number
  attacker_type: number
  attacker_role_id: number
  skill_id: number
}

interface HpState {
  id: number
  role_id: number
  unit_type: UnityType
  /** Number of lives that a boss has lost. */
  unit_index: number
  hp: number
}

type DamageMap = Map<number, Map<number, DamageEntry>>

/**
 * Records the manual casts of a fight by frame. With the seed and the sides, they are enough to repeat it. When the
 * server checks a fight, damage is recorded, too.
 */
export class Record {
  collects: Command[] = []
  readonly commands = new Map<number, Command[]>()
  /** Whether the player has cast manually. */
  manual = true
  readonly damage_collects: DamageMap = new Map()
  readonly attack_collects: AttackEntry[] = []
  readonly hp_state_collects = new Map<number, HpState>()
  /** Number of lives that the boss has lost at the end of the fight. */
  hp_index = 0
  /** Damage dealt to the boss. */
  total_damage = 0
  /** Ids of the buffs that the player has chosen in a mount dungeon. */
  buff_collects: number[] = []

  constructor(readonly battleMain: BattleMain) {}

  addCommandSKill(id: number, skill_id: number, frame = this.battleMain.frameCount): void {
    this.collects.push({ type: CommandType.Skill, frame, id, skill_id })
  }

  addCommandHp(
    id: number,
    cur_hp: number,
    health: number,
    health_type: HealthType,
    frame = this.battleMain.frameCount,
  ): void {
    this.collects.push({ type: CommandType.Hp, frame, id, cur_hp, health, health_type })
  }

  addCommandCallUnit(id: number, frame = this.battleMain.frameCount): void {
    this.collects.push({ type: CommandType.CallUnit, frame, id })
  }

  /** Adds commands that are repeated in their frames. `untypedAreSkills`: commands without a type are casts. */
  fillCommand(commands: readonly Command[], untypedAreSkills = false): void {
    for (const command of commands) {
      const list = this.commands.get(command.frame) ?? []
      list.push(untypedAreSkills ? { ...command, type: command.type ?? CommandType.Skill } : command)
      this.commands.set(command.frame, list)
    }
  }

  updateFrame(frame: number): void {
    const list = this.commands.get(frame)
    if (!list) return
    const { battleMain } = this
    if (battleMain.printLogFlag) battleMain.printLogDebug(`operator, frame ${frame}, list ${JSON.stringify(list)}`)
    for (const { type, id, skill_id = 0 } of list) {
      const unit = battleMain.unitMgr.getUnit(id)
      if (!unit?.data || type !== CommandType.Skill) continue
      const skill = unit.data.getSkill(skill_id)
      if (skill) unit.addUnlimitSkill(skill)
      else battleMain.printLogWarn(`Recorded cast left out: unit ${id} has no skill ${skill_id}`)
    }
  }

  addDamage(attackerId: number, defenceId: number, type: DmgType, damage: number, dead: number): void {
    const { battleMain } = this
    const text = `attackerId ${attackerId}, defenceId ${defenceId}, type ${type}, damage ${damage}, dead ${dead}`
    const attacker = battleMain.unitMgr.getUnit(attackerId)
    const defence = battleMain.unitMgr.getUnit(defenceId)
    if (!attacker || !defence) {
      battleMain.printLogWarn(
        `Record.addDamage error, ${text}, attacker ${attacker?.unitId}, defence ${defence?.unitId}`,
      )
      return
    }
    if (battleMain.printLogFlag) battleMain.printLogDebug(`Record.addDamage, ${text}`)
    const byDefence = getOrAdd(this.damage_collects, attackerId, () => new Map())
    const entry = byDefence.get(defenceId)
    if (entry) {
      Record.addDamage(entry, damage, dead)
      return
    }
    byDefence.set(defenceId, {
      attacker_id: attackerId,
      attacker_type: attacker.config.type,
      attacker_role_id: attacker.data.roleId,
      defence_id: defenceId,
      defence_type: defence.config.type,
      defence_role_id: defence.data.roleId,
      type,
      damage,
      dead,
    })
  }

  addAttack(attackerId: number, skillId: number): void {
    const { battleMain } = this
    if (battleMain.printLogFlag) {
      battleMain.printLogDebug(`Record.addAttack, attackerId ${attackerId}, skillId ${skillId}`)
    }
    const attacker = battleMain.unitMgr.getUnit(attackerId)
    this.attack_collects.push({
      attacker_id: attackerId,
      attacker_type: attacker?.config.type ?? 0,
      attacker_role_id: attacker?.data.roleId ?? 0,
      skill_id: skillId,
    })
  }

  /** Records the current hit points of a boss or player. Other units are ignored. */
  addHpState(unit: Unit & { hpNum?: number }): void {
    const { battleMain } = this
    const { unitId: id } = unit
    const { roleId, currenHp: hp } = unit.data
    const { type } = unit.config
    if (type === UnityType.Boss) {
      const unit_index = unit.hpNum ?? 0
      this.hp_state_collects.set(id, { id, role_id: 0, unit_type: type, unit_index, hp })
      if (battleMain.printLogFlag) {
        battleMain.printLogDebug(`Record.addHpState, unitId ${id}, unitIndex ${unit_index}, hp ${hp}`)
      }
    } else if (type === UnityType.Player) {
      this.hp_state_collects.set(id, { id, role_id: roleId, unit_type: type, unit_index: 0, hp })
      if (battleMain.printLogFlag) {
        battleMain.printLogDebug(`Record.addHpState, unitId ${id}, roleId ${roleId}, hp ${hp}`)
      }
    }
  }

  static addDamage(entry: DamageEntry, damage: number, dead: number): void {
    entry.damage += damage
    if (dead === 1) entry.dead = 1
  }

  static damagesToArray(damages: DamageMap): DamageEntry[] {
    return inOrder(damages).flatMap(inOrder)
  }

  static sumDamage(damages: DamageMap): number {
    return Record.damagesToArray(damages).reduce((sum, entry) => sum + entry.damage, 0)
  }

  static hpStateToArray(states: ReadonlyMap<number, HpState>): HpState[] {
    return inOrder(states)
  }
}

/** Returns the values in ascending order of their keys. */
function inOrder<T>(map: ReadonlyMap<number, T>): T[] {
  return [...map].sort(([a], [b]) => a - b).map(([, value]) => value)
}
