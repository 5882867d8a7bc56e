import { BaseView } from "../../../ui/view/BaseView"
import { AdventureTitleEventDefine } from "./AdventureTitleDefine"
import { showBadge, showEffect } from "./ranks"

/** Announces a new rank. It opens before the server's reply, and shows the previous rank until then. */
export class AdventureTitleUpgradeView extends BaseView {
  override registerUpdateHandler(): void {
    this.addEvent(AdventureTitleEventDefine.OnAdventureTitleUpdate, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const { row, level } = ISN("AdventureTitleDataCache")
    showBadge(this, this.need("card/now"), row)
    const before = configAdventure_level.getDataByKey(level - 1)
    if (!before) return
    const next = configAdventure_level.getDataByKey(before.next_id)
    for (const place of [0, 1, 2]) showEffect(this.need(`card/effect${place + 1}`), place, before, next)
  }
}
