import { FixMath } from "../../base/FixMath"
import { ListPool } from "../../base/ListPool"
import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import { SkillFact } from "../attr/AttribDefine"
import type { TrapRow } from "../rows"
import type { BattleEffect } from "../runner/RenderMgr"
import { showEffect } from "../runner/showEffect"
import type { SkillRunner } from "./SkillRunner"

const { round } = FixMath

enum TrapType {
  One = 0,
  /** Goes off for every newcomer. */
  RepeatOne = 1,
  Repeat = 2,
}

enum TrapState {
  New = -1,
  Armed = 0,
  Repeating = 1,
}

/** A trap, or a buff that carries one around. */
export interface TrapHolder {
  readonly runner?: SkillRunner
  readonly trapConfig: TrapRow
  /** Who already has the trap's buffs; they get them anew once they have left and come back. */
  triggerList: number[]
  readonly skillPar: number
}

const idLists = new ListPool<number>()

/** A place that waits for somebody to come near, and then gives buffs to those who stand around it. */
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

  /** Gives the trap's buffs to those around the point. */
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
  /** Seconds since the trap was armed, or since it last went off. */
  curTime = 0
  curTotalTime = 0
  state = TrapState.New
  skillPar = 0
  isStop = false
  readonly triggerList: number[] = []
  effect?: BattleEffect
  /** Seconds for which it repeats, 0 when its row tells. */
  maxTime = 0

  onUpdate(dt: number): void {
    if (this.isStop) return
    const { duration, execute, effectId } = this.trapConfig
    if (this.state === TrapState.New) {
      this.loadEffect(effectId)
      this.state = TrapState.Armed
    }
    if (this.state === TrapState.Armed) {
      if (this.#isTriggered()) this.#goOff()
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

  #goOff(): void {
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

  /** Shows an effect in place of the one before, 0 none. */
  private loadEffect(effectId: number): void {
    this.effect?.free()
    this.effect = effectId > 0 ? showEffect(this.runner.battleMain, effectId, this.pos, -1) : undefined
  }
}
