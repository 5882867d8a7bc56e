import type { ActivityType } from "../framework/ActivityDefine"
import { isOpen } from "./gate"

/**
 * Some events share messages whose answers don't say which of them they are for: they are for the one that asked last. What
 * the server tells unasked is for the one that is open.
 */
export class LastRequested {
  #last?: ActivityType

  constructor(private readonly events: readonly [ActivityType, ...ActivityType[]]) {}

  /** Notes who asks, and says so in the request. */
  note(act_type: ActivityType): { act_type: ActivityType } {
    this.#last = act_type
    return { act_type }
  }

  get type(): ActivityType {
    if (this.#last && isOpen(this.#last)) return this.#last
    return this.events.find(isOpen) ?? this.#last ?? this.events[0]
  }
}
