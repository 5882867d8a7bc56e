interface Timer {
  id: number
  due: number
  call: () => void
}

/** The clock of a test, which clients and world share. It advances only through `advance`. */
export class DrivenTime {
  /** Milliseconds since 1970. */
  now = Date.UTC(2030, 4, 6, 2, 0, 0)
  readonly #began = this.now
  #timers: Timer[] = []
  #lastId = 0

  /** Milliseconds since the clock was made. */
  get passed(): number {
    return this.now - this.#began
  }

  setTimer(call: () => void, ms: number): number {
    this.#timers.push({ id: ++this.#lastId, due: this.now + ms, call })
    return this.#lastId
  }

  clearTimer(id: number): void {
    this.#timers = this.#timers.filter(timer => timer.id !== id)
  }

  advance(ms: number): void {
    this.now += ms
    const due = this.#timers.filter(timer => timer.due <= this.now).sort((a, b) => a.due - b.due || a.id - b.id)
    if (!due.length) return
    this.#timers = this.#timers.filter(timer => timer.due > this.now)
    for (const timer of due) timer.call()
  }
}
