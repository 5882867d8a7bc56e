import { Clip } from "../../../engine/components/Clip"
import { layOut } from "../../../engine/components/Layout"
import { BaseView } from "../../../ui/view/BaseView"
import { PiecePanel } from "../../shared/loadouts/PiecePanel"
import { showPrice } from "../../shared/prices"
import { ActivityStrategyEvent, IDEA } from "./StrategyDefine"

/** All about a piece of the event's hero, which can carry other extras for a price. */
export class ActivityStrategyEquipDetailView extends BaseView {
  declare openArgs: [location: number]
  #panel!: PiecePanel

  override onInit(): void {
    const hero = ISN("ActivityStrategyDataCache")
    this.#panel = new PiecePanel(this, this.need("middle/piece"), suit => hero.getEquipWearCountBySuitId(suit))
    this.onClick("middle/piece/rebuild/btnRebuild", () =>
      uiMgr.openView("ActivityStrategyEquipAttrView", this.openArgs[0]),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityStrategyEvent.OnStrategyEquipUpdate, location => {
      if (location === this.openArgs[0]) this.#show()
    })
  }

  override onAfterOpen(): void {
    if (!this.openArgs[0]) {
      this.close()
      return
    }
    this.#show()
    this.need("middle", Clip).play()
  }

  #show(): void {
    const hero = ISN("ActivityStrategyDataCache")
    const piece = hero.getEquipByLocation(this.openArgs[0])
    if (!piece) return
    this.#panel.show(piece, true)
    this.#panel.showWearer(piece, hero.job)
    showPrice(this, this.need("middle/piece/rebuild/cost"), IDEA, hero.getCurEquipRebuildCostNum())
    // As high as it has become, it stands in the middle.
    const { node } = this.#panel
    layOut(node)
    node.y = node.height / 2
  }
}
