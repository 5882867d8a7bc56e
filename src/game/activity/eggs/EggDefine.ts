import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export type BreakReply = Messages["act.act_break_gold_egg_break_s2c"]

/** On `normalEvent`. */
export const EggEvent = {
  OnActivityEggUpdate: event("OnActivityEggUpdate"),
  OnActivityEggOpen: event<[reply: BreakReply]>("OnActivityEggOpen"),
  OnActivityEggReward: event("OnActivityEggReward"),
}
