import { FixMath } from "../../base/FixMath"
import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import type { SkilleffcetRow } from "../rows"
import type { BattleEffect } from "../runner/RenderMgr"
import type { Unit } from "../unit/Unit"
import type { SkillHandleBase } from "./SkillHandleBase"
import type { SkillRunner } from "./SkillRunner"

const { round } = FixMath

/** An effect of a skill at a place: once, after a delay, or every period for a while. */
export class SkillEffectTask {
  static readonly pool = new ObjectPool(SkillEffectTask, 50)

  id = 0
  config!: SkilleffcetRow
  /** Whose skill gives the coefficients; not the handler's own use where a reaction runs. */
  runner!: SkillRunner
  handle!: SkillHandleBase
  /** Whom the effect reaches when its row looks for nobody. */
  target?: Unit
  /** Seconds; 0 runs once, −1 for ever. */
  totalTime = 0
  curTotalTime = 0
  delayTime = 0
  duration = 0
  curTime = 0
  readonly pos = new V2()
  effect?: BattleEffect
  isStop = false

  onUpdate(dt: number): void {
    if (this.isStop) return
    if (this.delayTime > 0) {
      this.delayTime = round(this.delayTime - dt)
      if (this.delayTime <= 0) this.handle.onExecuteEffectAction(this)
      return
    }
    if (this.totalTime === 0) {
      this.isStop = true
      return
    }
    if (this.curTime >= this.duration) {
      this.handle.onExecuteEffectAction(this)
      this.curTime = round(this.curTime - this.duration)
    }
    if (this.totalTime > 0 && this.curTotalTime >= this.totalTime) {
      this.isStop = true
    } else {
      this.curTotalTime = round(this.curTotalTime + dt)
      this.curTime = round(this.curTime + dt)
    }
  }

  cacheReset(): void {
    this.effect?.free()
    this.effect = undefined
    this.target = undefined
    this.totalTime = 0
    this.curTotalTime = 0
    this.delayTime = 0
    this.duration = 0
    this.curTime = 0
    this.isStop = false
  }
}
