import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"

/** Explains the pipe puzzles in pictures. */
export class ActivitySakuraGameGuideView extends PagedGuideView {
  protected readonly atlas = "icon_sakura_guide"
  protected pages = () => pagesOf(ConfigGlobal.yinghua_lightshow_guidance)
}
