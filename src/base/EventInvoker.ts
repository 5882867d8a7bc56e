import { printLogException } from "./log"

/** A listener. Its parameters are the values of the event. */
export type Handler = (...values: never[]) => void

interface Listener {
  fn: Handler
  target: unknown
}

/** An event bus. Listeners run synchronously, in the order they were added. An error in one doesn't stop the others. */
export class EventInvoker {
  // Lists are replaced instead of changed, so that `emit` can iterate over them.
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

  /** The event name of each listener. */
  get listenedEvents(): string[] {
    return [...this.#listeners].flatMap(([event, list]) => list.map(() => event))
  }

  clear(): void {
    this.#listeners.clear()
  }
}
