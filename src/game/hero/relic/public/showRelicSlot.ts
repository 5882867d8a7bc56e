import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showRelicPlace } from "../../../shared/loadouts/showRelicPlace"

/** Fills a slot with `relicPictures`. The symbol of its type is large while the place is empty, and small beside a relic. */
export function showRelicSlot(view: BaseView, slot: Node, tab: number, place: number): void {
  showRelicPlace(view, slot, tab, place)
  const hasRelic = need(slot, "imgIcon").active
  need(slot, "imgPlace").active = !hasRelic
  need(slot, "imgType").active = hasRelic
  const symbol = need(slot, hasRelic ? "imgType" : "imgPlace", Sprite)
  view.loadIcon(symbol, "icon_relic", configRelic_pos.getDataByKey(place)?.icon ?? "")
}
