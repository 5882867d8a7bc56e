import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"

/** The illustrated guide of the mining event. */
export class ActivityMiningGuideView extends PagedGuideView {
  protected readonly atlas = "icon_msqql_guidance"
  protected pages = () => pagesOf(ConfigGlobal.msqql_guidance)
}
