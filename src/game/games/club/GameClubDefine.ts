import { event } from "../../../base/event"

export { ClubReward, RewardStatus } from "../../../config/contract/gameClub"

/** On `normalEvent`. */
export const GameClubDefine = {
  GameClubInfoBack: event("GameClubInfoBack"),
  /** 1 once the reward for coming in by the platform's side bar is taken. */
  ByteDanceInfoBack: event<[state: number]>("ByteDanceInfoBack"),
}
