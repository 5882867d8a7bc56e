import type { Messages, TeamMember } from "../../../../build/generated/messages"
import { TeamState } from "../../../config/contract/team"

declare global {
  interface Singletons {
    TeamDataCache: TeamDataCache
  }
}

/** The last received state of the player's team. */
export class TeamDataCache {
  team_id?: number
  team_type?: number
  leader_id?: number
  state?: number
  /** The members in slot order. Empty if the player has no team. */
  member_list: readonly TeamMember[] = []
  /** The chosen difficulty level. 0: none. */
  teamDiff = 0
  /** The highest difficulty level that the team can choose. */
  max_diff = 0
  /** The members when the last fight started. */
  cacheMember_list: readonly TeamMember[] = []
  /** Role ids of the players whom the team has invited. */
  apply_list: readonly number[] = []

  get isMatching(): boolean {
    return this.state === TeamState.Matching
  }

  /** The player's own entry in `member_list`. */
  get own(): TeamMember | undefined {
    const roleId = ISN("RoleDataCache").GetRoleId()
    return this.member_list.find(({ role_id }) => role_id === roleId)
  }

  setInfo({ team_diff, ...info }: Messages["team.team_info_s2c"]): void {
    Object.assign(this, info)
    this.teamDiff = team_diff
  }
}
