/*
 * Lets the player choose how many flowers to give to the friend named in `openArgs`. The chosen
 * quantity drives the favor shown, and the send button passes it to the server and closes the
 * view.
 */
import { FLOWER } from "../../../../config/contract/marriage"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { Quantity } from "../../../../ui/widgets/Quantity"
import { goodsName } from "../../../shared/goodsName"
import { owned } from "../../../shared/prices"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

/** Gives flowers to a friend: all by default. */
export class MarrySendFlowerView extends BaseView {
  declare openArgs: [friend: number, name: string]
  #quantity!: Quantity

  override onInit(): void {
    const [each = 0] = configGoods.getDataByKey(FLOWER)?.effect ?? []
    this.#quantity = new Quantity(this, count => {
      // The goods row's first effect value is the favor for one flower: at 10 each, 3 flowers show
      // +30.
      this.need("txtFavor", Label).text = `+${Number(each) * count}`
    })
    new ItemGrid(this, this.need("item/itemGrid")).SetItemId(FLOWER)
    this.need("item/txtName", Label).text = goodsName(FLOWER)
    this.onClick("btnSend", () => {
      const { value } = this.#quantity
      // With a quantity of 0 nothing is sent and the view stays open.
      if (!value) return
      ISN("MarryControl").send_favor_give_flower_c2s(this.openArgs[0], FLOWER, value)
      this.close()
    })
  }

  override onAfterOpen(): void {
    this.need("txtFriend", Label).text = this.openArgs[1]
    const count = owned(FLOWER)
    this.#quantity.begin(count, count)
  }
}
