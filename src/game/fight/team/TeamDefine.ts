import type { TeamMember } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export { KNOT, ROPE } from "../../../config/contract/goods"

/** Events on `normalEvent`. */
export const TeamEvent = {
  TEAM_INFO_CHANGE: event("TEAM_INFO_CHANGE"),
  TEAM_CREATE_CALLBACK: event<[code: number]>("TEAM_CREATE_CALLBACK"),
  TEAM_MATCH_CALLBACK: event("TEAM_MATCH_CALLBACK"),
  TEAM_JOIN_CALLBACK: event("TEAM_JOIN_CALLBACK"),
  TEAM_EXIT_CALLBACK: event("TEAM_EXIT_CALLBACK"),
  TEAM_READY_CALLBACK: event("TEAM_READY_CALLBACK"),
  TEAM_PET_CHOOSE_CALLBACK: event("TEAM_PET_CHOOSE_CALLBACK"),
  /** A team fight starts, and the team room closes. */
  TEAM_CLOSE: event("TEAM_CLOSE"),
  /** The list of invited players has changed. */
  TEAM_APPLY_INFO: event("TEAM_APPLY_INFO"),
}

export const FULL_TEAM = 3

const [READY, TEAM_PET] = [1, 1]

export function isReady({ ext }: TeamMember): boolean {
  return ext.some(({ k, v }) => k === READY && v === 1)
}

/** Returns the id of a member's pet, or 0. */
export function petOf({ pet_list }: TeamMember): number {
  return pet_list.find(({ pet_pos }) => pet_pos === TEAM_PET)?.pet_id ?? 0
}
