import type { Messages } from "../../../../../build/generated/messages"
import { event } from "../../../../base/event"
import type { ActivityType } from "../../../../config/contract/activities"
import type { Opening } from "../../../../ui/view/enterViews"

/** An event's den, in which the player fights one opponent after the other. */
export interface Den {
  type: ActivityType
  /** The ad that strengthens the hero in the den. */
  ad: number
  /** The number of opponents. Leave it out if only the server knows it. */
  count?: number
  /** The atlas with the pictures of tricks, and the name of the picture for the ad's bonus. */
  pictures: readonly [atlas: string, bonus: string]
  /** What a searched opponent says: while there are sweets left, and at the end. */
  says: readonly [more: number, last: number]
  /** The views that open again after a fight. */
  back: readonly Opening[]
  showTricks(): void
  offerTricks(): void
}

/** Emitted on `normalEvent`. */
export const DenEventDefine = {
  /** The state of an event's den has arrived. */
  OnDenInfo: event("OnDenInfo"),
  /** With the goods that were found on a beaten opponent. */
  OnDenCandy: event<[answer: Messages["act.act_halloween_arena_trick_s2c"]]>("OnDenCandy"),
}
