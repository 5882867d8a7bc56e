import { FixMath } from "../../base/FixMath"
import { need, type UnitModelRow } from "../rows"
import type { Unit } from "./Unit"

const { round } = FixMath

/** `OnAction` comes at each action mark of a skill's animation, `OnEnd` after its last frame. */
type AnimatorEvent = "OnAction" | "OnEnd"

interface Listener {
  readonly name: AnimatorEvent
  readonly fn: (payload?: readonly number[]) => void
  readonly target: unknown
}

type TimedAnimation = `skill${1 | 2 | 3 | 4 | 5 | 6 | 7}` | `bigskill${1 | 2 | 3 | 4 | 5}`

/** [frames in all, action marks …] and what goes with each mark. */
type FrameTable = readonly [readonly number[], (readonly number[])?]

/**
 * A unit's animations as the fight knows them: a count of frames with action marks, the same whether the unit is drawn
 * or not. Whoever draws it reads here what to play.
 */
export class AnimatorCtr {
  // Listeners are called without a guard: a fault in a skill has to stop the fight. The list is replaced, never changed.
  private _listeners: readonly Listener[] = []
  private _aniName = "run"
  private _reset = false
  private _currenModeState?: FrameTable
  private _curFrame = 0
  private _speed = 1
  /** Marks that have fired in this animation. */
  private readonly _indexList: number[] = []
  private _stateSpeed = 1
  private _timeScale = 1
  /** The animation changed and the model hasn't taken it over yet. */
  changeData = false
  /** Follows the name after an underscore. */
  aniAddName?: string
  /** The unit's own model: a dress doesn't change the time that its attacks take. */
  config!: UnitModelRow

  init(unit: Unit): void {
    const { model } = unit.config
    this.config = need(unit.battleMain.tables.UnitModel.getDataByKey(model), "UnitModel", model)
  }

  changeState(name: string, restart = true, speed = 1): void {
    this._currenModeState = this.getFrames(name)
    this._indexList.length = 0
    this._curFrame = 0
    this._stateSpeed = speed
    this._aniName = name
    this._reset = restart
    this.changeData = true
    this.#updateTimeScale()
  }

  /** Absent for animations that only run. */
  getFrames(name: string): FrameTable | undefined {
    const table: FrameTable | undefined = this.config[name as TimedAnimation]
    return table?.length ? table : undefined
  }

  hasState(name: string): boolean {
    return this._aniName === name
  }

  /** One frame, however long it took. */
  onUpdate(_dt: number): void {
    const scale = this._timeScale
    if (scale === 0) return
    const table = this._currenModeState
    if (!table) {
      this._curFrame = round(this._curFrame + scale)
      return
    }
    const frames = table[0]
    if (this._indexList.length < frames.length - 1) this.#fireMark(frames, table[1])
    const total = frames[0]!
    if (this._curFrame >= total) {
      this._curFrame = 0
      this._currenModeState = undefined
      this.#emit("OnEnd")
    } else {
      this._curFrame = Math.min(round(this._curFrame + scale), total)
    }
  }

  addEvent(name: AnimatorEvent, fn: Listener["fn"], target?: unknown): void {
    this._listeners = [...this._listeners, { name, fn, target }]
  }

  removeEvent(name: AnimatorEvent, fn: Listener["fn"], target?: unknown): void {
    this._listeners = this._listeners.filter(l => l.name !== name || l.fn !== fn || l.target !== target)
  }

  reset(): void {
    this._listeners = []
    this._currenModeState = undefined
    this._indexList.length = 0
    this._curFrame = 0
    this._speed = 1
    this._stateSpeed = 1
    this.#updateTimeScale()
  }

  get aniName(): string {
    return this._aniName
  }

  /** The animation starts anew also when it is already playing. */
  get aniReset(): boolean {
    return this._reset
  }

  get curFrame(): number {
    return this._curFrame
  }

  get timeScale(): number {
    return this._timeScale
  }

  get speed(): number {
    return this._speed
  }

  set speed(speed: number) {
    if (speed === this._speed) return
    this._speed = speed
    this.#updateTimeScale()
  }

  /** At most one mark a frame. */
  #fireMark(frames: readonly number[], payload: readonly number[] | undefined): void {
    for (let i = 1; i < frames.length; i++) {
      if (this._curFrame < frames[i]! || this._indexList.includes(i)) continue
      this._indexList.push(i)
      this.#emit("OnAction", payload)
      return
    }
  }

  #emit(name: AnimatorEvent, payload?: readonly number[]): void {
    for (const { name: event, fn, target } of this._listeners) if (event === name) fn.call(target, payload)
  }

  #updateTimeScale(): void {
    this._timeScale = round(this._speed * round(this._stateSpeed))
  }
}
