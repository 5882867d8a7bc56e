import { ListPool } from "../../base/ListPool"
import { BuffGroupType, SpBuffState, type StateTrigerType } from "../enums"
import { isDrawn } from "../runner/showEffect"
import type { Unit } from "../unit/Unit"
import type { Buff } from "./Buff"

const lists = new ListPool<Buff>()

/** What look-ups that find nothing hand out. */
const NONE: Buff[] = []

/** Gives back a list that a look-up handed out. */
export function freeBuffList(list: Buff[] | undefined): void {
  if (list && list !== NONE) lists.free(list)
}

/** The buffs that a unit carries, in the order in which they came. */
export class BuffCtr {
  private _owner!: Unit
  private readonly _list: Buff[] = []

  init(unit: Unit): void {
    this._owner = unit
  }

  /** Puts the buff on the unit. What may come onto a unit is up to the skill that gives it. */
  addBuff(buff: Buff): void {
    this._list.push(buff)
    buff.owner = this._owner
    buff.start()
  }

  /** Buffs that join during the pass still get their first update in it. */
  onUpdate(dt: number): void {
    const list = this._list
    if (list.length === 0) return
    const isSeen = isDrawn(this._owner.battleMain)
    for (let i = 0; i < list.length; ) {
      const buff = list[i]!
      if (buff.execBuff(dt)) {
        if (isSeen) buff.followCarrier()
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

  /** To be given back with `freeBuffList`. */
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

  /** To be given back with `freeBuffList`. */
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

  /** Tells the unit's triggers what happened to it. */
  triggerState(event: StateTrigerType): void {
    if (this._owner.data.getBuffState(SpBuffState.StateTriger) <= 0) return
    const buffs = this.getBuffByType(BuffGroupType.STATE_TRIGER)
    for (const buff of buffs) buff.onStateTrigger(event)
    freeBuffList(buffs)
  }

  /** A damage with what the buffs of a group add to it in turn; `unit` is the other side of the hit. */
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
