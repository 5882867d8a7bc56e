import { Label } from "../../../engine/components/Label"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { ADS_TYPE, AdEventDefine } from "./AdDefine"

const FILM = ADS_TYPE.AD_BATTLE_SPEED_UP

/** Offers faster fights for an ad. */
export class SpeedUpView extends BasePopupView {
  override poolTime = 3000
  /** How often the ad had been watched when this opened: its record also comes anew after a broken line. */
  #watched = 0

  override onInit(): void {
    this.onClick("btnAD", () => ISN("AdModel").tryWatchAd(FILM))
  }

  override registerUpdateHandler(): void {
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => {
      if (ad === FILM && ISN("AdModel").getAdWatchCount(FILM) !== this.#watched) this.close()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const ads = ISN("AdModel")
    this.need("btnAD/imgIcon").active = ads.hasAds
    const most = ads.getAdLimit(FILM)
    this.#watched = ads.getAdWatchCount(FILM)
    this.need("txtCount", Label).text = `(${most - this.#watched}/${most})`
  }
}
