/*
 * Compares the effects of the player's rank with those of the next one, on opening and again
 * whenever a rank is received.
 */
import { BaseView } from "../../../ui/view/BaseView"
import { AdventureTitleEventDefine } from "./AdventureTitleDefine"
import { showBadge, showEffect } from "./ranks"

/** Shows the effects of the player's rank and of the next one. */
export class AdventureTitleInfoView extends BaseView {
  override registerUpdateHandler(): void {
    this.addEvent(AdventureTitleEventDefine.OnAdventureTitleUpdate, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const { row } = ISN("AdventureTitleDataCache")
    if (!row) return
    // The highest rank has no next row, so `next` is undefined and the arrow is hidden.
    const next = row.next_id ? configAdventure_level.getDataByKey(row.next_id) : undefined
    showBadge(this, this.need("badges/now"), row)
    showBadge(this, this.need("badges/next"), next)
    this.need("badges/imgArrow").active = !!next
    // Places count from 0 but the nodes from 1: place 0 fills `effect1`.
    for (const place of [0, 1, 2]) showEffect(this.need(`effect${place + 1}`), place, row, next)
  }
}
