import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"

/** The illustrated rules of the pipe puzzles. */
export class ActivitySakuraGameGuideView extends PagedGuideView {
  protected readonly atlas = "icon_sakura_guide"
  protected pages = () => pagesOf(ConfigGlobal.yinghua_lightshow_guidance)
}
