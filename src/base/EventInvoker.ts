import { printLogException } from "./log"

/** Whatever is told of an event; it knows the values that come with it. */
export type Handler = (...values: never[]) => void

interface Listener {
  fn: Handler
  target: unknown
}

/** A named event bus. Listeners run at once, in the order they were added; one that fails does not stop the others. */
export class EventInvoker {
  // A list is replaced, never changed, so that an emit under way keeps its own.
  readonly #listeners = new Map<string, readonly Listener[]>()

  constructor(readonly name: string) {}

  on(event: string, fn: Handler, target?: unknown): void {
    const list = this.#listeners.get(event) ?? []
    if (list.some(l => l.fn === fn && l.target === target)) return
    this.#listeners.set(event, [...list, { fn, target }])
  }

  off(event: string, fn: Handler, target?: unknown): void {
    const left = this.#listeners.get(event)?.filter(l => l.fn !== fn || l.target !== target)
    if (left?.length) this.#listeners.set(event, left)
    else this.#listeners.delete(event)
  }

  emit(event: string, ...values: unknown[]): void {
    const list = this.#listeners.get(event)
    if (!list) return
    for (const { fn, target } of list) {
      try {
        fn.apply(target, values as never[])
      } catch (error) {
        printLogException(error, `[${this.name}] ${event}`)
      }
    }
  }

  has(event: string): boolean {
    return this.#listeners.has(event)
  }

  /** The event of each listener. */
  get listenedEvents(): string[] {
    return [...this.#listeners].flatMap(([event, list]) => list.map(() => event))
  }

  clear(): void {
    this.#listeners.clear()
  }
}
