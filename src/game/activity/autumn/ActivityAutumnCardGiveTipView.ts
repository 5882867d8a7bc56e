/*
 * Fills a confirmation dialog from the values in openArgs and, on consent, sends the card as the
 * answer to a chat request. The handler reads openArgs at the time of the click, so it uses the
 * values of the current opening.
 */
import { Texts } from "../../../../build/generated/texts"
import { CardGift } from "../../../config/contract/moonCards"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"
import { owned } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

/** Asks whether to give a card to a player who requested it in the chat. */
export class ActivityAutumnCardGiveTipView extends BaseView {
  declare openArgs: [card: number, receiver: number, request: number, name: string]
  #card!: ItemGrid

  override onInit(): void {
    this.closesOn("buttons/btnCancel")
    this.#card = new ItemGrid(this, this.need("itemGrid"))
    this.onClick("buttons/btnGive", () => {
      const [card, receiver, request] = this.openArgs
      // The request id ties the gift to the request in the chat. The dialog closes without waiting
      // for a reply.
      ISN("ActivityAutumnControl").send_24_60(card, CardGift.Asker, receiver, request)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const [card, , , name] = this.openArgs
    this.#card.SetItemId(card)
    // Shows what is left after the gift: with 3 owned, the line says 2.
    this.need("txtSpare", Label).text = textWith(Texts.SpareCards, owned(card) - 1)
    this.need("txtQuestion", Label).text = textWith(Texts.PlayerWantsCard, name, goodsName(card))
  }
}
