import { event } from "../../../base/event"
import { FixMath } from "../../../base/FixMath"
import { ItemIdDefine } from "../../../config/contract/goods"

/** Events on `normalEvent`. */
export const BagEventDefine = {
  /** A stack was changed or removed. */
  GOODS_INFO_UPDATE: event<[stack: number, gtid: number]>("GOODS_INFO_UPDATE"),
  /** A list of stacks was applied. */
  GOODS_LIST_UPDATE: event("GOODS_LIST_UPDATE"),
  /** The animation of boxes that fly to the box button has ended. */
  GOODS_BOX_UPDATE: event("GOODS_BOX_UPDATE"),
}

/** Returns an amount for display. Credit is stored in hundredths. */
export function countOf(gtid: number, amount: number): number {
  return gtid === ItemIdDefine.FakeRechare ? FixMath.round(amount / 100) : amount
}
