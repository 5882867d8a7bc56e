import type { StatueAttr } from "../../../../build/generated/messages"
import { StatueRowState } from "../../../config/contract/statue"
import { NO_DRAW } from "./StatueDefine"

/** Returns the price of a draw, which depends on the number of locked attributes. 0: nothing can be drawn. */
export function drawPrice(lines: readonly (StatueAttr | undefined)[]): number {
  const unlocked = lines.filter(line => line && line.pos !== -1 && line.is_lock !== StatueRowState.LevelUnlockable)
  const locked = unlocked.filter(line => line!.is_lock === StatueRowState.BuffLock).length
  const [, price = NO_DRAW] = configStatue_spend.getDataByKey(locked)?.spend ?? []
  return locked === unlocked.length || price === NO_DRAW ? 0 : price
}
