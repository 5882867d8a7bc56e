/** Painting that may pause at every step, to go on in a later frame. */
export type Painting = Iterator<void, void>

/**
 * Spreads painting over frames: each gives it some milliseconds, and what is left over waits its turn. What takes many
 * steps takes turns with what is painted quickly.
 */
export class PaintQueue {
  readonly #waiting: Painting[] = []
  /** Milliseconds that this frame still has for it; at first all there are. */
  #left = Number.POSITIVE_INFINITY

  /** Begins a frame with what earlier ones left. */
  begin(milliseconds: number): void {
    this.#left = milliseconds
    this.#paint()
  }

  /** Painted at once, as far as the frame's time allows. */
  add(painting: Painting): void {
    this.#waiting.push(painting)
    this.#paint()
  }

  /** Forgets what waits. */
  clear(): void {
    this.#waiting.length = 0
  }

  #paint(): void {
    while (this.#left > 0) {
      const painting = this.#waiting.shift()
      if (!painting) return
      const begun = performance.now()
      if (!painting.next().done) this.#waiting.push(painting)
      this.#left -= performance.now() - begun
    }
  }
}
