import type { GroupBuyGroup, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

/** Goods of the robbery with a meaning of their own. */
export enum RobCaseGoods {
  /** Comes with each turn of the light, and brings the pass experience. */
  PassItem = 1153,
  Coin = 1154,
  Ticket = 1155,
}

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "RobCaseStoreRed"

/** The film that goes with the thieves' den. */
export const FILM = 28

/** On `normalEvent`. */
export const RobCaseEventDefine = {
  OnRobCasePvpInfo: event("OnRobCasePvpInfo"),
  /** With what was found on a thief who is beaten. */
  OnRobCasePvpCandy: event<[answer: Messages["act.act_halloween_arena_trick_s2c"]]>("OnRobCasePvpCandy"),
  OnRobCaseBuyInfo: event("OnRobCaseBuyInfo"),
  /** With the groups that wait for somebody to buy an offer with them. */
  OnRobCaseBuyDetail: event<[groups: readonly GroupBuyGroup[]]>("OnRobCaseBuyDetail"),
  /** How many places there are in groups that were shared in the chat. */
  OnRobCaseGroupChatInfo: event("OnRobCaseGroupChatInfo"),
}

/** Buyers found a group for an offer, or join one. */
export enum GroupBuyWay {
  Open = 1,
  Join = 2,
}

/** What a card in the chat asks about a group: its places, or to join it. */
export enum GroupBuyAsk {
  Places = 0,
  Join = 1,
}

const VOUCHER = 999

/** What an offer costs each of its buyers. Vouchers are stored in hundredths. */
export function priceOf({ expend: [gtid = 0, count = 0] }: Row<"Halloween_group_buy">): [gtid: number, count: number] {
  return [gtid, gtid === VOUCHER ? count / 100 : count]
}

/** What the experience of its pass is called. */
export const LOOT_POINTS = 104405
