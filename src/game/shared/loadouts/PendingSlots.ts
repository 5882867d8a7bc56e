import { LoginEventDefine } from "../../../net/login/LoginEventDefine"

/** Slots with a pending request. They make quick taps on several skills or pets fill different slots. */
export class PendingSlots {
  readonly #placeOf = new Map<number, number>()

  constructor() {
    // Requests may have been lost with the connection.
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.clear, this)
  }

  /** Returns the first free slot without a pending request. Repeated calls for the same id return the same slot. */
  find(thing: number, free: readonly number[]): number | undefined {
    // Slots that are no longer free have been filled.
    for (const place of this.#placeOf.values()) if (!free.includes(place)) this.fill(place)
    const taken = [...this.#placeOf.values()]
    const place = this.#placeOf.get(thing) ?? free.find(place => !taken.includes(place))
    if (place) this.#placeOf.set(thing, place)
    return place
  }

  /** Ends a slot's pending request. */
  fill(place: number): void {
    for (const [thing, ahead] of this.#placeOf) if (ahead === place) this.#placeOf.delete(thing)
  }

  clear(): void {
    this.#placeOf.clear()
  }
}
