import { event } from "../../../base/event"

/** Emitted on `normalEvent` when the server has updated the levels. */
export const ActivityMiningEventDefine = {
  OnMiningInfoUpdate: event("OnMiningInfoUpdate"),
  OnMiningRoundUpdate: event("OnMiningRoundUpdate"),
  OnMiningInheritUpdate: event("OnMiningInheritUpdate"),
  OnMiningSettleUpdate: event("OnMiningSettleUpdate"),
}

/** The id of the mining event's pass. */
export const MINING_PASS = 14
/** The red dot for claimable rewards of the pass. */
export const PASS_RED = "MiningPassView/Reward"
