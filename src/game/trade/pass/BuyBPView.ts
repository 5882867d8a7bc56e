/*
 * Offers one paid track of a pass and starts its purchase. The arguments choose the pass and the
 * track, and from them come the bundle, its price and the texts. The window closes itself when the
 * track is no longer for sale.
 */
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { buyTrack } from "../../shared/ladder/buyTrack"
import { BattlePassDefine, passLook, passRow, trackName, trackOf } from "./BattlePassDefine"

/** Shows the advantages and the price of a paid track of a pass. */
export class BuyBPView extends BaseView {
  declare openArgs: [pass: number, isSecond?: boolean]
  override poolTime = 3000

  override onInit(): void {
    this.onClick("btnBuy", () => {
      const [pass, isSecond = false] = this.openArgs
      // The pass can end while the window is open. A tap then closes it and buys nothing.
      if (!ISN("BattlePassDataCache").getPassInfo(pass)) this.close()
      else buyTrack(this.#bundle, () => uiMgr.openView("BattlePassBuyView", pass, isSecond))
    })
  }

  override registerUpdateHandler(): void {
    const [pass, isSecond = false] = this.openArgs
    // `isForSale` is false both after the purchase and when the pass is gone, so either closes the
    // window.
    this.addEvent(BattlePassDefine.BATTLE_PASS_INFO_UPDATE, () => trackOf(pass, isSecond).isForSale || this.close())
  }

  override onAfterOpen(): void {
    const [pass, isSecond] = this.openArgs
    const name = trackName(pass, isSecond ? 2 : 1)
    const { cost_level = 0 } = configPay_mall.getDataByKey(this.#bundle) ?? {}
    this.need("imgTitle/txtTitle", Label).text = name
    this.loadIcon(this.need("imgBanner", Sprite), "icon_zl", passLook(pass)?.banner ?? "")
    this.need("about/txtFirst", Label).text = textWith(Texts.UnlocksTrack, name)
    // Only the first paid track brings more tasks and the boxes, so the second one hides this
    // line.
    this.need("about/txtSecond").active = !isSecond
    this.need("about/txtSecond", Label).text = textWith(Texts.MoreTasksAndBoxes, name)
    this.need("btnBuy/Label", Label).text = ISN("PayDataCache").GetPriceString(cost_level)
  }

  /**
   * Without `isSecond` this is the first track's bundle. It is 0 if the pass has no table row.
   */
  get #bundle(): number {
    const [pass, isSecond] = this.openArgs
    const { bundle_id = 0, bundle_id2 = 0 } = passRow(pass) ?? {}
    return isSecond ? bundle_id2 : bundle_id
  }
}
