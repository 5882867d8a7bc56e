import type { Messages } from "../../../../../build/generated/messages"
import { event } from "../../../../base/event"
import type { Opening } from "../../../../ui/view/enterViews"
import type { ActivityType } from "../../framework/ActivityDefine"

/** A place of an event where opponents wait, one behind the other. */
export interface Den {
  type: ActivityType
  /** The film that goes with it. */
  ad: number
  /** How many opponents wait there; without it the server alone knows. */
  count?: number
  /** What somebody says who is searched: while there is more, and at the end. */
  says: readonly [more: number, last: number]
  /** What opens again after a fight. */
  back: readonly Opening[]
  showTricks(): void
  offerTricks(): void
}

/** On `normalEvent`. */
export const DenEventDefine = {
  OnDenInfo: event("OnDenInfo"),
  /** With what was found on an opponent who is beaten. */
  OnDenCandy: event<[answer: Messages["act.act_halloween_arena_trick_s2c"]]>("OnDenCandy"),
}
