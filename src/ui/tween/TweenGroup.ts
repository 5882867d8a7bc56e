import { printLogException } from "../../base/log"
import { Tween, TweenState } from "./Tween"

declare global {
  /** Tweens that don't belong to a view. */
  var normalTween: TweenGroup
}

/** A group of tweens that are updated together. */
export class TweenGroup {
  #list: Tween[] = []

  constructor(readonly name: string) {}

  get size(): number {
    return this.#list.length
  }

  /** Creates a tween. Start it in the same frame: the next update removes stopped tweens. */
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
