import { ChapterType } from "../../../battle/enums"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { FateDataCache } from "./FateDataCache"

const RED = "FateGetView/btnFight"

/** Where cards come from. */
export class FateGetView extends BaseSubView {
  override onInit(): void {
    this.onClick("btnFight", () => uiMgr.openView("FateGungeonView"))
    this.onClick("btnWish", () => uiMgr.openView("FateWishView"))
    this.addRedPoint(RED, this.need("btnFight"), { x: 290, y: 150 })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.DUNGEON_UPDATE, ({ type }) => {
      if (type === ChapterType.Fate) this.#showRed()
    })
  }

  override onAfterOpen(): void {
    this.#showRed()
  }

  #showRed(): void {
    ISN("RedPointMgr").changeValue(RED, IS(FateDataCache).GetGetTabRed())
  }
}
