import { FixMath } from "../../base/FixMath"
import { ListPool } from "../../base/ListPool"
import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import { SkillFact } from "../../config/contract/attributes"
import type { TrapRow } from "../rows"
import type { BattleEffect } from "../runner/RenderMgr"
import { showEffect } from "../runner/showEffect"
import type { SkillRunner } from "./SkillRunner"

const { round } = FixMath

enum TrapType {
  /** Triggers once. */
  One = 0,
  /** Triggers once for each unit that enters. */
  RepeatOne = 1,
  /** Once triggered, repeats at an interval. */
  Repeat = 2,
}

enum TrapState {
  New = -1,
  Armed = 0,
  Repeating = 1,
}

/** A trap, or a buff that moves a trap with its unit. */
export interface TrapHolder {
  readonly runner?: SkillRunner
  readonly trapConfig: TrapRow
  /** For `RepeatOne`: ids of the units in range that already have the trap's buffs. */
  triggerList: number[]
  readonly skillPar: number
}

const idLists = new ListPool<number>()

/** An area that waits until a unit comes near, then gives buffs to the units in range. */
export class Trap implements TrapHolder {
  static readonly #pool = new ObjectPool(Trap, 50)

  static alloc(row: TrapRow, point: Readonly<V2>, coefficient: number): Trap {
    const trap = Trap.#pool.alloc()
    trap.trapConfig = row
    trap.pos.set(point)
    trap.skillPar = coefficient
    return trap
  }

  static free(trap: Trap): void {
    Trap.#pool.free(trap)
  }

  /** Gives the trap's buffs to the units around the point. */
  static trigger({ runner, trapConfig, triggerList, skillPar }: TrapHolder, point: Readonly<V2>): void {
    const { type, target, range, buffId: buffs } = trapConfig
    const [filter, count, select] = target as readonly [number, number, number]
    const units = runner!.getTargets(filter, range, point, count, select)
    if (units.length === 0) return
    const present = idLists.alloc()
    for (let i = 0; i < units.length; i++) {
      const unit = units[i]!
      if (type === TrapType.RepeatOne) {
        present.push(unit.unitId)
        if (triggerList.includes(unit.unitId)) continue
        triggerList.push(unit.unitId)
      }
      for (const [buffId, time] of buffs) {
        runner!.addBuff(unit, buffId, runner!.getFact(time, SkillFact.time), skillPar)
      }
    }
    if (type === TrapType.RepeatOne) {
      for (let i = triggerList.length - 1; i >= 0; i--) {
        if (!present.includes(triggerList[i]!)) triggerList.splice(i, 1)
      }
    }
    idLists.free(present)
  }

  runner!: SkillRunner
  trapConfig!: TrapRow
  readonly pos = new V2()
  /** Seconds since the trap was armed, or since it last triggered. */
  curTime = 0
  /** Seconds since it started to repeat. */
  curTotalTime = 0
  state = TrapState.New
  skillPar = 0
  isStop = false
  readonly triggerList: number[] = []
  effect?: BattleEffect
  /** Seconds for which it repeats, 0 for the time in its row. */
  maxTime = 0

  onUpdate(dt: number): void {
    if (this.isStop) return
    const { duration, execute, effectId } = this.trapConfig
    if (this.state === TrapState.New) {
      this.loadEffect(effectId)
      this.state = TrapState.Armed
    }
    if (this.state === TrapState.Armed) {
      if (this.#isTriggered()) this.#setOff()
      if (this.curTime >= duration) this.isStop = true
    } else {
      if (this.curTime >= execute[0]!) {
        Trap.trigger(this, this.pos)
        this.curTime = round(this.curTime - execute[0]!)
      }
      if (this.curTotalTime >= (this.maxTime || execute[1]!)) this.isStop = true
      this.curTotalTime = round(this.curTotalTime + dt)
    }
    this.curTime = round(this.curTime + dt)
  }

  cacheReset(): void {
    this.loadEffect(0)
    this.isStop = false
    this.curTime = 0
    this.curTotalTime = 0
    this.maxTime = 0
    this.state = TrapState.New
    this.triggerList.length = 0
  }

  #isTriggered(): boolean {
    const { cast, battleMain } = this.runner
    const { triggerTarget, triggerRange } = this.trapConfig
    return battleMain.unitMgr.findTarget(cast, triggerTarget, triggerRange, this.pos).length > 0
  }

  #setOff(): void {
    const { type, execute, teffectId } = this.trapConfig
    this.loadEffect(0)
    if (type === TrapType.One) {
      this.isStop = true
      showEffect(this.runner.battleMain, teffectId, this.pos.clone())
    } else if (type === TrapType.Repeat) {
      this.state = TrapState.Repeating
      this.curTime = 0
      this.maxTime = 0
      if (execute.length === 0) {
        this.isStop = true
      } else {
        this.maxTime = this.runner.getFact(execute[1]!, SkillFact.time)
        this.loadEffect(teffectId)
      }
    }
    Trap.trigger(this, this.pos)
  }

  /** Replaces the visible effect; 0 removes it. */
  private loadEffect(effectId: number): void {
    this.effect?.free()
    this.effect = effectId > 0 ? showEffect(this.runner.battleMain, effectId, this.pos, -1) : undefined
  }
}
