import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"

/** Explains the mine in pictures. */
export class ActivityMiningGuideView extends PagedGuideView {
  protected readonly atlas = "icon_msqql_guidance"
  protected pages = () => pagesOf(ConfigGlobal.msqql_guidance)
}
