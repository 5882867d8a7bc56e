import type { ActivityType } from "../../../config/contract/activities"
import { isOpen } from "./gate"

/**
 * Assigns replies to events that share messages, because the replies don't name the event. They belong to the event
 * that sent the last request. If that is closed, they belong to the one that is open.
 */
export class LastRequested {
  #last?: ActivityType

  constructor(private readonly events: readonly [ActivityType, ...ActivityType[]]) {}

  /** Stores the event that sends a request. Returns the field that names it in the request. */
  note(act_type: ActivityType): { act_type: ActivityType } {
    this.#last = act_type
    return { act_type }
  }

  get type(): ActivityType {
    if (this.#last && isOpen(this.#last)) return this.#last
    return this.events.find(isOpen) ?? this.#last ?? this.events[0]
  }
}
