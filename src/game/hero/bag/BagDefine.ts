import { event } from "../../../base/event"
import { FixMath } from "../../../base/FixMath"
import { ItemIdDefine } from "../../../config/contract/goods"

export { GoodsType, ItemIdDefine } from "../../../config/contract/goods"

/** On `normalEvent`. */
export const BagEventDefine = {
  /** With a stack's id and its template: it has changed, or is gone. */
  GOODS_INFO_UPDATE: event<[stack: number, gtid: number]>("GOODS_INFO_UPDATE"),
  /** A whole list of stacks has been taken in. */
  GOODS_LIST_UPDATE: event("GOODS_LIST_UPDATE"),
  /** Boxes that flew to the box button have landed there. */
  GOODS_BOX_UPDATE: event("GOODS_BOX_UPDATE"),
}

/** An amount of some goods as players count it. */
export function countOf(gtid: number, amount: number): number {
  return gtid === ItemIdDefine.FakeRechare ? FixMath.round(amount / 100) : amount
}
