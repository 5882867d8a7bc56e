/** The name of something that is told to whoever listens. Its type says what comes with it. */
export type Event<A extends readonly unknown[] = readonly unknown[]> = string & { readonly carries: A }

/** Names an event and what it carries: `event<[place: Point]>("FLY_COIN")`. */
export const event = <A extends readonly unknown[] = []>(name: string): Event<A> => name as Event<A>

/** The values that come with an event. */
export type EventValues<E extends Event> = E["carries"]

/** A bus whose listeners and tellers agree on what each event carries. */
export interface EventBus {
  on<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void
  off<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void
  emit<E extends Event>(event: E, ...values: EventValues<E>): void
  has(event: Event): boolean
  /** The event of each listener. */
  readonly listenedEvents: string[]
  clear(): void
}
