import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

/** On `normalEvent`. */
export const ActivityReverseEvent = {
  /** The server has told something about the war. */
  OnActivityReverseUpdate: event("OnActivityReverseUpdate"),
}

/** What beasts are won over with. */
export const BONE = 1086
/** Places in the line-up. */
export const PLACES = 10

/** What the player sees of each beast. */
export type Beast = Row<"Reversion_war_chess">
