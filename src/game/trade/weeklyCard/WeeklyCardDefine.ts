import { event } from "../../../base/event"

/** On `normalEvent`. */
export const WeeklyCardEventDefine = {
  /** The state of the weekly card has changed. */
  WEEKLYCARD_UPDATE_LIST: event("WEEKLYCARD_UPDATE_LIST"),
}

/** The id of the free bundle in the card's window. */
export const FREE_GIFT = 303002
