import { StorageUtil } from "../../../../core/util/StorageUtil"
import { BaseView } from "../../../../ui/view/BaseView"
import { ViewType } from "../../../../ui/view/ViewDefine"
import { ActivityType } from "../../../activity/framework/ActivityDefine"
import { CrossWarDataCache } from "../CrossWarDataCache"
import { ANNOUNCED, CrossWarEventDefine } from "../CrossWarDefine"
import { inOrder, showBanners } from "./banners"

/** Tells that a war has begun, and who is in it. */
export class CrossWarPreview extends BaseView {
  override viewType = ViewType.TopView

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_INFO_CHANGE, () => this.#show())
  }

  override onAfterOpen(): void {
    StorageUtil.set(ANNOUNCED, ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)?.round ?? 0)
    ISN("CrossWarControl").reqCrossWarInfo()
    this.#show()
  }

  #show(): void {
    showBanners(this, this.need("servers").children, inOrder(IS(CrossWarDataCache).server_list))
  }
}
