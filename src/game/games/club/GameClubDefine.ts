import { event } from "../../../base/event"

/** On `normalEvent`. */
export const GameClubDefine = {
  GameClubInfoBack: event("GameClubInfoBack"),
  /** 1 once the reward for coming in by the platform's side bar is taken. */
  ByteDanceInfoBack: event<[state: number]>("ByteDanceInfoBack"),
}

/** What the club pays for. */
export enum ClubReward {
  Join = 1,
  CheckIn = 2,
  Task = 3,
}

export enum RewardStatus {
  Open = 1,
  Taken = 2,
}
