/*
 * Draws one offer into a card's existing nodes and handles the click on its button. `show` keeps
 * the offer and rewrites what depends on it, so the same card can be given another offer later.
 * The click handler is registered once, in the constructor, and reads the stored offer when it
 * runs, so `show` has to come before the first click.
 */
import { Texts } from "../../../../../build/generated/texts"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import type { Offer } from "./Offer"

/** Fills a card of a `ShelfList`, and buys its offer. */
export class ShopCard {
  #offer!: Offer
  readonly #item: ItemGrid

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#item = new ItemGrid(view, need(node, "item"))
    view.onClick(need(node, "btnBuy"), () => this.#buy())
  }

  show(offer: Offer): void {
    const { node } = this
    const {
      name,
      goods,
      count,
      picture,
      price,
      currency = 0,
      note = "",
      slip = "",
      dot = false,
      isSoldOut = false,
    } = offer
    this.#offer = offer
    need(node, "", Sprite).picture = `kit/sheet-24/${offer.isStriped ? "EAF6FD" : "white"}`
    this.#item.SetItemId(goods, count)
    // Comes after `SetItemId`, which has been given the plain count, so that the offer's own text
    // is the one that stays.
    if (offer.countText) this.#item.SetNumText(offer.countText)
    // Without a second part in `picture`, or without a file for it, the icon set by `SetItemId`
    // stays.
    if (picture?.[1] && resourceMgr.hasFile(`ui/atlas/${picture.join("/")}`))
      this.view.loadIcon(need(node, "item/imgIcon", Sprite), ...picture)
    need(node, "txtName", Label).text = name
    need(node, "txtNote", Label).text = offer.locked || note
    need(node, "slip").active = !!slip && !isSoldOut
    need(node, "slip/txtSlip", Label).text = slip
    const button = need(node, "btnBuy")
    need(button, "", Button).grey = isSoldOut || !!offer.locked
    need(button, "red").active = dot && !isSoldOut
    need(button, "imgIcon").active = !!currency
    // A sold-out offer with a currency gets the mark across the card and keeps its price on the
    // button. Without a currency, the button itself says that it is sold out.
    need(node, "out").active = isSoldOut && !!currency
    if (currency) this.view.loadGoodsIcon(need(button, "imgIcon", Sprite), currency)
    need(button, "Label", Label).text = isSoldOut && !currency ? GetLanguage(Texts.SoldOut) : String(price)
  }

  #buy(): void {
    const { isSoldOut, locked, buy } = this.#offer
    // Being sold out comes before being locked, so an offer that is both gives the sold-out tip.
    if (isSoldOut) tip(Texts.SoldOut)
    else if (locked) tip(Texts.GuildLevelTooLow)
    else buy()
  }
}
