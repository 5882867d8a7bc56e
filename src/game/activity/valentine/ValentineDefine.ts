import type { Messages, TanabataFlower, TanabataPerson, TanabataRole } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { heroKey } from "../../shared/heroKey"

export type Couple = Messages["act.act_tanabata_battlepass_info_s2c"]

/** The goods ids of the two flowers. */
export const FLOWERS = [1118, 1119] as const
/** Returns the storage key of the server time at which the hero last opened the invitations. */
export const invitationsSeen = () => heroKey("ValentineAskListTime")

/** The loaded pages of a flower history. */
export interface FlowerBook {
  list: readonly TanabataFlower[]
  curPage: number
  isMax: boolean
}

/** Events on `normalEvent`. */
export const ActivityValentineEvent = {
  /** The couple, its experience or its rewards have changed. */
  OnActivityValentinePassInfo: event("OnActivityValentinePassInfo"),
  /** A page of the sent or received flowers has arrived. */
  OnActivityValentineRecordList: event("OnActivityValentineRecordList"),
  /** The players who are suggested for flowers have arrived. */
  OnActivityValentineRecommendList: event("OnActivityValentineRecommendList"),
  /** Players to invite have arrived. `type`: 1 with a similar combat power, 2 of the guild, 3 the strongest. */
  OnActivityQixiInviteList:
    event<[answer: Messages["act.act_tanabata_search_teammate_s2c"]]>("OnActivityQixiInviteList"),
  /** The server has confirmed the player's invitation of a partner. */
  OnActivityQixiInvite: event<[answer: { role_id: number }]>("OnActivityQixiInvite"),
  /** The invitations from other players have arrived. */
  OnActivityQixiAskList: event<[answer: { ask_list: readonly TanabataPerson[] }]>("OnActivityQixiAskList"),
  /** The player has declined an invitation, or can't accept it because one of the two already has a partner. */
  OnActivityQixiAsk: event<[answer: { role_id: number }]>("OnActivityQixiAsk"),
  /** The search for a player has a result. */
  OnActivityQixiUidSearch: event<[found: readonly TanabataRole[]]>("OnActivityQixiUidSearch"),
}
