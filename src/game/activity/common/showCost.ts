import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { owned, showPrice } from "../../shared/prices"

const payable = { color: 0x5aff42, outlineColor: 0x27720d, outlineWidth: 2 }
const tooHigh = { color: 0xff1f1f, outlineColor: 0x891000, outlineWidth: 2 }

/** Fills a `Price` on a coloured button: outlined in green if the player can pay it, else in red. */
export function showCost(view: BaseView, node: Node, gtid: number, count: number): void {
  showPrice(view, node, gtid, count)
  Object.assign(need(node, "txtPrice", Label), owned(gtid) >= count ? payable : tooHigh)
}
