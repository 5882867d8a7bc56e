import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

/** The box beside the others that costs nothing. */
export const FREE_BOX = 303003

/** On `normalEvent`. */
export const RechargeEventDefine = {
  OnActivityRebateInfoUpdate: event("OnActivityRebateInfoUpdate"),
  OnActivityRebateLottery: event<[answer: Messages["act.act_lucky_cat_s2c"]]>("OnActivityRebateLottery"),
  OnActivityRebateBox: event("OnActivityRebateBox"),
}

type Box = Pick<Row<"Pay_rebate_reward">, "id" | "order" | "limit">

/** How far the player has come on a ladder of boxes, by what was paid in hundredths. */
export function ladderOf<T extends Box>(boxes: readonly T[], opened: ReadonlySet<number>, paid: number) {
  const ladder = [...boxes].sort((a, b) => a.order - b.order)
  const reached = ladder.filter(({ limit }) => limit <= paid)
  const current = ladder.find(({ id }) => !opened.has(id))
  return {
    ladder,
    /** The next to be opened; none when all are. */
    current,
    canOpen: !!current && current.limit <= paid,
    reached: reached.length,
    /** Reached, and not opened. */
    waiting: reached.filter(({ id }) => !opened.has(id)).length,
    /** Until the next is reached; 0 when all are. */
    gap: Math.max((ladder.find(({ limit }) => limit > paid)?.limit ?? 0) - paid, 0),
  }
}
