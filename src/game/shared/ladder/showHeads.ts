import { Label } from "../../../engine/components/Label"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

interface TrackHead {
  name: string
  /** Undefined for free tracks and bought ones. */
  price?: string
  /** The track's value, on a label at the price. */
  worth?: string
  buy?(): void
}

/** Fills `TrackHeads`. */
export function showHeads(view: BaseView, path: string, heads: readonly TrackHead[]): void {
  for (const [i, node] of view.need(path).children.entries()) {
    const { name = "", price, worth = "", buy } = heads[i] ?? {}
    need(node, "txtName", Label).text = name
    need(node, "btnBuy").active = !!price
    need(node, "open").active = !!name && !price
    need(node, "btnBuy/Label", Label).text = price ?? ""
    need(node, "slip").active = !!worth
    need(node, "slip/txtSlip", Label).text = worth
    if (buy) view.onClick(need(node, "btnBuy"), buy)
  }
}
