import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export type EggsBroken = Messages["act.act_break_gold_egg_break_s2c"]

/** On `normalEvent`. */
export const EggEvent = {
  OnActivityEggUpdate: event("OnActivityEggUpdate"),
  OnActivityEggOpen: event<[answer: EggsBroken]>("OnActivityEggOpen"),
  OnActivityEggReward: event("OnActivityEggReward"),
}
