import type { GroupBuyGroup } from "../../../../../build/generated/messages"
import { event } from "../../../../base/event"
import { ActivityType } from "../../../../config/contract/activities"
import type { Row } from "../../../../config/Tables"
import { countOf } from "../../../hero/bag/BagDefine"

/** An event's group purchase, and the windows that it opens. */
export interface GroupBuy {
  type: ActivityType
  /** Opens the choice between a new group for an offer and an existing one. */
  choose(offer: number): void
  /** Opens the list of groups that need members for an offer. */
  showGroups(offer: number): void
}

/** Emitted on `normalEvent`. */
export const GroupBuyEventDefine = {
  /** The state of a group purchase has changed. */
  OnGroupBuyInfo: event("OnGroupBuyInfo"),
  /** With the groups that need members for an offer. */
  OnGroupBuyDetail: event<[groups: readonly GroupBuyGroup[]]>("OnGroupBuyDetail"),
  /** The number of members of groups that were shared in the chat has changed. */
  OnGroupBuyChatInfo: event("OnGroupBuyChatInfo"),
}

/** The event to which an offer belongs. */
export function eventOf({ type }: Row<"Halloween_group_buy">): ActivityType {
  return type === ActivityType.HalloweenBuy ? ActivityType.HalloweenBuy : ActivityType.RobCaseBuy
}

/** The price of an offer for each member. */
export function priceOf({ expend: [gtid = 0, count = 0] }: Row<"Halloween_group_buy">): [gtid: number, count: number] {
  return [gtid, countOf(gtid, count)]
}
