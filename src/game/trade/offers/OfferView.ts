import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { fitInto } from "../../shared/pictures/fitInto"
import { showFree } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import type { Bundle } from "../payment/PayDefine"
import { nameWithCount } from "../payment/public/PackRow"

/** Duration of a turn of the rays behind the picture. */
const TURN_SECONDS = 24
const fitPicture = fitInto(240, 240)

/** A frame of an atlas, or a single picture. */
type Picture = readonly [atlas: string, frame: string, type: IconAseetType.UI_ATLAS | IconAseetType.ICON_SPRITE]

/** A window that sells a single bundle. The prefab contains an `OfferWindow`. */
export abstract class OfferView extends BaseView {
  override poolTime = 3000
  #icon!: ItemGrid
  #rewards!: ItemSlots
  #bundle?: Bundle

  /** Returns the text for the count of goods. Default: the number. */
  protected readonly countText?: (gtid: number, count: number) => string

  protected titleOf(bundle: Bundle): string {
    return nameWithCount(bundle)
  }

  /** Returns the text on the slip: the value relative to the price. "" hides the slip. */
  protected worthOf({ ratio }: Bundle): string {
    return ratio ? percent(Math.round(ratio * 100)) : ""
  }

  /** Returns the bundle's picture. If there is a file for it, it replaces the icon of the first goods. */
  protected pictureOf(_bundle: Bundle): Picture | undefined {
    return undefined
  }

  /** Returns the remaining time; "" hides the countdown. */
  protected abstract timeText(): string

  override onInit(): void {
    this.#icon = new ItemGrid(this, this.need("show/best"))
    this.#rewards = new ItemSlots(this, this.need("rewards"))
    this.onClick("btnPay", () => this.#buy())
  }

  override onAfterOpen(): void {
    const rays = this.need("show/rays")
    this.addTween(0, 360, TURN_SECONDS, (_, angle) => {
      rays.angle = angle
    })
      .loop(-1)
      .start()
    this.every(1, () => this.showTime())
  }

  /** Returns the slots of the contents. */
  protected showBundle(bundle: Bundle): readonly ItemGrid[] {
    const { id, price, cost_level, desc, reward } = bundle
    this.#bundle = bundle
    const shop = ISN("PayDataCache")
    const isSoldOut = shop.CheckSoldOut(id)
    this.need("imgTitle/txtTitle", Label).text = this.titleOf(bundle)
    const worth = this.worthOf(bundle)
    this.need("show/slip").active = !!worth
    this.need("show/slip/txtSlip", Label).text = worth
    this.need("txtDesc", Label).text = desc
    this.#showPicture(reward[0], this.pictureOf(bundle))
    this.need("btnPay", Button).grey = isSoldOut
    this.need("btnPay/red").active = !price && !isSoldOut
    const text = price ? shop.GetPriceString(cost_level) : ""
    showFree(this.need("btnPay"), !price && !isSoldOut, isSoldOut ? GetLanguage(Texts.SoldOut) : text)
    this.showTime()
    return this.#rewards.show(reward, this.countText)
  }

  protected showTime(): void {
    const text = this.timeText()
    this.need("show/time").active = !!text
    this.need("show/time/txtTime", Label).text = text
  }

  #showPicture(best: readonly [gtid: number, count: number] | undefined, picture: Picture | undefined): void {
    const [atlas = "", frame = "", type] = picture ?? []
    const folder = type === IconAseetType.ICON_SPRITE ? "icon" : "atlas"
    const hasFile = !!frame && resourceMgr.hasFile(`ui/${folder}/${atlas}/${frame}`)
    this.need("show/picture").active = hasFile
    this.need("show/best").active = !!best && !hasFile
    if (hasFile) this.loadIcon(this.need("show/picture", Sprite), atlas, frame, fitPicture, type)
    else if (best) {
      this.#icon.SetItemId(...best)
      if (this.countText) this.#icon.SetNumText(`x${best[1]}`)
    }
  }

  #buy(): void {
    if (!this.#bundle) return
    const { id, price } = this.#bundle
    if (ISN("PayDataCache").CheckSoldOut(id)) tip(Texts.SoldOut)
    else if (price) ISN("PayDataCache").Pay(id)
    else ISN("PayControl").send_19_2(id)
  }
}
