import { V2 } from "../../../../base/V2"

/** Longer movements between two logic frames are not interpolated. */
const LEAP = 120
/** Seconds for each movement. Slightly longer than a logic frame, so that the movement never stops in between. */
const STEP = 0.04

/** Interpolates positions between logic frames, because the screen is drawn more often. */
export class Glide {
  readonly place = new V2()
  readonly #goal = new V2()
  #isPlaced = false
  /** Seconds left to reach the goal. */
  #due = 0

  reset(): void {
    this.#isPlaced = false
  }

  step({ x, y }: Readonly<V2>, dt: number): V2 {
    const { place } = this
    const goal = this.#goal
    if (!this.#isPlaced || Math.abs(x - goal.x) > LEAP || Math.abs(y - goal.y) > LEAP) {
      this.#isPlaced = true
      goal.set(x, y)
      return place.set(x, y)
    }
    if (x !== goal.x || y !== goal.y) {
      goal.set(x, y)
      this.#due = STEP
    }
    if (place.x === x && place.y === y) return place
    const share = this.#due > dt ? dt / this.#due : 1
    this.#due -= dt
    return place.set(place.x + (x - place.x) * share, place.y + (y - place.y) * share)
  }
}
