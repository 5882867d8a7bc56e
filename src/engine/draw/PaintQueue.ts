/** A painting task that can pause after each step and continue in a later frame. */
export type Painting = Iterator<void, void>

/**
 * Spreads painting over several frames. Tasks take turns step by step, so that a long task doesn't delay short ones.
 */
export class PaintQueue {
  readonly #backgrounds: Painting[] = []
  readonly #letters: (() => void)[] = []
  /** `took` is the duration of the task's last step, in milliseconds. */
  readonly #waiting: { painting: Painting; took: number }[] = []

  add(painting: Painting): void {
    this.#waiting.push({ painting, took: 0 })
  }

  /** Adds a task that runs before all others, so that a new screen covers the previous one from its first frame on. */
  addBackground(painting: Painting): void {
    this.#backgrounds.push(painting)
  }

  /** Adds the painting of letters. It is quick, and runs before all pictures that aren't backgrounds. */
  addLetters(paint: () => void): void {
    this.#letters.push(paint)
  }

  /** Whether any task is waiting. */
  get isBusy(): boolean {
    return this.#backgrounds.length > 0 || this.#letters.length > 0 || this.#waiting.length > 0
  }

  /** Whether any background is waiting. */
  get hasBackgrounds(): boolean {
    return this.#backgrounds.length > 0
  }

  /** Removes all waiting tasks. */
  clear(): void {
    this.#backgrounds.length = this.#letters.length = this.#waiting.length = 0
  }

  /** Paints for so many milliseconds, but at least one step. */
  paint(milliseconds: number): void {
    if (!this.isBusy) return
    let now = performance.now()
    const until = now + milliseconds
    let isFresh = true
    while (now < until && this.#backgrounds.length) {
      if (this.#backgrounds[0]!.next().done) this.#backgrounds.shift()
      now = performance.now()
      isFresh = false
    }
    while (now < until && this.#letters.length) {
      this.#letters.shift()!()
      now = performance.now()
    }
    while (now < until) {
      const next = this.#waiting[0]
      // A step that is too long for the remaining time runs first in the next frame.
      if (!next || (now + next.took > until && !isFresh)) return
      this.#waiting.shift()
      const begun = now
      const isDone = next.painting.next().done
      now = performance.now()
      next.took = now - begun
      isFresh = false
      if (!isDone) this.#waiting.push(next)
    }
  }
}
