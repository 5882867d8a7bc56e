import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../config/contract/functions"
import { countRed } from "../../../ui/red/countRed"

declare global {
  interface Singletons {
    CodeInviteDataCache: CodeInviteDataCache
  }
}

export enum MilestoneState {
  NotReached = 0,
  Claimable = 1,
  Claimed = 2,
}

/** Stores the player's invite code, the number of invited players, and the claimed rewards. */
export class CodeInviteDataCache {
  inviteCode = "123456"
  /** 1 if the player can still enter another player's code. */
  inviteState = 1
  inviteCount = 0
  inviteClaimList: readonly number[] = []

  /** Milestone n is reached with n invited players. */
  stateOf(milestone: number): MilestoneState {
    if (milestone > this.inviteCount) return MilestoneState.NotReached
    return this.inviteClaimList.includes(milestone) ? MilestoneState.Claimed : MilestoneState.Claimable
  }

  getRed(): number {
    return ConfigGlobal.invite_reward.some(([id]) => this.stateOf(id) === MilestoneState.Claimable) ? 1 : 0
  }
}

countRed("btnCodeInvite", () => ISN("CodeInviteDataCache").getRed(), OpenFunction.FUNC_INVITE)
