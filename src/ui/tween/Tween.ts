import { EasingMethod, easingFn } from "./EasingMethod"

export enum TweenState {
  Play,
  Stop,
  /** Waiting before the first pass. */
  Delay,
  /** Waiting after the last pass, before the end callback. */
  CBDelay,
}

type OnUpdate = (tween: Tween, value: number) => void
type OnEnd = (tween: Tween) => void

/** Interpolates a number. Each pass reports the exact start and end value. */
export class Tween {
  state = TweenState.Stop
  #from: number
  #to: number
  #duration: number
  readonly #onUpdate: OnUpdate
  #onEnd: OnEnd | null = null
  #ease = easingFn(EasingMethod.LINEAR)
  #loop = 1
  #pass = 1
  #time = 0
  #delay = 0
  #endDelay = 0
  #waited = 0

  constructor(from: number, to: number, duration: number, onUpdate: OnUpdate) {
    this.#from = from
    this.#to = to
    this.#duration = duration
    this.#onUpdate = onUpdate
  }

  /** Sets the number of passes; -1 repeats forever. */
  loop(passes: number): this {
    this.#loop = passes
    return this
  }

  changeValues(from: number, to: number, duration: number): this {
    this.#from = from
    this.#to = to
    this.#duration = duration
    return this
  }

  easing(method: EasingMethod): this {
    this.#ease = easingFn(method)
    return this
  }

  /** Sets the end callback. It runs `delay` seconds after the last pass. */
  call(onEnd: OnEnd, delay = 0): this {
    this.#onEnd = onEnd
    this.#endDelay = delay
    return this
  }

  delay(seconds: number): this {
    this.#delay = seconds
    return this
  }

  start(): this {
    this.stop()
    this.state = this.#delay > 0 ? TweenState.Delay : TweenState.Play
    return this
  }

  restart(): this {
    return this.start()
  }

  stop(): this {
    this.state = TweenState.Stop
    this.#time = 0
    this.#waited = 0
    this.#pass = 1
    return this
  }

  update(dt: number): void {
    if (this.state === TweenState.Delay) {
      if (this.#waited < this.#delay) {
        this.#waited += dt
        return
      }
      this.state = TweenState.Play
    }
    if (this.state === TweenState.Play) this.#play(dt)
    else if (this.state === TweenState.CBDelay) {
      const isOver = this.#waited >= this.#endDelay
      this.#waited += dt
      if (isOver) this.#end()
    }
  }

  #play(dt: number): void {
    const progress = this.#time >= this.#duration ? 1 : this.#time / this.#duration
    this.#onUpdate(this, this.#from + (this.#to - this.#from) * this.#ease(progress))
    // The callback may have stopped the tween, restarted it or changed its values.
    if (this.state !== TweenState.Play) return
    if (this.#time < this.#duration) this.#time += dt
    else if (this.#loop === -1 || this.#pass < this.#loop) {
      this.#time = 0
      this.#pass++
    } else if (this.#endDelay > 0) {
      this.state = TweenState.CBDelay
      this.#waited = 0
    } else this.#end()
  }

  #end(): void {
    this.state = TweenState.Stop
    this.#onEnd?.(this)
  }
}
