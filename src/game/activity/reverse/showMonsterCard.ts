/*
 * Fills a monster's card from its config row and the data cache. `showMonsterCard` draws the icon
 * and frame through `showPortrait`, then picks the parts to show from two facts: whether the
 * monster is owned and how many days are left. Colours and visibility are set both ways on each
 * call, because a list line can render its cards again with other monsters.
 */
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { firstOf, showPrice } from "../../shared/prices"
import { frameOf } from "../../shared/widgets/frameOf"
import type { Monster } from "./ReverseDefine"

const DARK = 0x888888

/** Shows a monster's icon in the frame of its quality. */
export function showPortrait(view: BaseView, node: Node, { icon, quality }: Monster): void {
  view.loadIcon(need(node, "imgFrame", Sprite), ...frameOf(quality))
  view.loadIcon(need(node, "imgIcon", Sprite), "icon_reversion_war", icon)
}

/** Fills a `MonsterCard`. Locked monsters show their price, or the days until they are available. */
export function showMonsterCard(view: BaseView, node: Node, monster: Monster): void {
  const cache = ISN("ActivityReverseDataCache")
  // Zero or negative once the unlock day has come: day 4 gives 1 on day 3 and 0 on day 4.
  const daysLeft = monster.unlock_day - cache.getOpenDay()
  const isOwned = cache.isOwned(monster.id)
  const [gtid, count] = firstOf(monster.spend)
  showPortrait(view, node, monster)
  need(node, "txtName", Label).text = monster.name
  for (const part of ["imgFrame", "imgIcon"]) need(node, part, Sprite).color = isOwned ? 0xffffff : DARK
  need(node, "imgLock").active = !isOwned
  need(node, "txtDay").active = !isOwned && daysLeft > 0
  // Set even while the label is hidden, when the number may be 0 or negative.
  need(node, "txtDay", Label).text = textWith(Texts.DaysToGo, daysLeft)
  // Excludes `txtDay`, as one needs `daysLeft` above 0 and the other doesn't allow it. A locked
  // monster without a price shows only the lock once its day has come.
  need(node, "price").active = !isOwned && daysLeft <= 0 && count > 0
  if (count) showPrice(view, need(node, "price/cost"), gtid, count)
}
