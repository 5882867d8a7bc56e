import { event } from "../../../base/event"
import type { IdleType } from "../../../config/contract/idle"

export { IdleType } from "../../../config/contract/idle"

/** On `normalEvent`, with the `IdleType` of which another amount waits. */
export const IdleEventDefine = { IDLE_REWARD_UPDATE: event<[type: IdleType]>("IDLE_REWARD_UPDATE") }

/** The film that brings so many seconds of rest at once. */
export const REST_FILM = 4
