import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

/** Events of the reverse war, emitted on `normalEvent`. */
export const ActivityReverseEvent = {
  /** The state in `ActivityReverseDataCache` has changed. */
  OnActivityReverseUpdate: event("OnActivityReverseUpdate"),
}

/** The goods that unlock monsters. */
export const BONE = 1086
/** The number of places in the line-up. */
export const PLACES = 10

/** A monster that the player can unlock and send into fights. */
export type Monster = Row<"Reversion_war_chess">
