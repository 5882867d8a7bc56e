import { event } from "../../../base/event"
import type { IdleType } from "../../../config/contract/idle"

/** Emitted on `normalEvent` when the rewards of this type have been received. */
export const IdleEventDefine = { IDLE_REWARD_UPDATE: event<[type: IdleType]>("IDLE_REWARD_UPDATE") }

/** The id of the ad that grants two hours of idle rewards. */
export const IDLE_AD = 4
