import { event } from "../../../base/event"

/** On `normalEvent`. */
export const RelicEventDefine = {
  /** A relic has changed. `id` is the relic's own id. */
  RELIC_INFO_UPDATE: event<[id: number]>("RELIC_INFO_UPDATE"),
  /** The list of relics has arrived, or relics have changed. New ones only emit RELIC_INFO_ADD. */
  RELIC_LIST_UPDATE: event("RELIC_LIST_UPDATE"),
  /** A relic was found for `place`. */
  RELIC_INFO_ADD: event<[place?: number]>("RELIC_INFO_ADD"),
  /** The name or the contents of a set have changed. */
  RELIC_TAB_INFO_UPDATE: event<[tab: number]>("RELIC_TAB_INFO_UPDATE"),
  /** The hero wears another set. */
  RELIC_CUR_TAB_CHANGE: event("RELIC_CUR_TAB_CHANGE"),
}

export const RELIC_PLACES = [1, 2, 3, 4, 5, 6, 7]

/** Frames of the relics by place. */
export const placeFrames = ["01", "02", "03", "06", "07", "04", "05"].map(end => `yw_ui_yiwukuang${end}`)
/** The frame of locked places and of relics that the player doesn't own. */
export const LOCKED_FRAME = "yw_ui_yiwukuang08"
