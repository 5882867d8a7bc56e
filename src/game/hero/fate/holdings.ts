import { GoodsType } from "../../../config/contract/goods"
import { Sprite } from "../../../engine/components/Sprite"
import type { ListItem } from "../../../ui/list/ListItem"
import { owned } from "../../shared/prices"
import { FateItem } from "./FateItem"
import { showCard } from "./showCard"

/** A card, or the goods id of a choice item. */
export type Holding = FateItem | number

/** Shows a card or a choice item in a list cell. */
export function showHolding(item: ListItem<Holding>): void {
  const { view, node, data } = item
  if (data instanceof FateItem) {
    showCard(view, node, data.cfg, data.lv)
    return
  }
  showCard(view, node, undefined)
  const icon = item.need("imgIcon", Sprite)
  icon.node.active = true
  view.loadGoodsIcon(icon, data)
}

/** Returns the goods ids of the player's choice items, one entry per piece. */
export function choiceGoods(): number[] {
  const goods = configGoods.rows.filter(({ type }) => type === GoodsType.Choice)
  return goods.flatMap(({ id }) => new Array<number>(owned(id)).fill(id))
}
