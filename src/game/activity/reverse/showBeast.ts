/*
 * Fills a beast's card from its config row and the data cache. `showBeast` draws the picture
 * through `showPortrait`, then works out whether the beast is owned, can be had now or comes on a
 * later day. It sets the visibility of the lock, days and price on each call, so nothing of a
 * previous beast stays visible.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { firstOf, showPrice } from "../../shared/prices"
import type { Beast } from "./ReverseDefine"

/** Shows a beast itself, on the paper of its quality. */
export function showPortrait(view: BaseView, node: Node, { icon, quality }: Beast): void {
  // A quality without a row in `configColor` gives an empty path.
  view.loadIcon(need(node, "imgFrame", Sprite), "icon_equip", configColor.getDataByKey(quality)?.path ?? "")
  view.loadIcon(need(node, "imgIcon", Sprite), "icon_reversion_war", icon)
}

/** Fills a `BeastCard`: a beast that isn't the player's has its price, or the days until it comes. */
export function showBeast(view: BaseView, node: Node, beast: Beast): void {
  const war = ISN("ActivityReverseDataCache")
  // A beast of day 5 has 2 days left on day 3. At 0 or below it can be had.
  const daysLeft = beast.unlock_day - war.getOpenDay()
  const isOwned = war.isOwned(beast.id)
  const [gtid, count] = firstOf(beast.spend)
  showPortrait(view, node, beast)
  need(node, "txtName", Label).text = beast.name
  for (const part of ["imgFrame", "imgIcon"]) need(node, part).opacity = isOwned ? 1 : 0.5
  need(node, "imgLock").active = !isOwned
  need(node, "txtDay").active = !isOwned && daysLeft > 0
  need(node, "txtDay", Label).text = format(GetLanguage(Texts.DaysToGo), daysLeft)
  need(node, "price").active = !isOwned && daysLeft <= 0 && count > 0
  // Without a count the price node is already hidden, so its old content may stay.
  if (count) showPrice(view, need(node, "price/cost"), gtid, count)
}
