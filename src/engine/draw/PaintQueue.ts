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
  /** Until then this frame may paint, whatever else it does meanwhile; at first there is no end. */
  #until = Number.POSITIVE_INFINITY
  #isFresh = true

  /** Begins a frame with what earlier ones left. */
  begin(milliseconds: number): void {
    this.#until = performance.now() + milliseconds
    this.#isFresh = true
    this.#paint()
  }

  /** Painted at once, as far as the frame's time allows. */
  add(painting: Painting): void {
    this.#waiting.push({ painting, took: 0 })
    this.#paint()
  }

  /** The same for what is painted in a moment and missed most: it goes before all pictures. */
  addLetters(paint: () => void): void {
    this.#letters.push(paint)
    this.#paint()
  }

  /** Forgets what waits. */
  clear(): void {
    this.#letters.length = this.#waiting.length = 0
  }

  #paint(): void {
    if (!this.#letters.length && !this.#waiting.length) return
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
