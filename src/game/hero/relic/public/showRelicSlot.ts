import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showRelicPlace } from "../../../shared/loadouts/showRelicPlace"

/**
 * Fills a slot with `relicPictures`. The symbol of its type is large while the place is empty. Beside a relic it is
 * small, and only large slots have it.
 */
export function showRelicSlot(view: BaseView, slot: Node, tab: number, place: number): void {
  showRelicPlace(view, slot, tab, place)
  const hasRelic = need(slot, "imgIcon").active
  const [large, small] = [need(slot, "imgPlace"), slot.find("imgType")]
  large.active = !hasRelic
  if (small) small.active = hasRelic
  const symbol = (hasRelic ? small : large)?.get(Sprite)
  if (symbol) view.loadIcon(symbol, "icon_relic", configRelic_pos.getDataByKey(place)?.icon ?? "")
}
