import { event } from "../../../base/event"
/** On `normalEvent`. */
export const RelicEventDefine = {
  /** With the relic's own id. */
  RELIC_INFO_UPDATE: event<[id: number]>("RELIC_INFO_UPDATE"),
  RELIC_LIST_UPDATE: event("RELIC_LIST_UPDATE"),
  /** With the place of a relic that was just found. */
  RELIC_INFO_ADD: event<[place?: number]>("RELIC_INFO_ADD"),
  /** With the tab. */
  RELIC_TAB_INFO_UPDATE: event<[tab: number]>("RELIC_TAB_INFO_UPDATE"),
  RELIC_CUR_TAB_CHANGE: event("RELIC_CUR_TAB_CHANGE"),
}

/** Relics lie at places 1 to 7. */
export const RELIC_PLACES = [1, 2, 3, 4, 5, 6, 7]

/** Papers of the places on the main screen of relics. */
export const placeFrames = ["01", "02", "03", "06", "07", "04", "05"].map(end => `yw_ui_yiwukuang${end}`)
export const LOCKED_FRAME = "yw_ui_yiwukuang08"
