import { LoginEventDefine } from "../../../net/login/LoginEventDefine"

/** The places that were found for things which the server hasn't put there yet. */
export class PendingSlots {
  readonly #placeOf = new Map<number, number>()

  constructor() {
    // Requests may have been lost with the connection.
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.clear, this)
  }

  /** The first free place that nothing else is on its way to; whoever taps again means the same one. */
  find(thing: number, free: readonly number[]): number | undefined {
    // What isn't free any more has been filled.
    for (const place of this.#placeOf.values()) if (!free.includes(place)) this.fill(place)
    const taken = [...this.#placeOf.values()]
    const place = this.#placeOf.get(thing) ?? free.find(place => !taken.includes(place))
    if (place) this.#placeOf.set(thing, place)
    return place
  }

  /** Something has come to a place. */
  fill(place: number): void {
    for (const [thing, ahead] of this.#placeOf) if (ahead === place) this.#placeOf.delete(thing)
  }

  clear(): void {
    this.#placeOf.clear()
  }
}
