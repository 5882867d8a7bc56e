import type { Messages, TeamMember } from "../../../../build/generated/messages"

declare global {
  interface Singletons {
    TeamDataCache: TeamDataCache
  }
}

const MATCHING = 1

/** The last received state of the player's team. */
export class TeamDataCache {
  team_id?: number
  team_type?: number
  leader_id?: number
  state?: number
  /** By position. Empty without a team. */
  member_list: readonly TeamMember[] = []
  /** The chosen difficulty level. 0: none. */
  teamDiff = 0
  max_diff = 0
  /** The members in the last fight. */
  cacheMember_list: readonly TeamMember[] = []
  /** Role ids of the invited players. */
  apply_list: readonly number[] = []

  get isMatching(): boolean {
    return this.state === MATCHING
  }

  get own(): TeamMember | undefined {
    const roleId = ISN("RoleDataCache").GetRoleId()
    return this.member_list.find(({ role_id }) => role_id === roleId)
  }

  setInfo({ team_diff, ...info }: Messages["team.team_info_s2c"]): void {
    Object.assign(this, info)
    this.teamDiff = team_diff
  }
}
