import type { GroupBuyGroup } from "../../../../../build/generated/messages"
import { event } from "../../../../base/event"
import type { Row } from "../../../../config/Tables"
import { countOf } from "../../../hero/bag/BagDefine"
import { ActivityType } from "../../framework/ActivityDefine"

export { GroupBuyAsk, GroupBuyWay } from "../../../../config/contract/groupBuys"

/** Offers of an event that are sold to groups only, and the windows behind them. */
export interface GroupBuy {
  type: ActivityType
  /** Whether the player founds a group for an offer, or looks for one. */
  choose(offer: number): void
  /** Who waits for somebody to buy it with them. */
  showGroups(offer: number): void
}

/** On `normalEvent`. */
export const GroupBuyEventDefine = {
  OnGroupBuyInfo: event("OnGroupBuyInfo"),
  /** With the groups that wait for somebody to buy an offer with them. */
  OnGroupBuyDetail: event<[groups: readonly GroupBuyGroup[]]>("OnGroupBuyDetail"),
  /** How many places there are in groups that were shared in the chat. */
  OnGroupBuyChatInfo: event("OnGroupBuyChatInfo"),
}

/** To which event an offer belongs. */
export function eventOf({ type }: Row<"Halloween_group_buy">): ActivityType {
  return type === ActivityType.HalloweenBuy ? ActivityType.HalloweenBuy : ActivityType.RobCaseBuy
}

/** What an offer costs each of its buyers. */
export function priceOf({ expend: [gtid = 0, count = 0] }: Row<"Halloween_group_buy">): [gtid: number, count: number] {
  return [gtid, countOf(gtid, count)]
}
