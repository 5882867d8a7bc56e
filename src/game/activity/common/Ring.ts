import type { Node } from "../../../engine/Node"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

export interface Spin {
  /** Full turns before the way to the prize. */
  laps: number
  seconds: number
  /** How long it rests on a prize. */
  pause: number
  sound: string
  /** An effect that bursts there. */
  burst?: string
}

const [FLASH_SECONDS, BURST_SECONDS] = [0.3, 0.8]

/** How many places a light passes on its way from where it rests. */
export function stepsTo(target: number, rest: number, laps: number, count: number): number {
  return laps * count + target - rest
}

/** The light that runs round a `PrizeRing`. */
export class Ring {
  /** Where the light rests. */
  rest = 0
  protected spin?: Tween
  #lit = -1

  constructor(
    readonly view: BaseView,
    readonly slots: readonly Node[],
    readonly options: Spin,
  ) {}

  /** At every opening. */
  reset(): void {
    this.rest = 0
    this.spin = undefined
    this.light(-1)
  }

  /** Runs to one place after the other, always from where it stopped last. */
  run([target, ...others]: readonly number[], then: () => void): void {
    if (target === undefined) {
      then()
      return
    }
    this.move(target, () => {
      this.rest = target
      this.run(others, then)
    })
  }

  /** Rests on a place at once. */
  land(place: number): void {
    this.spin?.stop()
    this.rest = place
    this.light(place, true)
  }

  protected move(target: number, then: () => void): void {
    const { laps, seconds, pause, sound } = this.options
    audioMgr.playSound(sound)
    const steps = stepsTo(target, this.rest, laps, this.slots.length)
    this.spin = this.view
      .addTween(0, 1, seconds, (_, share) => {
        this.pass(Math.floor(steps * share))
        if (share === 1) this.flash(target)
      })
      .easing(EasingMethod.SINE_OUT)
      .call(then, pause)
      .start()
  }

  /** Lights the place so many steps from where it rests. */
  protected pass(steps: number): void {
    const place = (this.rest + steps) % this.slots.length
    if (place !== this.#lit) this.light(place)
  }

  /** Where the light stops, it flares up. */
  protected flash(place: number): void {
    this.light(place, true)
    const light = need(this.slots[place]!, "light")
    this.view
      .addTween(1.6, 1, FLASH_SECONDS, (_, scale) => light.setScale(scale))
      .easing(EasingMethod.CUBIC_OUT)
      .start()
    const { burst } = this.options
    if (burst) this.view.addUIEffect(burst, this.slots[place]!, BURST_SECONDS, undefined, 0.8)
  }

  protected light(place: number, isFinal = false): void {
    this.#lit = place
    for (const [i, slot] of this.slots.entries()) {
      need(slot, "select").active = i === place
      need(slot, "light").active = isFinal && i === place
    }
  }
}
