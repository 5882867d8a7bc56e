import type { Node } from "../../../engine/Node"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

export interface Spin {
  /** Full turns before the light moves on to the prize. */
  laps: number
  seconds: number
  /** Seconds for which the light stays on a prize. */
  pause: number
  sound: string
  /** Marks each prize at which the light stops. Default: only the last one of a draw. */
  marksStops?: boolean
  /** The effect that is played on the prize. */
  burst?: string
}

const FLASH_SECONDS = 0.3
const BURST_SECONDS = 1

/** The number of places that the light moves on from `rest`. */
export function stepsTo(target: number, rest: number, laps: number, count: number): number {
  return laps * count + target - rest
}

/** Animates the light on a `PrizeRing`. */
export class Ring {
  /** The place where the light has stopped. */
  rest = 0
  protected spin?: Tween
  #lit = -1

  constructor(
    readonly view: BaseView,
    readonly slots: readonly Node[],
    readonly options: Spin,
  ) {}

  /** Call this at every opening of the view. */
  reset(): void {
    this.rest = 0
    this.spin = undefined
    this.light(-1)
  }

  /** Moves the light to several places in turn, then calls `then`. Stops an earlier animation. */
  run([target, ...others]: readonly number[], then: () => void): void {
    this.spin?.stop()
    if (target === undefined) {
      then()
      return
    }
    this.move(target, () => {
      this.rest = target
      this.run(others, then)
    })
  }

  /** Moves the light to a place without animation. */
  land(place: number): void {
    this.spin?.stop()
    this.rest = place
    this.light(place, true)
  }

  protected move(target: number, then: () => void): void {
    const { laps, seconds, pause, sound, marksStops } = this.options
    audioMgr.playSound(sound)
    const steps = stepsTo(target, this.rest, laps, this.slots.length)
    this.spin = this.view
      .addTween(0, 1, seconds, (_, share) => {
        this.pass(Math.floor(steps * share))
        if (share === 1 && marksStops && this.slots[target]) this.flash(target)
      })
      .easing(EasingMethod.SINE_OUT)
      .call(then, pause)
      .start()
  }

  /** Lights the place that is `steps` places after `rest`. */
  protected pass(steps: number): void {
    const place = (this.rest + steps) % this.slots.length
    if (place !== this.#lit) this.light(place)
  }

  /** Plays the effect with which the light stops. */
  protected flash(place: number): void {
    this.light(place, true)
    const light = need(this.slots[place]!, "light")
    this.view
      .addTween(1.6, 1, FLASH_SECONDS, (_, scale) => light.setScale(scale))
      .easing(EasingMethod.CUBIC_OUT)
      .start()
    const { burst } = this.options
    if (!burst) return
    this.view.addUIEffect(burst, this.slots[place]!, BURST_SECONDS, { x: 0, y: -30 }, 0.8, effect => {
      effect.aniName = "skill1"
    })
  }

  protected light(place: number, isFinal = false): void {
    this.#lit = place
    for (const [i, slot] of this.slots.entries()) {
      need(slot, "select").active = i === place
      need(slot, "light").active = isFinal && i === place
    }
  }
}
