import { event } from "../../../base/event"

/** On `normalEvent`. */
export const WeeklyCardEventDefine = {
  WEEKLYCARD_UPDATE_LIST: event("WEEKLYCARD_UPDATE_LIST"),
}

/** A bundle for nothing that lies beside the card. */
export const FREE_GIFT = 303002
