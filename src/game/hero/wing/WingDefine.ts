import { event } from "../../../base/event"

/** On `normalEvent`. */
export const WingEvent = {
  /** Feathers, the owned or worn wings, or the bonus levels of the collections have changed. */
  TYPE_WING_CHANGE: event("TYPE_WING_CHANGE"),
  /** Talents were raised or reset. */
  TYPE_WING_TALENT_CHANGE: event("TYPE_WING_TALENT_CHANGE"),
  /** The hero uses the skill of other wings. */
  TYPE_WING_USE_SKILL: event("TYPE_WING_USE_SKILL"),
  /** The red dots of the feathers were counted again. */
  TYPE_WING_FEATURE_RED_CHANGE: event("TYPE_WING_FEATURE_RED_CHANGE"),
  /** The red dots of the talents were counted again. */
  TYPE_WING_TALENT_RED_CHANGE: event("TYPE_WING_TALENT_RED_CHANGE"),
  /** The red dot of the wings' looks was counted again. */
  TYPE_WING_SKIN_RED_CHANGE: event("TYPE_WING_SKIN_RED_CHANGE"),
  /** The red dot of the collections was counted again. */
  TYPE_WING_BOOK_RED_CHANGE: event("TYPE_WING_BOOK_RED_CHANGE"),
  /** Wings were selected in the list. */
  TYPE_WING_SKIN_EFFECT_SEL: event<[wing: number]>("TYPE_WING_SKIN_EFFECT_SEL"),
}

/** Backgrounds of the talents by the colour of their branch. */
export const WingColorIcon: Readonly<Record<number, string>> = {
  1: "bs_ui_tiangfudi1",
  2: "bs_ui_tiangfudi2",
  3: "bs_ui_tiangfudi3",
}

/** The families of talents: `job_type` of `Back_talent`. */
export const FAMILIES = [1, 2, 3]
