/*
 * Shows one piece of equipment in a `PiecePanel`, with its wearer and the price of a rebuild. The
 * location in `openArgs` is the only key: `#show` fetches the piece from the cache with it on
 * opening and after each update of that location. The rebuild button hands the same location on to
 * the attribute view.
 */
import { IDEA } from "../../../config/contract/eventGoods"
import { Clip } from "../../../engine/components/Clip"
import { layOut } from "../../../engine/components/Layout"
import { BaseView } from "../../../ui/view/BaseView"
import { PiecePanel } from "../../shared/loadouts/PiecePanel"
import { showPrice } from "../../shared/prices"
import { ActivityStrategyEvent } from "./StrategyDefine"

/** The details of a piece of the event character's equipment, with the price of a rebuild. */
export class ActivityStrategyEquipDetailView extends BaseView {
  declare openArgs: [location: number]
  #panel!: PiecePanel

  override onInit(): void {
    const cache = ISN("ActivityStrategyDataCache")
    this.#panel = new PiecePanel(this, this.need("middle/piece"), suit => cache.getEquipWearCountBySuitId(suit))
    this.onClick("middle/piece/rebuild/btnRebuild", () =>
      uiMgr.openView("ActivityStrategyEquipAttrView", this.openArgs[0]),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityStrategyEvent.OnStrategyEquipUpdate, location => {
      // An update of another location leaves this page as it is.
      if (location === this.openArgs[0]) this.#show()
    })
  }

  override onAfterOpen(): void {
    // Location 0 or a missing one names no slot, so the page closes before anything is drawn.
    if (!this.openArgs[0]) {
      this.close()
      return
    }
    this.#show()
    this.need("middle", Clip).play()
  }

  #show(): void {
    const cache = ISN("ActivityStrategyDataCache")
    const piece = cache.getEquipByLocation(this.openArgs[0])
    if (!piece) return
    this.#panel.show(piece, true)
    this.#panel.showWearer(piece, cache.job)
    showPrice(this, this.need("middle/piece/rebuild/cost"), IDEA, cache.getCurEquipRebuildCostNum())
    // Centres the panel, whose height depends on its content.
    const { node } = this.#panel
    // Must come before `y` is set, which reads the new height: a panel 400 high gets y 200.
    layOut(node)
    node.y = node.height / 2
  }
}
