/** Longest time by which a game advances in a drawn frame, in seconds. The rest of a longer pause is skipped. */
const LONGEST_FRAME = 0.1

/**
 * Divides a drawn frame into equal steps of about 1/60 s, so that a game has the same course on slow and fast devices.
 * Each frame has at least one step, so that movements are smooth. Times are in seconds.
 */
export function runSteps(dt: number, advance: (dt: number) => void): void {
  const time = Math.min(dt, LONGEST_FRAME)
  const count = Math.max(Math.round(time * 60), 1)
  for (let i = 0; i < count; i++) advance(time / count)
}

/** Counts steps of a fixed length, for rules that give speeds per step. A drawn frame can have none or several. */
export class FixedSteps {
  /** Seconds since the last step. */
  #time = 0

  /** `length` is in seconds. */
  constructor(private readonly length: number) {}

  /** Returns the number of steps that are due after another `dt` seconds. */
  add(dt: number): number {
    this.#time += Math.min(dt, LONGEST_FRAME)
    const count = Math.floor(this.#time / this.length)
    this.#time -= count * this.length
    return count
  }
}
