import { FixMath } from "../../base/FixMath"
import { need, type UnitModelRow } from "../rows"
import type { Unit } from "./Unit"

const { round } = FixMath

/** `OnAction` fires at each action mark of a skill's animation, `OnEnd` after its last frame. */
type AnimatorEvent = "OnAction" | "OnEnd"

interface Listener {
  readonly name: AnimatorEvent
  readonly fn: (payload?: readonly number[]) => void
  readonly target: unknown
}

type TimedAnimation = `skill${1 | 2 | 3 | 4 | 5 | 6 | 7}` | `bigskill${1 | 2 | 3 | 4 | 5}`

/** The number of frames and the frames of the action marks, then the values passed with each `OnAction`. */
type FrameTable = readonly [readonly number[], (readonly number[])?]

/**
 * A unit's animation clock. It counts frames and fires action marks, whether or not the unit is rendered. The rendered
 * model reads here which animation to play.
 */
export class AnimatorCtr {
  // Errors of listeners aren't caught: an error in a skill must stop the fight. The list is replaced, never changed.
  private _listeners: readonly Listener[] = []
  private _aniName = "run"
  private _reset = false
  private _currenModeState?: FrameTable
  private _curFrame = 0
  private _speed = 1
  /** Indices of the marks that have fired in this animation. */
  private readonly _indexList: number[] = []
  private _stateSpeed = 1
  private _timeScale = 1
  /** The animation has changed, and the model hasn't applied it yet. */
  changeData = false
  /** Suffix of the animation's name, after an underscore. */
  aniAddName?: string
  /** Row of the unit's own model. A dress doesn't change the duration of attacks. */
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

  /** Undefined for animations without timing. */
  getFrames(name: string): FrameTable | undefined {
    const table: FrameTable | undefined = this.config[name as TimedAnimation]
    return table?.length ? table : undefined
  }

  hasState(name: string): boolean {
    return this._aniName === name
  }

  /** Advances by one logic frame. `dt` is ignored. */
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

  /** Whether the animation restarts if it is already playing. */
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

  /** Fires at most one mark per frame. */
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
