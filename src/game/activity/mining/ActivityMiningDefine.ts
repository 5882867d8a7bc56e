import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ActivityMiningEventDefine = {
  /** The state of all levels has arrived. */
  OnMiningInfoUpdate: event("OnMiningInfoUpdate"),
  /** The server has stored the result of a round. */
  OnMiningRoundUpdate: event("OnMiningRoundUpdate"),
  /** The coins and pickaxes of a finished level were carried over to the next one. */
  OnMiningInheritUpdate: event("OnMiningInheritUpdate"),
  /** A level starts again from its first round. */
  OnMiningSettleUpdate: event("OnMiningSettleUpdate"),
}

/** The red dot for claimable rewards of the pass. */
export const PASS_RED = "MiningPassView/Reward"
