/*
 * Shows the item and amount that the balloon's ad gives, and tries to play the ad on a tap.
 * Opening the window stops the balloon's timer; closing it starts a new wait, whether or not an ad
 * was watched.
 */
import { adGoods } from "../../../config/adGoods"
import { ADS_TYPE } from "../../../config/contract/ads"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

/** Offers the balloon's reward for an ad. */
export class FloatADView extends BaseView {
  override poolTime = 3000
  #item!: ItemGrid

  override onInit(): void {
    this.#item = new ItemGrid(this, this.need("item"))
    this.onClick("btnAd", () => ISN("AdModel").tryWatchAd(ADS_TYPE.AD_FLOAT))
  }

  override onAfterOpen(): void {
    this.need("btnAd/imgIcon").active = ISN("AdModel").hasAds
    const gtid = adGoods(configAds.getDataByKey(ADS_TYPE.AD_FLOAT))
    this.#item.SetItemId(gtid, ISN("AdModel").getAdRewardValue(ADS_TYPE.AD_FLOAT))
    // Otherwise the next balloon could appear while this window is still open.
    ISN("FloatADControl").stopCheck()
  }

  override onBeforeClose(): void {
    ISN("FloatADControl").wait()
  }
}
