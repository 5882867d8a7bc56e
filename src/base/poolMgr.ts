/*
 * Keeps a list of pools and shrinks them on a timer. update adds up the elapsed time and calls
 * tryShrink, which can stop early when a budget is set.
 */
import { GlobalDefine } from "./GlobalDefine"

interface Pool {
  tryShrink(): void
  destroy(): void
}

/** The time budget for shrinking. */
interface Budget {
  begin(): void
  isSpent(): boolean
}

/** Shrinks all registered pools every five seconds. */
class PoolMgr {
  readonly shrinkTimeSpan = 5
  budget: Budget | null = null
  readonly #pools: Pool[] = []
  #lastShrinkPassed = 0

  add(pool: Pool): void {
    this.#pools.push(pool)
  }

  remove(pool: Pool): void {
    const index = this.#pools.indexOf(pool)
    if (index >= 0) this.#pools.splice(index, 1)
  }

  update(dt: number): void {
    this.#lastShrinkPassed += dt
    if (this.#lastShrinkPassed <= this.shrinkTimeSpan) return
    // Keeps the excess: 5.2 leaves 0.2 for the next round.
    this.#lastShrinkPassed -= this.shrinkTimeSpan
    this.tryShrink()
  }

  tryShrink(): void {
    const budget = GlobalDefine.CLIENT_TYPE ? this.budget : null
    budget?.begin()
    for (const pool of this.#pools) {
      if (budget?.isSpent()) return
      pool.tryShrink()
    }
  }

  clear(): void {
    // Iterates over a copy, because a pool that calls remove while being destroyed would make the
    // loop skip its neighbour.
    for (const pool of [...this.#pools]) pool.destroy()
  }
}

export const poolMgr = new PoolMgr()
