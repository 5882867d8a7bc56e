import { format } from "../../../base/format"
import type { ADS_TYPE } from "../../../config/contract/ads"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

/**
 * Fills the button of an ad: the reward, divided by `unit`, and how often the ad can still be watched. Hides the button
 * if there is no such ad.
 */
export function showAdButton(button: Node, ad: ADS_TYPE, unit = 1): void {
  const row = configAds.getDataByKey(ad)
  const ads = ISN("AdModel")
  button.active = !!row
  if (!row) return
  const limit = ads.getAdLimit(ad)
  need(button, "txtAd", Label).text = format(row.desc, +(ads.getAdRewardValue(ad) / unit).toFixed(1))
  need(button, "txtCount", Label).text = format("(%s/%s)", limit - ads.getAdWatchCount(ad), limit)
  need(button, "imgAd").active = ads.hasAds
}
