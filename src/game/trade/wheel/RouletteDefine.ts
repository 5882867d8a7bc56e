import { event } from "../../../base/event"

/** On `normalEvent`. */
export const RouletteEventDefine = {
  /** The wheel has been turned, and the server knows where it will rest. */
  ROULETTE_INFO_UPDATE: event("ROULETTE_INFO_UPDATE"),
  /** There are more turns, or fewer. */
  ROULETTE_TURNS_UPDATE: event("ROULETTE_TURNS_UPDATE"),
}
