import { FixMath } from "../../base/FixMath"
import { GlobalDefine } from "../../base/GlobalDefine"
import { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import { StateType, TargetFilter, TargetSelectFilter, UnityType } from "../enums"
import { need, type UnitRow } from "../rows"
import type { BattleMain } from "../runner/BattleMain"
import { Skill } from "../skill/Skill"
import { addSkill, newSkill } from "./skillRecords"
import { Unit } from "./Unit"
import { UnitCall } from "./UnitCall"
import { UnitData } from "./UnitData"
import { UnitSoloBoss } from "./UnitSoloBoss"
import { UnitT20Boss } from "./UnitT20Boss"
import { UnitT20Player } from "./UnitT20Player"
import { UnitTFPlayer } from "./UnitTFPlayer"
import { UnitWorldBoss } from "./UnitWorldBoss"
import { UnitWorldBossPlayer } from "./UnitWorldBossPlayer"

const { round, roundInt, distanceX } = FixMath

/**
 * Creates, updates, searches and removes the units of a fight. The list is sorted by height on the map, highest first;
 * units are updated and found in this order.
 */
export class UnitMgr {
  private readonly _entitys = new Map<number, Unit>()
  private readonly _entityList: Unit[] = []
  /**
   * Shared result of all searches. Callers iterate it by index and read its length each time: a search during the
   * iteration replaces the remaining entries, and the course of fights depends on that.
   */
  private readonly _filterUnitList: Unit[] = []
  private _tempId = 0
  private readonly objectsToDestroy: Unit[] = []

  constructor(readonly battleMain: BattleMain) {}

  // ---- creating units

  addUnit(unitId: number, team = 0): Unit {
    return this.#create(Unit, this.#dataOf(this.#row(unitId)), team)
  }

  /** Adds a unit of the main chapter, whose rows are in a table of their own. */
  addUnitMain(row: UnitRow, team = 0): Unit {
    return this.#create(Unit, this.#dataOf(row), team)
  }

  addSoloBoss(unitId: number, team = 0): UnitSoloBoss {
    return this.#create(UnitSoloBoss, this.#dataOf(this.#row(unitId)), team)
  }

  addT20Boss(unitId: number, team = 0): UnitT20Boss {
    return this.#create(UnitT20Boss, this.#dataOf(this.#row(unitId)), team)
  }

  addWorldBoss(unitId: number, team = 0): UnitWorldBoss {
    return this.#create(UnitWorldBoss, this.#dataOf(this.#row(unitId)), team)
  }

  addUnitCall(unitId: number, team = 0): UnitCall {
    return this.#create(UnitCall, this.#dataOf(this.#row(unitId)), team)
  }

  /** Adds a summoned copy of a unit. `data` is a copy of the original's data. */
  addUnitImageCall(data: UnitData, team = 0): UnitCall {
    return this.#create(UnitCall, data, team)
  }

  addPlayer(data: UnitData, team = 0): Unit {
    return this.#create(Unit, data, team)
  }

  addTFPlayer(data: UnitData, team = 0): UnitTFPlayer {
    return this.#create(UnitTFPlayer, data, team)
  }

  addT20Player(data: UnitData, team = 0): UnitT20Player {
    return this.#create(UnitT20Player, data, team)
  }

  addWorldBossPlayer(data: UnitData, team = 0, sham = false): UnitWorldBossPlayer {
    const unit = this.#create(UnitWorldBossPlayer, data, team)
    unit.shamUnit = sham
    return unit
  }

  newSkill(skillId: number, level: number): Skill | undefined {
    return newSkill(this.battleMain.tables, skillId, level)
  }

  addSkill(data: UnitData, skillId: number, level: number): Skill | undefined {
    return addSkill(data, skillId, level)
  }

  // ---- updating

  get entityList(): readonly Unit[] {
    return this._entityList
  }

  getUnit(unitId: number): Unit | undefined {
    return this._entitys.get(unitId)
  }

  /** Runs one logic frame. Units that join during a pass take part in it. */
  onUpdate(dt: number): void {
    const list = this._entityList
    if (list.length === 0) return
    for (let i = 0; i < list.length; ) if (!this.#removeIfDestroyed(i)) list[i++]!.onThink(dt)
    for (let i = 0; i < list.length; ) if (!this.#removeIfDestroyed(i)) list[i++]!.onUpdate(dt)
    for (let i = 0; i < list.length; ) if (!this.#removeIfDestroyed(i)) list[i++]!.onLastUpdate(dt)
    if (list.length > 1) this.updateDepth()
  }

  /** Sorts the units, highest first, and sets their drawing order. Equal ones keep their order. */
  updateDepth(): void {
    const list = this._entityList
    sortBy(list, unit => -roundInt(100 * unit.position.y))
    for (let i = 0; i < list.length; i++) list[i]!.depth = i
  }

  battleOver(): void {
    for (const { statectr } of this._entityList) {
      statectr.lockCurrenState = false
      statectr.changeStateType(StateType.Over)
    }
  }

  /** Kills a player's unit, pets and summoned units. */
  playerGroupDead(roleId: number): void {
    for (const unit of this._entityList) if (!unit.isDead && unit.data.roleId === roleId) unit.dead()
  }

  destroyUnit(unit: Unit): void {
    this.objectsToDestroy.push(unit)
  }

  /** Frees the models of destroyed units. Called after the logic frames that may still use them. */
  deferredDestroy(): void {
    const list = this.objectsToDestroy
    if (list.length === 0) return
    const count = list.length
    for (let i = 0; i < count; i++) list[i]!.destroyImmediate()
    list.splice(0, count)
  }

  clear(): void {
    this._tempId = 0
    for (const unit of this._entityList) unit.destroy()
    this._filterUnitList.length = 0
    this._entityList.length = 0
    this._entitys.clear()
    this.deferredDestroy()
  }

  // ---- searching

  /**
   * Finds living units that match the filter, in list order. A unit that matches several bits is listed once for each.
   * The range is the distance along x between the edges of both units; 0 is unlimited.
   */
  findTarget(
    caster: Unit,
    filter: TargetFilter,
    range = 0,
    from: Readonly<V2> = caster.position,
    skipBorn = true,
  ): Unit[] {
    const found = this._filterUnitList
    let count = 0
    for (const unit of this._entityList) {
      if (!isPresent(unit, skipBorn)) continue
      let times = 0
      if (unit === caster) {
        if (filter & TargetFilter.Cast) times = 1
      } else {
        times = countMatches(caster, unit, filter)
        if (times > 0 && !isInRange(caster, unit, range, from)) continue
      }
      for (; times > 0; times--) found[count++] = unit
    }
    // Setting the length only if it differs avoids new allocations.
    if (found.length !== count) found.length = count
    return found
  }

  /** Whether a search by `caster` would find `unit` as an enemy. */
  isEnemyInRange(caster: Unit, unit: Unit, range: number): boolean {
    if (unit.teamId === caster.teamId || !isPresent(unit, true) || !canBeFound(unit)) return false
    return isInRange(caster, unit, range, caster.position)
  }

  /** Reduces a list, in place, to at most `count` units. */
  getTargetList(caster: Unit, list: Unit[], count: number, select: TargetSelectFilter): Unit[] {
    if (list.length === 0 || count < 1) return list
    const compares = select === TargetSelectFilter.HpSmallTarget || select === TargetSelectFilter.HpBigTarget
    if (count >= list.length && !compares) return list
    const distance = (unit: Unit) => Math.floor(V2.distance(unit.position, caster.position))
    switch (select) {
      case TargetSelectFilter.NearTarget:
      case TargetSelectFilter.FarTarget:
      case TargetSelectFilter.RandomTarget:
        sortBy(list, distance)
        break
      case TargetSelectFilter.MaxHpTarget:
      case TargetSelectFilter.MinHpTarget:
        sortBy(list, distance)
        sortBy(list, hpShare)
        break
      case TargetSelectFilter.HpSmallTarget:
        keep(list, unit => hpShare(unit) < hpShare(caster))
        break
      case TargetSelectFilter.HpBigTarget:
        keep(list, unit => hpShare(unit) > hpShare(caster))
        break
    }
    if (list.length > count) list.length = count
    return list
  }

  // ---- implementation

  #row(unitId: number): UnitRow {
    return need(this.battleMain.tables.Unit.getDataByKey(unitId), "Unit", unitId)
  }

  #dataOf(row: UnitRow): UnitData {
    const data = new UnitData(this.battleMain.tables)
    data.config = row
    data.takeAttribs(row)
    data.skillList = []
    for (const skillId of row.skills) addSkill(data, skillId, 1)
    for (const skillId of row.passiveSkills) addSkill(data, skillId, 1)
    return data
  }

  #create<T extends Unit>(unitClass: new (runner: BattleMain) => T, data: UnitData, team: number): T {
    const unit = new unitClass(this.battleMain)
    unit.unitId = ++this._tempId
    unit.teamId = team
    data.unitId = unit.unitId
    const { att_skill, counter } = data.unitType
    data.attack = this.#newAttack(att_skill)
    data.attack.currenCd = round(1 / data.getAttrib(AttribDefine.att_speed))
    if (counter > 0) data.counterAttack = this.#newAttack(counter)
    const maxHp = data.getAttrib(AttribDefine.hp)
    if (data.currenHp === 0) data.currenHp = maxHp
    data.maxHp = maxHp
    unit.init(data)
    this._entitys.set(unit.unitId, unit)
    this._entityList.push(unit)
    if (GlobalDefine.DUMP_OBJECT) unit.dump()
    return unit
  }

  /** Creates a normal attack or counter-attack, which has no level and is ready at once. */
  #newAttack(skillId: number): Skill {
    const config = this.battleMain.tables.Skill.getDataByKey(skillId)
    if (!config) throw new Error(`技能表:[${skillId}]缺少配置!`)
    const skill = new Skill()
    skill.config = config
    return skill
  }

  /** Removes the unit at the index if it is destroyed. Returns whether it did: the next unit is then at the index. */
  #removeIfDestroyed(index: number): boolean {
    const unit = this._entityList[index]!
    if (!unit.isDestroy) return false
    this._entityList.splice(index, 1)
    this._entitys.delete(unit.unitId)
    return true
  }
}

function isPresent(unit: Unit, skipBorn: boolean): boolean {
  return !unit.isDead && !unit.isDestroy && !(skipBorn && unit.statectr.currentStateType === StateType.Born)
}

function canBeFound(enemy: Unit): boolean {
  return enemy.isTarget && !enemy.shamUnit
}

/** Number of filter bits that match a unit other than the caster. */
function countMatches(caster: Unit, unit: Unit, filter: TargetFilter): number {
  const isPartner = unit.kind === UnityType.Partner
  const isSameRole = unit.data.roleId === caster.data.roleId
  let times = 0
  if (unit.teamId !== caster.teamId) {
    if (!canBeFound(unit)) return 0
    if (filter & TargetFilter.Enemy) times++
    if (filter & TargetFilter.EnemyPartner && isPartner && !isSameRole) times++
    return times
  }
  if (filter & TargetFilter.CastPartner && isPartner && isSameRole) times++
  if (filter & TargetFilter.FriendPlayer && unit.kind === UnityType.Player && !isSameRole) times++
  if (filter & TargetFilter.FriendPartner && isPartner && !isSameRole) times++
  if (filter & TargetFilter.Friend) times++
  return times
}

function isInRange(caster: Unit, unit: Unit, range: number, from: Readonly<V2>): boolean {
  if (range <= 0) return range === 0
  return round(distanceX(from, unit.position) - roundInt(caster.radiusSize + unit.radiusSize)) <= range
}

/** Current hp in whole per cent. */
function hpShare(unit: Unit): number {
  return roundInt(100 * round(unit.data.currenHp / unit.data.getAttrib(AttribDefine.hp)))
}

const keys: number[] = []

/** Stable insertion sort, lowest key first: the lists are short and nearly sorted. */
function sortBy(list: Unit[], key: (unit: Unit) => number): void {
  for (let i = 0; i < list.length; i++) {
    const unit = list[i]!
    const value = key(unit)
    let place = i
    for (; place > 0 && keys[place - 1]! > value; place--) {
      list[place] = list[place - 1]!
      keys[place] = keys[place - 1]!
    }
    list[place] = unit
    keys[place] = value
  }
}

function keep(list: Unit[], test: (unit: Unit) => boolean): void {
  let length = 0
  for (const unit of list) if (test(unit)) list[length++] = unit
  list.length = length
}
