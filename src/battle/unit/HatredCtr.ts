import { FixMath } from "../../base/FixMath"
import { ObjectPool } from "../../base/ObjectPool"
import { StateType, UnitConfig } from "../enums"
import type { Unit } from "./Unit"

const { roundInt, distanceX } = FixMath

class HatredEntry {
  unit!: Unit
  value = 0

  static readonly pool = new ObjectPool(HatredEntry, 30)

  /** The threat, including the unit's taunt. */
  get hatredValue(): number {
    return roundInt(this.value + this.unit.tauntValue)
  }
}

/** A unit's threat list. Its AI targets the unit with the highest threat. */
export class HatredCtr {
  private _owner!: Unit
  private readonly _hatredList: HatredEntry[] = []
  /** For a quick look-up of every enemy in every frame. */
  private readonly _byUnit = new Map<Unit, HatredEntry>()

  init(owner: Unit): void {
    this._owner = owner
  }

  get length(): number {
    return this._hatredList.length
  }

  getHatredList(): readonly HatredEntry[] {
    return this._hatredList
  }

  reset(): void {
    for (const entry of this._hatredList) HatredEntry.pool.free(entry)
    this._hatredList.length = 0
    this._byUnit.clear()
  }

  /** Adds enemies in warning range and removes dead units. */
  onUpdate(_dt: number): void {
    const unit = this._owner
    if (unit.statectr.currentStateType === StateType.Born) return
    if (unit.hatredType & UnitConfig.HATE_WARRING_CAST) {
      const { unitMgr } = unit.battleMain
      const range = unit.data.warningRange
      for (const other of unitMgr.entityList) {
        if (other.teamId === unit.teamId || this.#find(other)) continue
        if (unitMgr.isEnemyInRange(unit, other, range)) this.insertWarningRange(other)
      }
    }
    const list = this._hatredList
    for (let i = list.length - 1; i >= 0; i--) {
      const entry = list[i]!
      if (!entry.unit.isDead) continue
      list.splice(i, 1)
      this._byUnit.delete(entry.unit)
      HatredEntry.pool.free(entry)
    }
  }

  /** Adds an enemy in warning range with a threat of 1. */
  insertWarningRange(other: Unit): void {
    if (this._owner.isDead || other.isDead || !(other.hatredType & UnitConfig.HATE_WARRING_TARGET)) return
    if (!this.#find(other)) this.#insert(other, 1)
  }

  /** Adds threat for damage dealt or taken. */
  addHurtHatred(other: Unit, amount: number): void {
    const unit = this._owner
    if (other === unit || unit.isDead) return
    if (!(unit.hatredType & UnitConfig.HATE_HURT_CAST) || !(other.hatredType & UnitConfig.HATE_HURT_TARGET)) return
    this.addSkillHatred(other, Math.max(amount, 1))
  }

  addSkillHatred(other: Unit, amount: number): void {
    const unit = this._owner
    if (other === unit || unit.isDead || amount <= 0) return
    if (!(unit.hatredType & UnitConfig.HATE_SKILL_CAST) || !(other.hatredType & UnitConfig.HATE_SKILL_TARGET)) return
    this.addHatred(other, amount)
  }

  /** The other unit's current taunt becomes a permanent part of its threat. */
  addHatred(other: Unit, amount: number): void {
    const entry = this.#find(other)
    if (entry) entry.value = roundInt(entry.hatredValue + amount)
    else this.#insert(other, amount)
  }

  /** Returns the unit with the highest threat; of equals, the nearest. A dead one only if all are dead. */
  getMaxHatredUnit(): Unit | undefined {
    const list = this._hatredList
    if (list.length === 0) return undefined
    const { position } = this._owner
    let best = list[0]!
    let bestValue = best.hatredValue
    for (let i = 1; i < list.length; i++) {
      const entry = list[i]!
      if (entry.unit.isDead) continue
      const value = entry.hatredValue
      const takes =
        best.unit.isDead ||
        value > bestValue ||
        (value === bestValue && distanceX(position, entry.unit.position) < distanceX(position, best.unit.position))
      if (takes) {
        best = entry
        bestValue = value
      }
    }
    return best.unit
  }

  #find(unit: Unit): HatredEntry | undefined {
    return this._byUnit.get(unit)
  }

  #insert(unit: Unit, value: number): void {
    const entry = HatredEntry.pool.alloc()
    entry.unit = unit
    entry.value = value
    this._hatredList.push(entry)
    this._byUnit.set(unit, entry)
  }
}
