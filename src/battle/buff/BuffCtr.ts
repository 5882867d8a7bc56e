import { ListPool } from "../../base/ListPool"
import { BuffGroupType, SpBuffState, type StateTrigerType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { Buff } from "./Buff"

const lists = new ListPool<Buff>()

/** Shared result of look-ups that find nothing. */
const NONE: Buff[] = []

/** Returns a look-up's result to the list pool. */
export function freeBuffList(list: Buff[] | undefined): void {
  if (list && list !== NONE) lists.free(list)
}

/** The buffs of a unit, oldest first. */
export class BuffCtr {
  private _owner!: Unit
  private readonly _list: Buff[] = []

  init(unit: Unit): void {
    this._owner = unit
  }

  /** Adds and starts a buff. `SkillRunner.addBuff` has checked before that the unit accepts it. */
  addBuff(buff: Buff): void {
    this._list.push(buff)
    buff.owner = this._owner
    buff.start()
  }

  /** Buffs that are added during the loop are updated in the same frame. */
  onUpdate(dt: number): void {
    const list = this._list
    for (let i = 0; i < list.length; ) {
      const buff = list[i]!
      if (buff.execBuff(dt)) {
        i++
      } else {
        buff.destroy()
        list.splice(i, 1)
      }
    }
  }

  /** Ends every buff at once. */
  reset(): void {
    const list = this._list
    for (let i = 0; i < list.length; i++) list[i]!.destroy()
    list.length = 0
  }

  getBuff(id: number): Buff | undefined {
    const list = this._list
    for (let i = 0; i < list.length; i++) if (list[i]!.id === id) return list[i]
    return undefined
  }

  /** Returns a pooled list. Release it with `freeBuffList`. */
  getBuffListById(id: number): Buff[] {
    const list = this._list
    let found = NONE
    for (let i = 0; i < list.length; i++) if (list[i]!.id === id) found = add(found, list[i]!)
    return found
  }

  stopBuffById(id: number): void {
    for (const buff of this._list) if (buff.id === id) buff.stop()
  }

  getFirstBuff(group: BuffGroupType): Buff | undefined {
    const list = this._list
    for (let i = 0; i < list.length; i++) if (list[i]!.buffType === group) return list[i]
    return undefined
  }

  findBuffByType(group: BuffGroupType): boolean {
    return this.getFirstBuff(group) !== undefined
  }

  /** Returns a pooled list. Release it with `freeBuffList`. */
  getBuffByType(group: BuffGroupType): Buff[] {
    const list = this._list
    let found = NONE
    for (let i = 0; i < list.length; i++) if (list[i]!.buffType === group) found = add(found, list[i]!)
    return found
  }

  /** Stops every buff of the group. */
  removeBuff(group: BuffGroupType): void {
    for (const buff of this._list) if (buff.buffType === group) buff.stop()
  }

  /** Reports an event to the unit's state triggers. */
  triggerState(event: StateTrigerType): void {
    if (this._owner.data.getBuffState(SpBuffState.StateTriger) <= 0) return
    const buffs = this.getBuffByType(BuffGroupType.STATE_TRIGER)
    for (const buff of buffs) buff.onStateTrigger(event)
    freeBuffList(buffs)
  }

  /** Returns the damage plus what the buffs of a group add. `unit` is the other side: the attacker or the target. */
  addDamage(group: BuffGroupType, damage: number, unit: Unit): number {
    const buffs = this.getBuffByType(group)
    let sum = damage
    for (const buff of buffs) sum += buff.calDamage(sum, unit)
    freeBuffList(buffs)
    return sum
  }
}

function add(found: Buff[], buff: Buff): Buff[] {
  const list = found === NONE ? lists.alloc() : found
  list.push(buff)
  return list
}
