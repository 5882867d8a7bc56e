import { BaseSubView } from "../../../ui/view/BaseSubView"

/** Where cards come from. */
export class FateGetView extends BaseSubView {
  override onInit(): void {
    this.onClick("btnFight", () => uiMgr.openView("FateGungeonView"))
    this.onClick("btnWish", () => uiMgr.openView("FateWishView"))
    this.addRedPoint("FateGetView/btnFight", this.need("btnFight"), { x: 290, y: 150 })
  }
}
