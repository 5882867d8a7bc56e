import { FixMath } from "../../base/FixMath"
import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import type { SkilleffcetRow } from "../rows"
import type { BattleEffect } from "../runner/RenderMgr"
import type { Unit } from "../unit/Unit"
import type { SkillHandleBase } from "./SkillHandleBase"
import type { SkillRunner } from "./SkillRunner"

const { round } = FixMath

/** A skill effect at a point. It runs after an optional delay, once or periodically. */
export class SkillEffectTask {
  static readonly pool = new ObjectPool(SkillEffectTask, 50)

  id = 0
  config!: SkilleffcetRow
  /** The skill use that supplies the coefficients. For reactions it differs from the handler's own. */
  runner!: SkillRunner
  handle!: SkillHandleBase
  /** The unit to affect if the effect's row has no target search. */
  target?: Unit
  /** Seconds that a periodic effect lasts; 0 for a single run, −1 for no end. */
  totalTime = 0
  curTotalTime = 0
  /** Seconds until the first run. */
  delayTime = 0
  /** Seconds between two runs. */
  duration = 0
  /** Seconds since the last run. */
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
