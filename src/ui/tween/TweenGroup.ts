import { printLogException } from "../../base/log"
import { Tween, TweenState } from "./Tween"

declare global {
  /** Tweens on the frame's time that outlive a view. */
  var normalTween: TweenGroup
}

/** Tweens that advance together, by the seconds their owner gives. */
export class TweenGroup {
  #list: Tween[] = []

  constructor(readonly name: string) {}

  get size(): number {
    return this.#list.length
  }

  /** A tween to set up and start in the same frame; one that still stands at the next update is forgotten. */
  to(from = 0, to = 1, duration = 1, onUpdate: (tween: Tween, value: number) => void = () => {}): Tween {
    const tween = new Tween(from, to, duration, onUpdate)
    this.#list.push(tween)
    return tween
  }

  stop(tween: Tween): void {
    tween.stop()
  }

  update(dt: number): void {
    const list = this.#list
    for (let i = 0; i < list.length; ) {
      const tween = list[i]!
      try {
        tween.update(dt)
      } catch (error) {
        printLogException(error, `tween of ${this.name}`)
        tween.stop()
      }
      // A callback may have cleared the group.
      if (list !== this.#list) return
      if (tween.state === TweenState.Stop) list.splice(i, 1)
      else i++
    }
  }

  clear(): void {
    this.#list = []
  }
}
