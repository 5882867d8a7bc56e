import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

/** On `normalEvent`. */
export const RechargeEventDefine = {
  /** The state of the lucky cat or its list of winners has changed. */
  OnActivityRebateInfoUpdate: event("OnActivityRebateInfoUpdate"),
  /** The result of a spin has arrived. */
  OnActivityRebateLottery: event<[reply: Messages["act.act_lucky_cat_s2c"]]>("OnActivityRebateLottery"),
  /** The boxes for purchases have changed. */
  OnActivityRebateBox: event("OnActivityRebateBox"),
}

type Box = Pick<Row<"Pay_rebate_reward">, "id" | "order" | "limit">

/** Returns the player's progress on a ladder of boxes. `paid` is the amount paid, in hundredths. */
export function ladderOf<T extends Box>(boxes: readonly T[], opened: ReadonlySet<number>, paid: number) {
  const ladder = [...boxes].sort((a, b) => a.order - b.order)
  const reached = ladder.filter(({ limit }) => limit <= paid)
  const current = ladder.find(({ id }) => !opened.has(id))
  return {
    ladder,
    /** The first box that isn't opened. Undefined if all are. */
    current,
    canOpen: !!current && current.limit <= paid,
    /** The number of boxes whose limit is paid, opened ones included. */
    reached: reached.length,
    /** The number of boxes that can be opened. */
    waiting: reached.filter(({ id }) => !opened.has(id)).length,
    /** The amount to pay until the next box is reached. 0: all are. */
    gap: Math.max((ladder.find(({ limit }) => limit > paid)?.limit ?? 0) - paid, 0),
  }
}
