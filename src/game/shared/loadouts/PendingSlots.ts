import { LoginEventDefine } from "../../../net/login/LoginEventDefine"

/** Slots with a pending request. They make quick taps on several skills or pets fill different slots. */
export class PendingSlots {
  readonly #slotOf = new Map<number, number>()

  constructor() {
    // Requests may have been lost with the connection.
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.clear, this)
  }

  /** Returns the first free slot without a pending request. Repeated calls for the same id return the same slot. */
  find(id: number, free: readonly number[]): number | undefined {
    // Slots that are no longer free have been filled.
    for (const slot of this.#slotOf.values()) if (!free.includes(slot)) this.fill(slot)
    const taken = [...this.#slotOf.values()]
    const slot = this.#slotOf.get(id) ?? free.find(slot => !taken.includes(slot))
    if (slot) this.#slotOf.set(id, slot)
    return slot
  }

  /** Ends a slot's pending request. */
  fill(slot: number): void {
    for (const [id, pending] of this.#slotOf) if (pending === slot) this.#slotOf.delete(id)
  }

  clear(): void {
    this.#slotOf.clear()
  }
}
