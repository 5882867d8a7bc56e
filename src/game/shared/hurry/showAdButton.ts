import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"

/**
 * Fills the button of an ad: the reward, divided by `unit`, and how often the ad can still be watched. Hides the button
 * if there is no such ad.
 */
export function showAdButton(button: Node, film: number, unit = 1): void {
  const row = configAds.getDataByKey(film)
  const films = ISN("AdModel")
  button.active = !!row
  if (!row) return
  const most = films.getAdLimit(film)
  need(button, "txtFilm", Label).text = format(row.desc, films.getAdRewardValue(film) / unit)
  need(button, "txtCount", Label).text = format("(%s/%s)", most - films.getAdWatchCount(film), most)
  need(button, "imgFilm").active = films.hasFilms
}
