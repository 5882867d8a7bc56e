import type { Reward } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { RungState } from "../../../config/contract/tracks"

/** On `normalEvent`. */
export const SlumberPartyEvent = {
  /** The state of the pillow fight has changed. */
  OnPartyFightInfoUpdate: event("OnPartyFightInfoUpdate"),
  /** A reward of the pillow fight was claimed. OnPartyFightInfoUpdate follows with the new state. */
  OnPartyFightRewardUpdate: event("OnPartyFightRewardUpdate"),
}

interface PillowScoreEntry {
  status: RungState
  reward?: Reward
}

/** Rewards by the number of pillows or levels that they need. */
type Scores = Map<number, PillowScoreEntry>

/** The boss at which all players of the realm throw pillows. */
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
