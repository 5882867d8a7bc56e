import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"

declare global {
  interface Singletons {
    CodeInviteDataCache: CodeInviteDataCache
  }
}

export enum MilestoneState {
  Ahead = 0,
  Claimable = 1,
  Claimed = 2,
}

/** The player's code, and how many others have come with it. */
export class CodeInviteDataCache {
  inviteCode = "123456"
  /** 1: the player may still name who invited them. */
  inviteState = 1
  inviteCount = 0
  inviteClaimList: readonly number[] = []
  /** The server has told the real code. */
  isKnown = false

  /** Each guest is a milestone. */
  stateOf(milestone: number): MilestoneState {
    if (milestone > this.inviteCount) return MilestoneState.Ahead
    return this.inviteClaimList.includes(milestone) ? MilestoneState.Claimed : MilestoneState.Claimable
  }

  getRed(): number {
    return ConfigGlobal.invite_reward.some(([id]) => this.stateOf(Number(id)) === MilestoneState.Claimable) ? 1 : 0
  }
}

countRed("btnCodeInvite", () => ISN("CodeInviteDataCache").getRed(), OpenFunction.FUNC_INVITE)
