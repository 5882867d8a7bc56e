import type { Messages, TeamMember } from "../../../../build/generated/messages"

declare global {
  interface Singletons {
    TeamDataCache: TeamDataCache
  }
}

const MATCHING = 1

/** The player's team, as the server told it last. */
export class TeamDataCache {
  team_id?: number
  team_type?: number
  leader_id?: number
  state?: number
  /** By place; empty without a team. */
  member_list: readonly TeamMember[] = []
  /** The level that the team has chosen; 0: none yet. */
  teamDiff = 0
  max_diff = 0
  /** The members who went into the last fight. */
  cacheMember_list: readonly TeamMember[] = []
  /** Whom the team has called. */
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
