/*
 * Offers the ad for double speed and closes itself once the ad's watch count has changed. Opening
 * stores the current count, and later update events are compared with it, so the view needs no
 * callback from the ad.
 */
import { Texts } from "../../../../build/generated/texts"
import { ADS_TYPE } from "../../../config/contract/ads"
import { Label } from "../../../engine/components/Label"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { AdEventDefine } from "./AdDefine"

const AD = ADS_TYPE.AD_BATTLE_SPEED_UP

/** Offers double speed in fights for watching an ad. */
export class SpeedUpView extends BasePopupView {
  override poolTime = 3000
  /** How often the ad had been watched when the view opened. */
  #watched = 0

  override onInit(): void {
    this.onClick("btnAD", () => ISN("AdModel").tryWatchAd(AD))
  }

  override registerUpdateHandler(): void {
    // An update that leaves the count as it was must not close the view.
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => {
      if (ad === AD && ISN("AdModel").getAdWatchCount(AD) !== this.#watched) this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const ads = ISN("AdModel")
    this.need("btnAD/imgIcon").active = ads.hasAds
    if (!ads.hasAds) this.need("btnAD/Label", Label).text = GetLanguage(Texts.Free)
    const most = ads.getAdLimit(AD)
    this.#watched = ads.getAdWatchCount(AD)
    // With a limit of 3 and 1 ad watched, this shows `(2/3)`.
    this.need("btnAD/txtCount", Label).text = `(${most - this.#watched}/${most})`
  }
}
