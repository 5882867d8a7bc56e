import { StorageUtil } from "../../../../core/util/StorageUtil"
import { BaseView } from "../../../../ui/view/BaseView"
import { ViewType } from "../../../../ui/view/ViewDefine"
import { ActivityType } from "../../../activity/framework/ActivityDefine"
import { CrossWarDataCache } from "../CrossWarDataCache"
import { CrossWarEventDefine, PREVIEW_STORAGE_KEY } from "../CrossWarDefine"
import { showBanners, sortByRank } from "./banners"

/** Announces a new war and its servers. */
export class CrossWarPreview extends BaseView {
  override viewType = ViewType.TopView
  override poolTime = 3000

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_INFO_CHANGE, () => this.#show())
  }

  override onAfterOpen(): void {
    StorageUtil.set(PREVIEW_STORAGE_KEY, ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)?.round ?? 0)
    ISN("CrossWarControl").reqCrossWarInfo()
    this.#show()
  }

  #show(): void {
    showBanners(this, this.need("servers").children, sortByRank(IS(CrossWarDataCache).server_list))
  }
}
