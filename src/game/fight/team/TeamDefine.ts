import type { TeamMember } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { READY_KEY, TEAM_PET } from "../../../config/contract/team"

/** Events on `normalEvent`. */
export const TeamEvent = {
  /** The state of the team has arrived. */
  TEAM_INFO_CHANGE: event("TEAM_INFO_CHANGE"),
  /** The request for a new team was answered. 0: accepted. */
  TEAM_CREATE_CALLBACK: event<[code: number]>("TEAM_CREATE_CALLBACK"),
  /** The search for team members has begun or ended. */
  TEAM_MATCH_CALLBACK: event("TEAM_MATCH_CALLBACK"),
  /** The player has joined a team. */
  TEAM_JOIN_CALLBACK: event("TEAM_JOIN_CALLBACK"),
  /** The player has left the team. */
  TEAM_EXIT_CALLBACK: event("TEAM_EXIT_CALLBACK"),
  /** The server has confirmed that the player is ready, or no longer is. */
  TEAM_READY_CALLBACK: event("TEAM_READY_CALLBACK"),
  /** The server has confirmed the pet for the team fight. */
  TEAM_PET_CHOOSE_CALLBACK: event("TEAM_PET_CHOOSE_CALLBACK"),
  /** A team fight starts, and the team room closes. */
  TEAM_CLOSE: event("TEAM_CLOSE"),
  /** The list of invited players has changed. */
  TEAM_APPLY_INFO: event("TEAM_APPLY_INFO"),
}

export function isReady({ ext }: TeamMember): boolean {
  return ext.some(({ k, v }) => k === READY_KEY && v === 1)
}

/** Returns the id of a member's pet, or 0. */
export function petOf({ pet_list }: TeamMember): number {
  return pet_list.find(({ pet_pos }) => pet_pos === TEAM_PET)?.pet_id ?? 0
}
