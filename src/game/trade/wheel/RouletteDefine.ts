import { event } from "../../../base/event"

/** On `normalEvent`: the wheel has been turned, and the server knows where it will rest. */
export const RouletteEventDefine = { ROULETTE_INFO_UPDATE: event("ROULETTE_INFO_UPDATE") }
