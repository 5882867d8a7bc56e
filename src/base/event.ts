/** The name of an event. Its type contains the types of the event's values. */
export type Event<A extends readonly unknown[] = readonly unknown[]> = string & { readonly carries: A }

/** Declares an event and the types of its values: `event<[place: Point]>("FLY_COIN")`. */
export const event = <A extends readonly unknown[] = []>(name: string): Event<A> => name as Event<A>

/** The types of an event's values. */
export type EventValues<E extends Event> = E["carries"]

/** An event bus that checks the types of the events' values. */
export interface EventBus {
  on<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void
  off<E extends Event>(event: E, fn: (...values: EventValues<E>) => void, target?: unknown): void
  emit<E extends Event>(event: E, ...values: EventValues<E>): void
  has(event: Event): boolean
  /** The event name of each listener. */
  readonly listenedEvents: string[]
  clear(): void
}
