import { event } from "../../../base/event"

/** On `normalEvent`. */
export const RouletteEventDefine = {
  /** The server has chosen the prize of a turn. */
  ROULETTE_INFO_UPDATE: event("ROULETTE_INFO_UPDATE"),
  /** The number of available turns has changed. */
  ROULETTE_TURNS_UPDATE: event("ROULETTE_TURNS_UPDATE"),
}
