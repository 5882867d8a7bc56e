import { event } from "../../../base/event"

/** On `normalEvent`: what the server told of the levels. */
export const ActivityMiningEventDefine = {
  OnMiningInfoUpdate: event("OnMiningInfoUpdate"),
  OnMiningRoundUpdate: event("OnMiningRoundUpdate"),
  OnMiningInheritUpdate: event("OnMiningInheritUpdate"),
  OnMiningSettleUpdate: event("OnMiningSettleUpdate"),
}

export const MINING_PASS = 14
/** Something of the mining pass can be claimed. */
export const PASS_RED = "MiningPassView/Reward"
