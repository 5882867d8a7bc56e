import { Label } from "../../../engine/components/Label"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

interface TrackHead {
  name: string
  /** None once the track is bought, or free. */
  price?: string
  buy?(): void
}

/** Fills `TrackHeads`. */
export function showHeads(view: BaseView, path: string, heads: readonly TrackHead[]): void {
  for (const [i, node] of view.need(path).children.entries()) {
    const { name = "", price, buy } = heads[i] ?? {}
    need(node, "txtName", Label).text = name
    need(node, "btnBuy").active = !!price
    need(node, "btnBuy/Label", Label).text = price ?? ""
    if (buy) view.onClick(need(node, "btnBuy"), buy)
  }
}
