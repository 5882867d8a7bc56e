import { FixMath } from "./FixMath"
import { printLogException } from "./log"

const { round } = FixMath

/** A timer that calls its callback once, several times or endlessly. */
export class TimerObj {
  id = 0
  running = true
  _curTime: number

  constructor(
    public duration: number,
    public loop: number,
    private _func: (() => void) | null,
    private _target: unknown,
    private readonly _fail: (error: unknown) => void,
  ) {
    this._curTime = duration
  }

  stop(): void {
    this.running = false
    this._func = null
    this._target = undefined
  }

  onUpdate(dt: number): void {
    if (this._curTime <= 0) {
      try {
        this._func?.call(this._target)
      } catch (error) {
        this._fail(error)
      }
      const { loop } = this
      if (loop > 0) this.loop--
      if (loop !== 0) this._curTime = round(this._curTime + this.duration)
      if (this.loop === 0) this.stop()
    }
    this._curTime = round(this._curTime - dt)
  }
}

/** Timers that are updated together. Errors in callbacks are passed to `fail`, which logs them by default. */
export class TimerGroup {
  #lastId = 0
  readonly #list: TimerObj[] = []

  constructor(
    name: string,
    readonly fail = (error: unknown) => printLogException(error, `timer of ${name}`),
  ) {}

  get size(): number {
    return this.#list.length
  }

  /** Starts a timer and returns its id. `duration` is in seconds. A negative `loop` repeats endlessly. */
  start(duration: number, loop: number, fn: () => void, target?: unknown): number {
    const timer = new TimerObj(duration, loop, fn, target, this.fail)
    timer.id = ++this.#lastId
    this.#list.push(timer)
    return timer.id
  }

  stop(id: number): void {
    this.get(id)?.stop()
  }

  get(id: number): TimerObj | undefined {
    return this.#list.find(timer => timer.id === id)
  }

  update(dt: number, removed?: (timer: TimerObj) => void): void {
    const list = this.#list
    for (let i = 0; i < list.length; ) {
      const timer = list[i]!
      if (timer.running) {
        timer.onUpdate(dt)
        i++
      } else {
        list.splice(i, 1)
        removed?.(timer)
      }
    }
  }

  clear(): void {
    this.#list.length = 0
  }
}
