import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export type BreakReply = Messages["act.act_break_gold_egg_break_s2c"]

/** On `normalEvent`. */
export const EggEvent = {
  /** The state of the golden eggs has changed. */
  OnActivityEggUpdate: event("OnActivityEggUpdate"),
  /** Eggs were smashed. Their contents can be shown. */
  OnActivityEggOpen: event<[reply: BreakReply]>("OnActivityEggOpen"),
  /** A reward for the number of eggs was claimed. */
  OnActivityEggReward: event("OnActivityEggReward"),
}
