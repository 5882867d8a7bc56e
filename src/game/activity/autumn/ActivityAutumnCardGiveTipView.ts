import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"
import { owned } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { CardGift } from "./ActivityAutumnControl"

/** Somebody has asked for a card in the chat: shall they have it? */
export class ActivityAutumnCardGiveTipView extends BaseView {
  declare openArgs: [card: number, to: number, message: number, name: string]
  #card!: ItemGrid

  override onInit(): void {
    this.closesOn("buttons/btnCancel")
    this.#card = new ItemGrid(this, this.need("itemGrid"))
    this.onClick("buttons/btnGive", () => {
      const [card, to, message] = this.openArgs
      ISN("ActivityAutumnControl").send_24_60(card, CardGift.Asker, to, message)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const [card, , , name] = this.openArgs
    this.#card.SetItemId(card)
    this.need("txtSpare", Label).text = format(GetLanguage(Texts.YouHaveToSpare), owned(card) - 1)
    this.need("txtQuestion", Label).text = format(GetLanguage(Texts.WouldLikeThis), name, goodsName(card))
  }
}
