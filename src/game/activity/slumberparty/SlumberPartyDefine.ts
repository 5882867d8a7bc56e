import type { Reward } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { RungState } from "../../shared/ladder/RungState"
import type { Lottery } from "../draw/DrawDefine"

export { PillowScore } from "../../../config/contract/eventGames"

/** On `normalEvent`. */
export const SlumberPartyEvent = {
  OnSlumberPartyUpdate: event("OnSlumberPartyUpdate"),
  OnSlumberPartyLottery: event<[answer: Lottery]>("OnSlumberPartyLottery"),
  OnSlumberPartyReward: event("OnSlumberPartyReward"),
  OnPartyFightInfoUpdate: event("OnPartyFightInfoUpdate"),
  OnPartyFightRewardUpdate: event("OnPartyFightRewardUpdate"),
}

interface PillowScoreEntry {
  status: RungState
  reward?: Reward
}

/** By how many pillows or levels it takes. */
type Scores = Map<number, PillowScoreEntry>

/** The guest whom everybody throws pillows at. */
export interface PillowFightInfo {
  lev: number
  /** Levels that the realm has cleared. */
  lev_succ: number
  boss_id: number
  hp: number
  hp_max: number
  /** Pillows that the player has thrown. */
  times: number
  readonly score_list_self: Scores
  readonly score_list_serv: Scores
}
