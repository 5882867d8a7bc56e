import { event } from "../../../base/event"
/** On `normalEvent`. */
export const WingEvent = {
  TYPE_WING_CHANGE: event("TYPE_WING_CHANGE"),
  TYPE_WING_TALENT_CHANGE: event("TYPE_WING_TALENT_CHANGE"),
  TYPE_WING_USE_SKILL: event("TYPE_WING_USE_SKILL"),
  /** Red dots were counted anew, for each page of the wings. */
  TYPE_WING_FEATURE_RED_CHANGE: event("TYPE_WING_FEATURE_RED_CHANGE"),
  TYPE_WING_TALENT_RED_CHANGE: event("TYPE_WING_TALENT_RED_CHANGE"),
  TYPE_WING_SKIN_RED_CHANGE: event("TYPE_WING_SKIN_RED_CHANGE"),
  TYPE_WING_BOOK_RED_CHANGE: event("TYPE_WING_BOOK_RED_CHANGE"),
  /** With the wing that was tapped in the list. */
  TYPE_WING_SKIN_EFFECT_SEL: event<[wing: number]>("TYPE_WING_SKIN_EFFECT_SEL"),
}

/** What feathers are fed with, and what talents cost. */
export const [FEATHER_ITEM, TALENT_ITEM] = [1084, 1085]

/** Papers of the talents' threads. */
export const WingColorIcon: Readonly<Record<number, string>> = {
  1: "bs_ui_tiangfudi1",
  2: "bs_ui_tiangfudi2",
  3: "bs_ui_tiangfudi3",
}
