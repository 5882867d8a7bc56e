/*
 * Lets the player pick a number of rockets and sends it as a party action. The number of free
 * rockets given on opening decides between two paths: lighting free ones at once, or buying after
 * a confirmation. Both end in `#light`, which reads the quantity, sends it and closes the window.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ItemIdDefine } from "../../../../config/contract/goods"
import { FIREWORK, PartyAction } from "../../../../config/contract/marriage"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { Quantity } from "../../../../ui/widgets/Quantity"
import { goodsName } from "../../../shared/goodsName"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

/**
 * Sent with the action to tell free rockets from bought ones.
 */
const USE = 0
const BUY = 1
/** Most rockets that can be bought at once. */
const MOST = 99_999

/** Chooses a number of rockets and lights them. Players without free rockets buy them. */
export class MarryFireUseTipsView extends BaseView {
  declare openArgs: [free: number, step?: number]
  #slot!: ItemGrid
  #quantity!: Quantity
  /** Set when the quantity changes. */
  #isAffordable = false

  override onInit(): void {
    this.#slot = new ItemGrid(this, this.need("item/itemGrid"))
    this.#quantity = new Quantity(this, count => {
      // The first number of the rocket's configured price is the currency. Without a configured
      // price it is 0.
      const [currency = 0] = configGoods.getDataByKey(FIREWORK)?.price ?? []
      this.#isAffordable = owned(currency) >= count * ConfigGlobal.wedding_active_cost
    })
    this.onClick("btnUse", () => this.#light(USE))
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    const [free, step = 10] = this.openArgs
    this.#slot.SetItemId(FIREWORK, free)
    this.need("item/txtName", Label).text = goodsName(FIREWORK)
    this.#quantity.step = step
    // The limit depends on the free rockets: with 3 of them it is 3 and `btnUse` shows, with 0 it
    // is `MOST` and `btnBuy` shows.
    this.#quantity.begin(free > 0 ? free : MOST)
    this.need("btnUse").active = free > 0
    this.need("btnBuy").active = free <= 0
  }

  #buy(): void {
    const { value } = this.#quantity
    const price = value * ConfigGlobal.wedding_active_cost
    const question = textWith(Texts.BuyAndLightRockets, price, value)
    // Runs after the player agrees, so it uses the result of the latest quantity change.
    const buy = () => {
      if (this.#isAffordable) this.#light(BUY)
      else tip(Texts.NotEnoughOf, goodsName(ItemIdDefine.Diamond))
    }
    confirm(question, buy)
  }

  #light(isBought: number): void {
    ISN("MarryControl").send_marry_party_action_c2s(PartyAction.Fireworks, isBought, this.#quantity.value)
    this.close()
  }
}
