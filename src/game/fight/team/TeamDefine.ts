import type { TeamMember } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const TeamEvent = {
  TEAM_INFO_CHANGE: event("TEAM_INFO_CHANGE"),
  TEAM_CREATE_CALLBACK: event<[code: number]>("TEAM_CREATE_CALLBACK"),
  TEAM_MATCH_CALLBACK: event("TEAM_MATCH_CALLBACK"),
  TEAM_JOIN_CALLBACK: event("TEAM_JOIN_CALLBACK"),
  TEAM_EXIT_CALLBACK: event("TEAM_EXIT_CALLBACK"),
  TEAM_READY_CALLBACK: event("TEAM_READY_CALLBACK"),
  TEAM_PET_CHOOSE_CALLBACK: event("TEAM_PET_CHOOSE_CALLBACK"),
  /** A fight of many begins: the room closes. */
  TEAM_CLOSE: event("TEAM_CLOSE"),
  /** More players have been called into the team. */
  TEAM_APPLY_INFO: event("TEAM_APPLY_INFO"),
}

/** Opens the room, and pays for what the gate holds back. */
export const ROPE = 1009
/** Pays for helping others when all ropes are used up. */
export const KNOT = 1010

export const FULL_TEAM = 3

const [READY, TEAM_PET] = [1, 1]

export function isReady({ ext }: TeamMember): boolean {
  return ext.some(({ k, v }) => k === READY && v === 1)
}

/** The pet that comes along; 0: none. */
export function petOf({ pet_list }: TeamMember): number {
  return pet_list.find(({ pet_pos }) => pet_pos === TEAM_PET)?.pet_id ?? 0
}
