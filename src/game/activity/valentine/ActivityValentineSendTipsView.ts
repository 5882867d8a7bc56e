/*
 * Lets the player choose one of two flowers and a number, previews the effect, and sends the gift
 * to the player given at opening. #choose restarts the quantity for the chosen kind, and the
 * quantity reports its count to #showEffect. #send reads both and checks them again.
 */
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { Quantity } from "../../../ui/widgets/Quantity"
import { goodsName } from "../../shared/goodsName"
import { highlight } from "../../shared/highlight"
import { owned } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

/** Chooses the kind and number of flowers for a player, and sends them. */
export class ActivityValentineSendTipsView extends BaseView {
  declare openArgs: [player: number]
  #quantity!: Quantity
  #slots: readonly ItemGrid[] = []
  #chosen = 0

  override onInit(): void {
    this.#quantity = new Quantity(this, count => this.#showEffect(count))
    this.#slots = [0, 1].map(i => new ItemGrid(this, this.need(`flower${i}/itemGrid`), () => this.#choose(i)))
    this.onClick("btnSend", () => this.#send())
  }

  override onAfterOpen(): void {
    for (const [i, slot] of this.#slots.entries()) {
      // A missing row gives id 0, so the slot is still filled without an error.
      const { id = 0 } = this.#kinds[i] ?? {}
      slot.SetItemId(id)
      slot.SetItemNum(owned(id), true)
      this.need(`flower${i}/txtName`, Label).text = goodsName(id)
    }
    this.#choose(0)
  }

  /** The flowers of this event. The first two rows belong to other events. */
  get #kinds() {
    // Takes the rows at index 2 and 3, so their positions here match slots 0 and 1.
    return configTanabata_flower.rows.slice(2, 4)
  }

  #choose(kind: number): void {
    this.#chosen = kind
    for (const i of this.#slots.keys()) this.need(`flower${i}/selected`).active = i === kind
    this.#quantity.begin(owned(this.#kinds[kind]?.id ?? 0))
  }

  #showEffect(count: number): void {
    const { giftflower_number = 0, flower_number = 0 } = this.#kinds[this.#chosen] ?? {}
    // The effect grows with the count: a flower worth 2 gives 20 for a count of 10.
    this.need("txtDesc", RichText).text = textWith(
      Texts.GenerosityAndTheirCharm,
      highlight(giftflower_number * count),
      highlight(flower_number * count),
    )
  }

  #send(): void {
    const { id = 0 } = this.#kinds[this.#chosen] ?? {}
    const { value } = this.#quantity
    // The stock is read again, because it may have changed since the kind was chosen. A count of 0
    // is refused, too.
    if (!value || owned(id) < value) {
      tip(Texts.TooLittle)
      return
    }
    ISN("ActivityValentineControl").send_24_33(this.openArgs[0], id, value)
    this.close()
  }
}
