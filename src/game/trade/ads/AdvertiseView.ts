/*
 * Asks the player before an ad is played. The opener passes the ad's id and a callback; banner and
 * texts come from the ad's config row, and the callback runs only when the watch button is tapped.
 * Cancelling just closes the popup, and the row below leads to the privilege view instead.
 */
import { Texts } from "../../../../build/generated/texts"
import { ADS_TYPE } from "../../../config/contract/ads"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { tip } from "../../../ui/text/tip"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"

/** Ads whose growing reward is shown. */
const growing: readonly number[] = [ADS_TYPE.AD_DRAW_PET, ADS_TYPE.AD_DRAW_SKILL]

/** Asks whether to watch an ad. */
export class AdvertiseView extends BasePopupView {
  declare openArgs: [ad: number, play: () => void]

  override onInit(): void {
    this.closesOn("btnCancel")
    this.onClick("btnAD", () => {
      this.openArgs[1]()
      this.close()
    })
    // If the privilege view can't be shown, this popup stays open, so the player can still watch
    // the ad.
    this.onClick("free", () => {
      if (!ISN("PayDataCache").IsShowView()) {
        tip(Texts.NotAvailableYet)
        return
      }
      uiMgr.openView("PrivilegeADView")
      this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [ad] = this.openArgs
    const { ad_banner, ad_banner_desc, reward } = configAds.getDataByKey(ad)!
    const [title = 0, about = 0, watch = 0] = ad_banner_desc
    this.loadIcon(this.need("imgBanner", Sprite), "advertise", ad_banner, undefined, IconAseetType.ICON_SPRITE)
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(title)
    this.need("txtDesc", Label).text = GetLanguage(about)
    this.need("btnAD/txtWatch", Label).text = GetLanguage(watch)
    const next = ISN("AdModel").getAdRewardValue(ad)
    // `reward[2]` holds step, base and maximum: with `[0.5, 10, 20]`, 20 is shown as the most.
    this.need("txtGrows", Label).text = growing.includes(ad) ? textWith(Texts.DrawsThisTime, next, reward[2]?.[2]) : ""
  }
}
