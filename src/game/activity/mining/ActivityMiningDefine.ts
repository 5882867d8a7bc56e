import { event } from "../../../base/event"

/** Emitted on `normalEvent` when the server has updated the levels. */
export const ActivityMiningEventDefine = {
  /** The state of all chapters has arrived. */
  OnMiningInfoUpdate: event("OnMiningInfoUpdate"),
  /** The result of a round has arrived. */
  OnMiningRoundUpdate: event("OnMiningRoundUpdate"),
  /** The player has chosen what to take to the next round. */
  OnMiningInheritUpdate: event("OnMiningInheritUpdate"),
  /** A chapter is over, and its rewards were paid. */
  OnMiningSettleUpdate: event("OnMiningSettleUpdate"),
}

/** The id of the mining event's pass. */
export const MINING_PASS = 14
/** The red dot for claimable rewards of the pass. */
export const PASS_RED = "MiningPassView/Reward"
