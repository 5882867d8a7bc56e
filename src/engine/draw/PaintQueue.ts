/** Painting that may pause at every step, to go on in a later frame. */
export type Painting = Iterator<void, void>

/**
 * Spreads painting over frames: each gives it some milliseconds, and what is left over waits its turn. What takes many
 * steps takes turns with what is painted quickly.
 */
export class PaintQueue {
  readonly #letters: (() => void)[] = []
  /** With the milliseconds that their last step took. */
  readonly #waiting: { painting: Painting; took: number }[] = []
  #until = 0
  #isFresh = true

  /** Paints for so many milliseconds, one step at least; what is left waits for the next frame. */
  paint(milliseconds: number): void {
    this.#until = performance.now() + milliseconds
    this.#isFresh = true
    this.goOn()
  }

  add(painting: Painting): void {
    this.#waiting.push({ painting, took: 0 })
  }

  /** For what is painted in a moment and missed most: it goes before all pictures. */
  addLetters(paint: () => void): void {
    this.#letters.push(paint)
  }

  /** Something waits to be painted. */
  get isBusy(): boolean {
    return this.#letters.length > 0 || this.#waiting.length > 0
  }

  /** Forgets what waits. */
  clear(): void {
    this.#letters.length = this.#waiting.length = 0
  }

  /** Paints what was added since, if there is time left. */
  goOn(): void {
    if (!this.isBusy) return
    let now = performance.now()
    while (now < this.#until && this.#letters.length) {
      this.#letters.shift()!()
      now = performance.now()
    }
    while (now < this.#until) {
      const next = this.#waiting[0]
      // What takes longer than there is time for comes first in its frame.
      if (!next || (now + next.took > this.#until && !this.#isFresh)) return
      this.#waiting.shift()
      const begun = now
      const isDone = next.painting.next().done
      now = performance.now()
      next.took = now - begun
      this.#isFresh = false
      if (!isDone) this.#waiting.push(next)
    }
  }
}
