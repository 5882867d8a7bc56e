import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** The phases of a week, in their order. */
export enum GvGStep {
  NoInfo = 0,
  SignUp = 1,
  Matching = 2,
  Ready = 3,
  Adjust = 4,
  Waiting = 5,
  Fighting = 6,
  Showing = 7,
}

/** What has become of a road, or of a home. */
export enum GvGRoadStatus {
  OwnBroken = 0,
  EnemyBroken = 1,
  Undecided = 2,
}

/** Why a guild takes part in this week's war, or doesn't. */
export enum GvGJoin {
  NotSignedUp = 0,
  Joined = 1,
  NoOpponent = 2,
  TooLate = 3,
}

/** On `normalEvent`. */
export const GvGEventDefine = {
  GVG_INFO_UPDATE: event("GVG_INFO_UPDATE"),
  GVG_RED_POINT_UPDATE: event("GVG_RED_POINT_UPDATE"),
  GVG_ROAD_INFO_UPDATE: event<[road: number]>("GVG_ROAD_INFO_UPDATE"),
}

export type GvGState = Messages["gvg.gvg_info_s2c"]
