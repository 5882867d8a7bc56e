import { BaseSubView } from "../../../ui/view/BaseSubView"

/** Tab with the two sources of fate cards: the fate dungeon and wishes. */
export class FateGetView extends BaseSubView {
  override onInit(): void {
    this.onClick("btnFight", () => uiMgr.openView("FateGungeonView"))
    this.onClick("btnWish", () => uiMgr.openView("FateWishView"))
    this.addRedPoint("FateGetView/btnFight", this.need("btnFight"), { x: 292, y: 208 })
  }
}
